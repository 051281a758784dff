#include "platform/physics/Constraint.h"

#include <numbers>
#include <utility>

#include "core/PointMath.h"
#include "platform/physics/Metres.h"
#include "platform/physics/PhysicsSpace.h"

namespace {

// Of the two bodies against each other in one step, in pixels and radians a second: four times what the
// hardest landing of a bike asks of its joints.
constexpr double mostSpeedChange = 16000, mostSpinChange = 3200;

// By how much a spring changes the speed of its stretching in one step. It is reckoned for the end of the
// step, so that even the hardest spring never swings up.
double GetSpeedChange(double stretch, double speed, Spring spring, double seconds) {
    const double omega = 2 * std::numbers::pi * spring.frequency;
    const double pull = omega * omega * seconds;
    const double resistance = 2 * spring.damping * omega * seconds + pull * seconds;
    return -(pull * stretch + resistance * speed) / (1 + resistance);
}

// How much faster an impulse of 1 makes that point of the body in its direction.
double GetEase(const RigidBody& body, Point at, Point direction) {
    const double lever = Cross(at - body.GetWorldCentreOfMass(), direction);
    return body.GetInverseMass() + lever * lever * body.GetInverseInertia();
}

}  // namespace

Constraint::Constraint(JointEnds ends)
    : body1(std::move(ends.body1)), body2(std::move(ends.body2)), ignoresContacts(ends.ignoresContacts) {}

void Constraint::MakeJoint(b2JointDef& definition) {
    definition.bodyA = body1->engineBody;
    definition.bodyB = body2->engineBody;
    definition.collideConnected = true;  // RigidBody::Ignores decides
    joint = space->engine->CreateJoint(&definition);
}

void Constraint::PullAlong(Point direction, Point at1, Point at2, double stretch, Spring spring,
                           double seconds) const {
    const double ease = GetEase(*body1, at1, direction) + GetEase(*body2, at2, direction);
    const double speed = Dot(body2->GetVelocityAt(at2) - body1->GetVelocityAt(at1), direction);
    const Point impulse = direction * (GetSpeedChange(stretch, speed, spring, seconds) / ease);
    body1->ApplyImpulseAt(-impulse, at1);
    body2->ApplyImpulseAt(impulse, at2);
}

void Constraint::PullTogether(Point at1, Point at2, Spring spring, double seconds) const {
    for (Point axis : {Point{1, 0}, Point{0, 1}})
        PullAlong(axis, at1, at2, Dot(at2 - at1, axis), spring, seconds);
}

void Constraint::PullRound(double twist, Spring spring, double seconds) const {
    ChangeSpin(GetSpeedChange(twist, GetRelativeSpin(), spring, seconds));
}

void Constraint::ChangeSpin(double change, double most) const {
    const double ease = body1->GetInverseInertia() + body2->GetInverseInertia();
    if (ease == 0) return;
    const double impulse = std::clamp(change / ease, -most, most);
    body1->ApplyAngularImpulse(-impulse);
    body2->ApplyAngularImpulse(impulse);
}

void Constraint::Enter(PhysicsSpace& newSpace) {
    space = &newSpace;
    for (RigidBody* body : {body1.get(), body2.get()}) {
        body->constraints.push_back(this);
        body->Refilter();
    }
}

void Constraint::Leave() {
    OnLeave();
    DropJoint();
    space = nullptr;
    for (RigidBody* body : {body1.get(), body2.get()}) {
        std::erase(body->constraints, this);
        body->Refilter();
    }
}

void Constraint::DropJoint() {
    if (joint) space->engine->DestroyJoint(std::exchange(joint, nullptr));
}

// Box2D begins a step with the forces that the last one ended with. Joints that contradict each other would
// pull harder with every step that way, until no number holds it: such a force is forgotten.
void Constraint::Prepare(double seconds) {
    if (!IsAtWork() || IsOverstrained()) DropJoint();
    if (IsAtWork()) PrepareStep(seconds);
}

bool Constraint::IsOverstrained() const {
    if (!joint) return false;
    constexpr float perStep = 1;
    const double impulse = joint->GetReactionForce(perStep).Length() * pixelsPerMetre;
    const double twist = std::abs(joint->GetReactionTorque(perStep)) * pixelsPerMetre * pixelsPerMetre;
    return impulse * (body1->GetInverseMass() + body2->GetInverseMass()) > mostSpeedChange ||
           twist * (body1->GetInverseInertia() + body2->GetInverseInertia()) > mostSpinChange;
}

bool Constraint::IsAtWork() const {
    return body1->space == space && body2->space == space && body1 != body2 &&
           (body1->IsDynamic() || body2->IsDynamic());
}
