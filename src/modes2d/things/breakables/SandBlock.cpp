// A block of sand that bears the bike for a moment, trembles, and crumbles.
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"

namespace {

enum State { Whole, Crumbling };

constexpr int contactsToTremble = 5, contactsToCrumble = 30;

void OnHitSandBlock(GameObj& go, const GameObj* other) {
    if (go.state != Whole || !Things::IsPlayer(other)) return;
    if (++go.timer >= contactsToCrumble) go.state = Crumbling;
}

void UpdateSandBlock(GameObj& go) {
    if (go.state == Crumbling && go.PlayAnimation()) go.RemoveObjectWithBodies();
}

void RenderSandBlock(const GameObj& go) {
    if (go.state == Whole && go.timer > contactsToTremble)
        Things::RenderTrembling(go, 1);
    else
        go.RenderDispObjNormally();
}

void InitSandBlock(GameObj& go) {
    const auto onHit = [&go](GameObj* other) { OnHitSandBlock(go, other); };
    go.onHitFunction = onHit;
    go.onHitPersistFunction = onHit;
    go.updateFunction = [&go] { UpdateSandBlock(go); };
    go.renderFunction = [&go] { RenderSandBlock(go); };
    go.frameVel = 0.6;
}

}  // namespace

const InitFunctions sandBlockFunctions{{"InitSandBlock", InitSandBlock}};
