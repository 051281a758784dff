// What everything that acts in a level is made of: one wide record, used again and again.
//
// Behaviour isn't a subclass but sits in function slots. An init function fills them:
//     updateFunction = [this] { UpdateCheckpoint(); };
// Init clears the slots and the fields of the first group. It leaves those of the second group as the last
// user left them, so an init function sets all of these that its behaviour reads.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "core/ColorTransform.h"
#include "objects/SimpleCollision.h"

class DisplayObj;
class GameObj;
class PhysObj;
class RoadRender;
struct RoadDrawSegNew;
struct RoadObj;

class GameObj_Base {
public:
    using Slot = std::function<void()>;

    // Makes the record ready for its next user.
    void Init(int newType);

    // One logic tick: runs the update slot.
    void Update();

    // Asks for removal. The object acts and is drawn until the pools have updated all objects; then it is
    // inactive, and its remove slot runs. A function given here replaces that slot.
    void RemoveObject(Slot onRemove = {});

    // Steps `frame` by `frameVel`. Cycling starts again behind the last frame; playing stays there and is
    // true from the next call on. Both run backward too.
    void CycleAnimation();
    bool PlayAnimation();

    // Init functions that any object can name.
    void GameObj_InitInvisible();
    void GameObj_InitCycleAnim();  // cycles through all frames of its sprite

    // The first group: what Init resets.

    Slot updateFunction;  // once a tick
    // Draws the object on the road; without it the sprite is drawn.
    std::function<void(RoadObj&, const RoadDrawSegNew&, RoadRender&)> roadRenderFunction;
    // A vehicle's drawing calls it first, to choose the frame that is seen from here.
    std::function<void(RoadObj&, const RoadDrawSegNew&)> road_preRenderCallback;
    std::function<void(GameObj*)> onHitFunction;  // by another object, or by none that is known
    Slot removeFunction;                          // once the object is inactive

    std::string id;                    // of the placed object that it was made from
    std::string name;                  // of the behaviour: "player", "ai", "checkpoint" ...
    std::string initParams;            // the placed object's settings, as parameter text
    const PhysObj* physobj = nullptr;  // the definition that it was made from
    int type = 0;                      // a kind within the behaviour
    int state = 0;

    double xvel = 0, yvel = 0, zvel = 0;  // a tick
    double xpos1 = 0;                     // a second position
    double dir = 0;                       // radians
    double timer = 0;                     // ticks

    DisplayObj* dobj = nullptr;
    double frame = 0, frameVel = 1;  // drawn without the fraction
    double scale = 1, alpha = 1;
    bool xflip = false;
    ColorTransform ct;

    std::vector<SimpleCollision> collisionData;
    bool colFlag_isPlayer = false;
    bool colFlag_canHitPlayer = false;  // the player can run into it

    bool killed = false;  // removal is asked for
    bool visible = true;
    bool isRacer = false;         // any vehicle but the player's
    bool isStaticObject = false;  // in the pool of those that are only drawn

    // The second group: what Init leaves.

    bool active = false;  // in use; the pools set it
    int listIndex = 0;    // its slot in the pool

    double xpos = 0, ypos = 0, zpos = 0;           // on the road: across it, height, distance in segments
    double oldxpos = 0, oldypos = 0, oldzpos = 0;  // before this tick
    double zacc = 0;
    double timerMax = 0;                // what the timer began with
    double scale1 = 1;                  // to which it grows
    std::string initFunctionVarString;  // what the definition hands to its init function

    bool is3DObject = false;  // stands on the road
    bool isInAir = false;
    double lapZpos = 0, lapOldZpos = 0;  // distance within the lap, now and before this tick
    int currentLap = 0;
    int racePosition = 0;  // 0 leads
    int finalRacePosition = 0;
    int finalRaceTime = 0;                    // ticks of the race clock
    bool touchedPlayer = false;               // since the level started
    double collisionDX = 0, collisionDZ = 0;  // how far vehicles pushed it in this tick
};
