#include "programs/riders/SideRider.h"

#include <cmath>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "objects/GameObj.h"
#include "physics/PhysicsBase.h"

namespace {

constexpr double lookAhead = 0.15;  // seconds, of the way and of the turning
constexpr double goodEnough = 0.2;  // radians

// Level where there is nothing below.
double GetSlopeBelow(Point from) {
    constexpr ShapeFilter ground{.collisionGroup = 2, .collisionMask = 1};  // as a wheel meets it
    const auto hit = PhysicsBase::GetPhysicsSpace()->RayCast(from, from + Point{0, 1000}, ground);
    return hit ? std::atan2(hit->normal.x, -hit->normal.y) : 0;
}

}  // namespace

PlayerControls SideRider::Ride(const GameObj& bike) {
    const RigidBody& body = bike.GetBody();
    const Point ahead{bike.xpos + body.GetVelocity().x * lookAhead, bike.ypos - 60};
    const double coming = bike.dir + body.GetAngularVelocity() * lookAhead;
    const double error = Utils::NormalizeRot180(GetSlopeBelow(ahead) - coming);
    return {.accelerate = true, .lean = std::abs(error) < goodEnough ? 0 : std::copysign(1.0, error)};
}
