/*
 * Keeps the view on a followed point, looks ahead in the direction of its movement and holds the
 * result within the level's bounds. UpdatePosition does this once a step, easing the lead so that
 * the picture doesn't jump. The other methods turn level positions into screen positions, scale
 * points by depth and produce a random shake. The perspective methods leave their results in the
 * transform fields, so a caller must read them before the next call.
 */
#include "objects/Camera.h"

#include <algorithm>
#include <cmath>

#include "core/Utils.h"

namespace {

constexpr Point followedOnScreen{320, 240};
constexpr double leadEasing = 0.1;  // of the remaining way, each step

// These belong to the file and not to a camera, so Reset doesn't touch them. The first jolt comes
// at the 50th call of UpdateShakeCam.
int shakeCamTimer = 50;
double shakeCamDX = 0, shakeCamDY = 0;

// How far the camera looks ahead of something that moves so.
Point GetLead(Point velocity) {
    constexpr double slowest = 3, fastest = 10;  // squared speeds
    const double squaredSpeed = Utils::GetLength(velocity.x, velocity.y);
    if (squaredSpeed < slowest) return {};
    // The lead grows with the squared speed: 3 gives 15 units, and 10 or more gives 50.
    const double distance = Utils::ScaleTo(0, 150, 0, 30, std::min(squaredSpeed, fastest));
    const double angle = std::atan2(velocity.y, velocity.x);
    return {std::cos(angle) * distance, std::sin(angle) * distance};
}

}  // namespace

// The last perspective results and the pushed position survive; the other members return to their
// defaults.
void Camera::Reset() {
    *this = {.transformX = transformX,
             .transformY = transformY,
             .transformZ = transformZ,
             .savedx = savedx,
             .savedy = savedy};
}

void Camera::ResetBounds() {
    minX = maxX = minY = maxY = unbounded;
}

Point Camera::GetCorner() const {
    return {RoundHalfUp(x), RoundHalfUp(y)};
}

// Both sides are rounded before the subtraction, so things stay in step with the corner from
// GetCorner. Level 10.6 with the camera at 3.4 gives 11 - 3 = 8, where rounding the difference
// would give 7.
Point Camera::ToScreen(double levelX, double levelY) const {
    return {RoundHalfUp(levelX) - RoundHalfUp(x), RoundHalfUp(levelY) - RoundHalfUp(y)};
}

double Camera::PerspectiveTransform(double screenX, double screenY, double atZ) {
    return PerspectiveTransformUseScale(screenX, screenY, PerspectiveTransformGetScale(atZ));
}

// A point at the camera's own depth has scale 1, and one `fl` further away has 0.5. `atZ` must lie
// beyond z - fl, where the divisor reaches 0.
double Camera::PerspectiveTransformGetScale(double atZ) {
    transformZ = atZ - z;
    return fl / (fl + transformZ);
}

double Camera::PerspectiveTransformUseScale(double screenX, double screenY, double factor) {
    transformX = screenCentreX + (screenX - screenCentreX) * factor;
    transformY = screenCentreY + (screenY - screenCentreY) * factor;
    return factor;
}

void Camera::UpdatePosition(double px, double py, Point velocity) {
    oldX = x;
    oldY = y;
    cx = px;
    cy = py;
    scale = 1;

    const Point lead = GetLead(velocity);
    // From 0 towards a lead of 50 the first steps reach 5 and then 9.5.
    toDX += (lead.x - toDX) * leadEasing;
    toDY += (lead.y - toDY) * leadEasing;
    x = px - followedOnScreen.x + toDX;
    y = py - followedOnScreen.y + toDY;

    // A missing minimum on either axis turns off the limits on both, so bounds have to be set
    // together.
    if (minX == unbounded || minY == unbounded) return;
    // The upper limit is applied last, so in a level narrower than the view the right edge wins
    // over the left.
    x = std::min(std::max(x, minX), maxX - Defs::displayarea_w);
    y = std::min(std::max(y, minY), maxY - Defs::displayarea_h);
}

// There is room for one position, and a second push overwrites the first.
void Camera::PushPos() {
    savedx = x;
    savedy = y;
}

void Camera::PopPos() {
    x = savedx;
    y = savedy;
}

// Picks a new random offset every 5 to 20 calls and divides the way there by that number, so it
// arrives just as the next is picked: 12 units in 6 calls makes 2 a call. An amount of 0 gives
// offsets up to 2, and 30 gives up to 20.
void Camera::UpdateShakeCam(double amount) {
    if (--shakeCamTimer <= 0) {
        shakeCamTimer = Utils::RandBetweenInt(5, 20);
        const double size = Utils::ScaleTo(2, 20, 0, 30, amount);
        shakeCamDX = (Utils::RandBetweenFloat(-size, size) - shakeCamX) / shakeCamTimer;
        shakeCamDY = (Utils::RandBetweenFloat(-size, size) - shakeCamY) / shakeCamTimer;
    }
    shakeCamX += shakeCamDX;
    shakeCamY += shakeCamDY;
}
