#include "modes2d/mechanisms/InvisibleTimer.h"

#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "physics/terrain/VectorSurface.h"
#include "shell/Game.h"

namespace {

struct Countdown {
    int invisibleTimer = 0, invisibleTimerMax = 0;
};

constexpr double barWidth = 30, barHeight = 5;
constexpr ColorTransform black{0, 0, 0, 1}, red{1, 0, 0, 1};

void FillBar(double left, double top, double width, const ColorTransform& colour) {
    const double right = left + width, bottom = top + barHeight;
    const Point corners[]{{left, top}, {right, top}, {right, bottom}, {left, bottom}};
    VectorSurface bar;
    bar.Fill(VectorSurface::Paint::White(), corners);
    bar.Draw({}, &colour);
}

void InitInvisibleTimer(GameObj& go) {
    SetInvisibleTimer(go, 0);
}

}  // namespace

void SetInvisibleTimer(GameObj& go, int ticks) {
    go.kind.Add(Countdown{ticks, ticks});
}

int GetInvisibleTimer(const GameObj& go) {
    const Countdown* countdown = go.kind.Find<Countdown>();
    return countdown ? countdown->invisibleTimer : 0;
}

bool UpdateInvisibleTimer(GameObj& go) {
    if (GetInvisibleTimer(go) == 0) return false;
    int& left = go.kind.Find<Countdown>()->invisibleTimer;
    if (--left > 0) return false;
    left = 0;
    return true;
}

void RenderInvisibleBar(const GameObj& go, double dx, double dy) {
    if (GetInvisibleTimer(go) == 0) return;
    const Countdown& countdown = *go.kind.Find<Countdown>();
    const double left = go.xpos - Game::camera.x + dx - barWidth / 2, top = go.ypos - Game::camera.y + dy;
    FillBar(left, top, barWidth, black);
    FillBar(left, top, barWidth * countdown.invisibleTimer / countdown.invisibleTimerMax, red);
}

const InitFunctions invisibleTimerFunctions{{"InitInvisibleTimer", InitInvisibleTimer}};
