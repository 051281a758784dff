#include "game/side/BallPath.h"

#include "core/PointMath.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "physics/PhysicsBase.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

constexpr int dotSpacing = 4;  // ticks of flight
double ballLineOffset = 0;

// The last path is a rough guess, in steps of its own.
constexpr double ballpath_grav = 0.1, ballpath_mult = 0.073;
constexpr int mostSteps = 1700, stepsPerSegment = 10;
constexpr double shortestSegment = 3, sideMargin = 10, firstAlpha = 0.2;

bool HasLeftScreen(Point at) {
    return at.x < -sideMargin || at.x > Defs::displayarea_w + sideMargin || at.y > Defs::displayarea_h;
}

// White, one unit wide.
void DrawSegment(Point from, Point to, double alpha) {
    const uint32_t color = ToUint(alpha * 255) << 24 | 0xFFFFFF;
    const int dots = ToInt(Length(to - from));
    for (int i = 0; i < dots; ++i) {
        const Point dot = from + (to - from) * (double(i) / dots);
        Utils::FillRectangle({dot.x, dot.y, 1, 1}, color);
    }
}

}  // namespace

void BallPath::RenderBallPath_calcPositions(double x, double y) {
    constexpr double step = PhysicsBase::phys_timeStep;
    const double damping = std::pow(1 - PhysicsBase::GetPhysicsSpace()->linearDrag, step);
    Point at{x, y};
    Point velocity = Point{ballpath_dx, ballpath_dy} / ballpath_mass * ballpath_scaler;
    for (Point& position : positions) {
        position = at;
        velocity = (velocity + Point{0, PhysicsBase::phys_Gravity * step}) * damping;
        at = at + velocity * step;
    }
}

void BallPath::RenderBallPath_Gpu(double x, double y) {
    constexpr int dots = 12;
    RenderBallPath_calcPositions(x, y);
    ballLineOffset = std::fmod(ballLineOffset + 0.5, dotSpacing);
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName("ball_line_sprite");
    for (int i = 0; sprite && i < dots; ++i) {
        const Point at = positions[size_t(i * dotSpacing + ToInt(ballLineOffset))];
        sprite->RenderAt(0, at.x, at.y);
    }
}

void BallPath::RenderBallPath(double x, double y) {
    if (ballpath_doit) RenderBallPath_Gpu(x, y);
}

void BallPath::RenderPreviousBallPath() {
    if (!prevBallPath_doIt) return;
    Point at{prevBallPath_x - Game::camera.x, prevBallPath_y - Game::camera.y};
    Point drawnTo = at;
    Point velocity = Point{prevBallPath_dx, prevBallPath_dy} * ballpath_mult;
    for (int step = 0; step < mostSteps && !HasLeftScreen(at); ++step) {
        at = at + velocity;
        velocity.y += ballpath_grav;
        if (step % stepsPerSegment != 0 || Length(at - drawnTo) <= shortestSegment) continue;
        DrawSegment(drawnTo, at, Utils::ScaleToPreLimit(firstAlpha, 0, 0, GameVars::ballLineLength, step));
        drawnTo = at;
    }
}
