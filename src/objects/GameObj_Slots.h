// The function slots of a game object: its behaviour. The passes of the engine call those that are filled.
// GameObj_Base::Init empties them all.
#pragma once
#include "objects/FunctionSlot.h"

class Constraint;
class GameObj;
class RigidBody;
class RoadRender;
struct RoadDrawSegNew;
struct RoadObj;

struct GameObj_Slots {
    using Slot = FunctionSlot<void()>;
    using TestSlot = FunctionSlot<bool()>;
    using HitSlot = FunctionSlot<void(GameObj* other)>;

    Slot keepAwakeFunction;  // once a tick, first
    Slot updateFunction;     // once a tick
    Slot updateFunction1;    // where a behaviour keeps the update that it has wrapped in its own
    Slot removeFunction;     // once the object is inactive
    // After a step of the physics world, in place of following the object's only body.
    FunctionSlot<void(RigidBody&)> updateFromPhysicsFunction;
    // For an object with `isJointObj`: another has taken this constraint out of the world.
    FunctionSlot<void(Constraint&)> jointRemovedFunction;

    // Drawing in the side view. Without these, the sprite is drawn wherever it is near the screen.
    Slot renderFunction;
    TestSlot clipFunction;      // true: don't draw
    Slot appendStaticFunction;  // adds a static object to the batch of its texture page
    Slot preRenderFunction;     // draws in Game's polygon pass

    // Draws the object on the road; without it the sprite is drawn.
    FunctionSlot<void(RoadObj&, const RoadDrawSegNew&, RoadRender&)> roadRenderFunction;
    // A vehicle's drawing calls it first, to choose the frame that is seen from here.
    FunctionSlot<void(RoadObj&, const RoadDrawSegNew&)> road_preRenderCallback;

    HitSlot onHitFunction;         // by another object, or by none that is known
    HitSlot onHitPersistFunction;  // in every further step of a contact between bodies

    Slot switchFunction;        // the switch that it listens to has changed
    TestSlot doSwitchFunction;  // presses this switch; true when its listeners are to be told

    Slot onClickedFunction;
    TestSlot canClickFunction;  // without it, it can

    // Dormant: nothing in the game calls these.
    Slot renderShadowFunction, preRenderFunction1, miniMapRenderFunction;
    Slot onHitSceneryFunction, onHitExplosionFunction, onHitRemoveFunction;
    Slot onMouseOverFunction, onMouseOutFunction;
};
