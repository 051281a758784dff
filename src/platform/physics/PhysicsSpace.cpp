#include "platform/physics/PhysicsSpace.h"

#include <utility>

#include "core/PointMath.h"
#include "platform/physics/Constraint.h"
#include "platform/physics/Interactions.h"
#include "platform/physics/Metres.h"

namespace {

class NearestHit : public b2RayCastCallback {
public:
    explicit NearestHit(const ShapeFilter& ofRay) : filter{ofRay.collisionGroup, ofRay.collisionMask} {}

    float ReportFixture(b2Fixture* fixture, const b2Vec2& point, const b2Vec2& normal,
                        float fraction) override {
        constexpr float passOn = -1;
        const BodyShape met(*fixture);
        const Point direction{normal.x, normal.y};
        if (!filter.Meets(met.Shape().filter) || met.body->FacesSeam(met.index, direction)) return passOn;
        hit = {ToPixels(point), direction, met.body};
        return fraction;
    }

    std::optional<RayHit> hit;

private:
    ShapeFilter filter;
};

}  // namespace

// Box2D has no gravity of its own: springs that act before its step must see the bodies' weight.
PhysicsSpace::PhysicsSpace(Point withGravity)
    : gravity(withGravity),
      interactions(std::make_unique<Interactions>()),
      engine(std::make_unique<b2World>(b2Vec2{0, 0})),
      worldBody(std::make_shared<RigidBody>(BodyType::Static)) {
    engine->SetAllowSleeping(false);
    engine->SetContactFilter(interactions.get());
    engine->SetContactListener(interactions.get());
    worldBody->Enter(*this);
}

PhysicsSpace::~PhysicsSpace() {
    for (const auto& constraint : constraints) constraint->Leave();
    for (const auto& body : bodies) body->Leave();
    worldBody->Leave();
}

void PhysicsSpace::Add(const std::shared_ptr<RigidBody>& body) {
    if (body->space) return;
    body->serial = ++lastSerial;
    body->Enter(*this);
    bodies.push_back(body);
}

void PhysicsSpace::Add(const std::shared_ptr<Constraint>& constraint) {
    if (constraint->space) return;
    constraint->Enter(*this);
    constraints.push_back(constraint);
}

void PhysicsSpace::Remove(RigidBody& body) {
    if (body.space != this || &body == worldBody.get()) return;
    body.Leave();
    bodies.erase(std::ranges::find(bodies, &body, &std::shared_ptr<RigidBody>::get));
}

void PhysicsSpace::Remove(Constraint& constraint) {
    if (constraint.space != this) return;
    constraint.Leave();
    constraints.erase(std::ranges::find(constraints, &constraint, &std::shared_ptr<Constraint>::get));
}

void PhysicsSpace::AddListener(InteractionListener listener) {
    listeners.push_back(std::move(listener));
}

void PhysicsSpace::Step(double seconds, int velocityIterations, int positionIterations) {
    for (const auto& body : bodies) body->velocityBefore = body->velocity;
    ApplyGravityAndDrag(seconds);
    for (const auto& constraint : constraints) constraint->Prepare(seconds);

    bool anyIsFast = false;
    for (const auto& body : bodies) anyIsFast |= body->WriteVelocities(seconds);
    engine->SetContinuousPhysics(anyIsFast);
    engine->Step(ToFloat(seconds), velocityIterations, positionIterations);
    for (const auto& body : bodies) body->ReadMotion();

    interactions->EndStep(seconds, *this, listeners);
}

std::optional<RayHit> PhysicsSpace::RayCast(Point from, Point to, const ShapeFilter& filter) const {
    const b2Vec2 start = ToMetres(from), end = ToMetres(to);
    if (!IsFinite(from) || !IsFinite(to) || start == end) return std::nullopt;
    NearestHit nearest(filter);
    engine->RayCast(&nearest, start, end);
    return nearest.hit;
}

void PhysicsSpace::ApplyGravityAndDrag(double seconds) {
    const double linearKept = std::pow(1 - linearDrag, seconds);
    const double angularKept = std::pow(1 - angularDrag, seconds);
    for (const auto& body : bodies) {
        if (!body->IsDynamic()) continue;
        body->SetVelocity((body->GetVelocity() + gravity * (body->gravityScale * seconds)) * linearKept);
        body->SetAngularVelocity(body->GetAngularVelocity() * angularKept);
    }
}
