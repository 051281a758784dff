// How an object steps through the frames of its sprites.
#include <algorithm>

#include "objects/GameObj_Base.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

int CountFrames(const DisplayObj* sprite) {
    return sprite ? sprite->GetNumFrames() : 0;
}

int LastFrame(const DisplayObj* sprite) {
    return std::max(CountFrames(sprite) - 1, 0);
}

void Cycle(double& frame, double step, const DisplayObj* sprite) {
    const int frames = CountFrames(sprite);
    frame += step;
    if (frame >= frames) frame -= frames;
    if (frame < 0) frame += frames;
}

// True when the frame lay outside.
bool HoldWithin(double& frame, double first, double last) {
    const double wanted = frame;
    frame = std::min(std::max(frame, first), last);
    return frame != wanted;
}

bool PlayForward(double& frame, double step, const DisplayObj* sprite) {
    const double last = LastFrame(sprite);
    frame = std::min(frame + step, last);
    return frame == last;
}

}  // namespace

void GameObj_Base::CycleAnimation() {
    Cycle(frame, frameVel, dobj);
}

void GameObj_Base::CycleAnimation1() {
    Cycle(frame1, frameVel1, dobj1);
}

bool GameObj_Base::PlayAnimation() {
    frame += frameVel;
    return HoldWithin(frame, 0, LastFrame(dobj));
}

bool GameObj_Base::PlayAnimation1() {
    return PlayForward(frame1, frameVel1, dobj1);
}

bool GameObj_Base::PlayAnimation2() {
    return PlayForward(frame2, frameVel2, dobj2);
}

bool GameObj_Base::CycleAnimationEx() {
    if (animBouncing) {
        const bool turns = PlayAnimationEx();
        if (turns) frameVel = -frameVel;
        return turns;
    }
    frame += frameVel;
    const bool wraps = frame > maxFrame || frame < minFrame;
    if (frame > maxFrame) frame -= maxFrame - minFrame;
    if (frame < minFrame) frame += maxFrame - minFrame;
    return wraps;
}

bool GameObj_Base::PlayAnimationEx() {
    frame += frameVel;
    return HoldWithin(frame, minFrame, maxFrame);
}

void GameObj_Base::SetAnimRange(std::string_view startLabel, std::string_view endLabel, bool restart,
                                bool bounce) {
    animBouncing = bounce;
    minFrame = dobj ? dobj->GetFrameIndexLabel(startLabel) : 0;
    maxFrame = dobj ? dobj->GetFrameIndexLabel(endLabel) : 0;
    HoldWithin(frame, minFrame, maxFrame);
    if (restart) frame = minFrame;
}

void GameObj_Base::SetAnimRangeSingle(const std::string& label, bool restart, bool bounce) {
    SetAnimRange(label, label + "_end", restart, bounce);
}

void GameObj_Base::SetAnim(std::string_view spriteName, bool restart) {
    dobj = GraphicObjects::GetDisplayObjByName(spriteName);
    minFrame = 0;
    maxFrame = LastFrame(dobj);
    HoldWithin(frame, minFrame, maxFrame);
    if (restart) frame = minFrame;
}
