// What an object does with its bodies and joints.
#include <limits>

#include "core/PointMath.h"
#include "objects/GameObj.h"
#include "physics/PhysObj_Material.h"
#include "physics/PhysicsBase.h"
#include "shell/Game.h"

namespace {

constexpr double longReach = 1000;

void SetMask(RigidBody& body, size_t shape, int ShapeFilter::*field, int mask) {
    ShapeFilter filter = body.GetShapes().at(shape).filter;
    filter.*field = mask;
    body.SetShapeFilter(shape, filter);
}

void SetMasks(const GameObj& go, int index, int ShapeFilter::*field, int mask) {
    for (int i = 0; i < std::ssize(go.phys_bodies); ++i) {
        if (index != GameObj::allBodies && index != i) continue;
        RigidBody& body = go.GetBody(i);
        for (size_t shape = 0; shape < body.GetShapes().size(); ++shape) SetMask(body, shape, field, mask);
    }
}

int GetMask(const RigidBody& body, int ShapeFilter::*field) {
    return body.GetShapes().empty() ? 0 : body.GetShapes().front().filter.*field;
}

std::optional<RayHit> CastDown(Point from, double reach) {
    constexpr ShapeFilter ground{.collisionGroup = 1, .collisionMask = 1};
    return PhysicsBase::GetPhysicsSpace()->RayCast(from, from + Point{0, reach}, ground);
}

double Limited(double speed, double limit) {
    return std::abs(speed) > limit ? std::copysign(limit, speed) : speed;
}

}  // namespace

RigidBody& GameObj::GetBody(int index) const {
    if (index >= 0 && index < std::ssize(phys_bodies)) return *phys_bodies[size_t(index)];
    static std::optional<RigidBody> nobody;
    return nobody.emplace(BodyType::Static, Point{xpos, ypos}, dir);
}

double GameObj::GetBodyMass(int index) const {
    return GetBody(index).GetMass();
}

Point GameObj::GetBodyLinearVelocity(int index) const {
    return GetBody(index).GetVelocity();
}

double GameObj::GetBodyAngle(int index) const {
    return GetBody(index).GetAngle();
}

void GameObj::SetBodyLinearVelocity(int index, double vx, double vy) {
    GetBody(index).SetVelocity({vx, vy});
}

void GameObj::SetBodyAngularVelocity(int index, double velocity) {
    GetBody(index).SetAngularVelocity(velocity);
}

void GameObj::SetBodyAngle(int index, double angle) {
    GetBody(index).SetAngle(angle);
}

void GameObj::SetBodyShapeRadius(int index, int shape, double newRadius) {
    GetBody(index).SetShapeRadius(size_t(shape), newRadius);
}

void GameObj::SetBodyShapeMaterial(int index, int shape, std::string_view materialName) {
    GetBody(index).SetShapeMaterial(size_t(shape),
                                    Game::GetPhysMaterialByName(materialName).MakeEngineMaterial());
}

void GameObj::ApplyImpulse(double x, double y) {
    for (const auto& body : phys_bodies) body->ApplyImpulse({x, y});
}

void GameObj::ApplyForce(double x, double y) {
    for (const auto& body : phys_bodies) body->AddVelocity({x, y});
}

void GameObj::LimitVelocity_Engine(double limit) {
    const double speed = Length(GetBody().GetVelocity());
    if (speed > limit) GetBody().ScaleVelocity(limit / speed);
}

void GameObj::LimitXVelocity_Engine(double limit) {
    const Point velocity = GetBody().GetVelocity();
    GetBody().SetVelocity({Limited(velocity.x, limit), velocity.y});
}

void GameObj::LimitYVelocity_Engine(double limit) {
    const Point velocity = GetBody().GetVelocity();
    GetBody().SetVelocity({velocity.x, Limited(velocity.y, limit)});
}

// A body that is out of the world takes no step, and would come back with the speed of all that it missed.
void GameObj::SetBodyXForm(int index, double x, double y, double rot) {
    RigidBody& body = GetBody(index);
    body.SetType(BodyType::Kinematic);
    if (!body.GetSpace()) body.SetPose({x, y}, rot);
    body.SetVelocityFromTarget({x, y}, rot, PhysicsBase::phys_timeStep);
}

void GameObj::SetBodyXForm_Immediate(int index, double x, double y, double rot) {
    RigidBody& body = GetBody(index);
    if (body.GetType() == BodyType::Static) body.SetType(BodyType::Kinematic);
    body.SetPose({x, y}, rot);
}

void GameObj::SetBodyXForm_Immediate_Dynamic(int index, double x, double y, double rot) {
    GetBody(index).SetType(BodyType::Dynamic);
    SetBodyXForm_Immediate(index, x, y, rot);
}

int GameObj::GetBodyCollisionMask() const {
    return GetMask(GetBody(), &ShapeFilter::collisionMask);
}

int GameObj::GetBodySensorMask() const {
    return GetMask(GetBody(), &ShapeFilter::sensorMask);
}

void GameObj::SetBodyCollisionMask(int index, int mask) {
    SetMasks(*this, index, &ShapeFilter::collisionMask, mask);
}

void GameObj::SetBodySensorMask(int index, int mask) {
    SetMasks(*this, index, &ShapeFilter::sensorMask, mask);
}

void GameObj::SetBodyShapeCollisionMask(int index, int shape, int mask) {
    SetMask(GetBody(index), size_t(shape), &ShapeFilter::collisionMask, mask);
}

bool GameObj::RaycastBelow(bool reachFar) {
    constexpr double above = 50;
    const std::optional<RayHit> hit = CastDown({xpos, ypos - above}, reachFar ? longReach : above);
    if (hit) ypos = hit->position.y;
    return hit.has_value();
}

double GameObj::RaycastGetPosBelow() const {
    const std::optional<RayHit> hit = CastDown({xpos, ypos}, longReach);
    return hit ? hit->position.y : std::numeric_limits<double>::quiet_NaN();
}
