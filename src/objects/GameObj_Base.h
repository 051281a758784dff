// What everything that acts in a level is made of: one wide record, used again and again.
//
// Behaviour isn't a subclass but sits in function slots. An init function fills them:
//     go.updateFunction = [&go] { UpdateCheckpoint(go); };
// The slots stand in GameObj_Slots.h, the shared fields in GameObj_Fields.h. What only one kind of object
// knows goes into a struct of that kind: see KindStates.h.
#pragma once
#include <functional>
#include <string_view>

#include "core/Placement.h"
#include "objects/GameObj_Fields.h"
#include "objects/GameObj_Slots.h"

class DisplayObjFrame;

// How a sprite is drawn, beyond its place.
struct SpriteLook {
    const ColorTransform* tint = nullptr;
    double rot = 0, scale = 1;
    bool useCamera = true;          // the place is one in the level, not on the screen
    const Point* offset = nullptr;  // the point of the sprite that lands there and about which it turns
    double alpha = 1;               // any other than 1 takes the object's own tint, with this opacity
};

class GameObj_Base : public GameObj_Slots, public GameObj_ColFlags, public GameObj_Fields {
public:
    bool active = false;  // in use
    int listIndex = 0;    // its place in the pool

    // Makes the record ready for its next user: as good as new.
    void Init(int newType);
    void ClearColFlags();

    // One logic tick: runs the keep-awake slot and the update slot.
    void Update();

    // Asks for removal. The object acts and is drawn until the pools have updated all objects; then it is
    // inactive, and its remove slot runs. A function given here replaces that slot.
    void RemoveObject(Slot onRemove = {});

    // Plays a sound once, from the side of the screen on which the object is; the softer, the further
    // outside.
    void SFX_OneShot(std::string_view sound, double volume = 1) const;

    // Animation (record/GameObj_Animation.cpp).
    //
    // Steps `frame` by `frameVel`. Cycling starts again behind the last frame; playing stays there and is
    // true from the next call on. Both run backward too.
    void CycleAnimation();
    bool PlayAnimation();
    // Within minFrame to maxFrame: true when it has wrapped or turned round, or is held at an end.
    bool CycleAnimationEx();
    bool PlayAnimationEx();
    // Takes the range between two labels of its sprite, or from one to the same with "_end".
    void SetAnimRange(std::string_view startLabel, std::string_view endLabel, bool restart = true,
                      bool bounce = false);
    void SetAnimRangeSingle(const std::string& label, bool restart = true, bool bounce = false);
    // Takes all frames of another sprite as the range.
    void SetAnim(std::string_view spriteName, bool restart = true);

    // Init functions that any object can name, and an update that any can take.
    void GameObj_InitInvisible();
    void GameObj_InitCycleAnim();  // cycles through all frames of its sprite
    void InitSortByY();
    void GameObj_UpdateCycleAnim() { CycleAnimation(); }

    // Drawing in the side view (record/GameObj_Drawing.cpp).
    //
    // A visible object runs its slot; Render draws the sprite where there is none.
    void Render();
    // True when it is too far from the screen to be drawn: by its slot, or else beyond 200 units.
    bool TestClip() const;
    // Its sprites are, and whatever it draws up to this far from its place.
    bool IsOutOfSight(double margin) const;
    bool ClipFunction_NoClip() const { return false; }
    bool ClipFunction_Big() const;
    void NeverClip();  // for what reaches far from its place, or doesn't go by the camera

    // Draws its sprite as its fields say, or any other sprite at this object's depth and mirrored like it.
    void RenderDispObjNormally(bool useCamera = true, const Point* offset = nullptr) const;
    void RenderDispObjAt(double x, double y, DisplayObj* sprite, int spriteFrame, SpriteLook look = {}) const;
    // In texels, and nothing for a mirrored object.
    void RenderDispObjFrameAt(double x, double y, DisplayObjFrame* picture, SpriteLook look = {}) const;
    // The same into the batch of static objects that is being built.
    void RenderDispObjNormally_VertexBuffer(bool useCamera = true, const Point* offset = nullptr) const;
    void RenderDispObjAt_VertexBuffer(double x, double y, DisplayObj* sprite, int spriteFrame,
                                      SpriteLook look = {}) const;

    // Of a switch: the objects that press it. One may be listed twice, and is then taken out once.
    bool Switch_IsInContactList(const GameObj* other) const;
    void Switch_AddToContactList(GameObj* other) { switchContactList.push_back(other); }
    void Switch_RemoveFromContactList(const GameObj* other);

    // How its definition's own space lies in the level.
    Placement GetPlacement() const;
    // Where it has turned what points to the right there, and turning it so that this points somewhere.
    double GetFacing() const;
    void SetFacing(double direction);

    static double GetDirBetween(double x0, double y0, double x1, double y1);

    // Dormant: nothing in the game calls these.
    //
    // The truth value of that field's name; false for any other name.
    bool GetFlagByName(std::string_view fieldName) const;

    // As CycleAnimation and PlayAnimation, for the further layers. The last two play forward only and are
    // true at the last frame.
    void CycleAnimation1();
    bool PlayAnimation1();
    bool PlayAnimation2();

    // Both cycle.
    void GameObj_UpdateCycleAnimEx() { CycleAnimationEx(); }
    void GameObj_UpdatePlayAnimEx() { CycleAnimationEx(); }

    void RenderShadow();               // by its slot
    void RenderCollision() const;      // its circle, for developers
    bool ClipFunction_Player() const;  // for the clip slot: with a narrow margin

    bool IsInWorld(double margin) const;  // within the design area
    void GetVelFromDir(double speed);     // sets xvel and yvel
};
