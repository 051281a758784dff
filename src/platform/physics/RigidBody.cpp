/*
 * Holds a body's pose, velocities and mass in its own fields and derives the mass from its shapes.
 * Setters change the fields first and then call the Write methods, MakeFixtures or Refilter, which
 * return at once while the body is in no space. Velocities have no such call: they stay in the
 * fields until WriteVelocities takes them into a step. Whatever changes a density or a size must
 * run MeasureMass before the engine is told, since WriteMass passes on what was measured last.
 */
#include "platform/physics/RigidBody.h"

#include <algorithm>
#include <numbers>
#include <utility>

#include "core/PointMath.h"
#include "platform/physics/Constraint.h"

namespace {

// Box2D cuts the movement of one step down to these.
constexpr double longestStep = 64, widestTurn = std::numbers::pi / 2;

// A density of 1 on 40 by 50 pixels gives 2000 * 1 / 1000 = 2. A density that is infinite, no
// number or not positive gives 0, so the shape adds nothing to the body's mass.
double GetMassOf(const RigidShape& shape, const AreaMoments& moments) {
    const double density = shape.material.density;
    return std::isfinite(density) && density > 0 ? moments.area * density / ShapeMaterial::areaOfDensity : 0;
}

}  // namespace

// The seams are built from the member, not from the parameter, which has been moved from by then.
// This needs shapes to be declared before seams in the class.
RigidBody::RigidBody(BodyType ofType, Point at, double turnedBy, std::vector<RigidShape> madeOf)
    : type(ofType), shapes(std::move(madeOf)), seams(shapes) {
    SetPose(at, turnedBy);
    MeasureMass();
}

void RigidBody::SetType(BodyType newType) {
    if (newType == type) return;
    type = newType;
    // The fields are cleared directly, because the setters refuse any change once the type is
    // static.
    if (type == BodyType::Static) {
        velocity = {};
        angularVelocity = 0;
    }
    WriteType();
}

// Place and angle are judged apart: a bad angle still lets a good place through, and the other way
// round.
void RigidBody::SetPose(Point at, double radians) {
    if (IsFinite(at)) position = at;
    if (std::isfinite(radians)) angle = radians;
    WritePose();
}

Point RigidBody::LocalToWorld(Point local) const {
    return position + Rotated(local, angle);
}

Point RigidBody::WorldToLocal(Point world) const {
    return Rotated(world - position, -angle);
}

Point RigidBody::GetVelocityAt(Point world) const {
    if (angularVelocity == 0) return velocity;
    const Point hub = IsDynamic() ? GetWorldCentreOfMass() : position;
    return velocity + Perpendicular(world - hub) * angularVelocity;
}

// AddVelocity, ScaleVelocity and the impulses all end here, so a sum that overflows leaves the old
// velocity standing.
void RigidBody::SetVelocity(Point newVelocity) {
    if (type != BodyType::Static && IsFinite(newVelocity)) velocity = newVelocity;
}

void RigidBody::SetAngularVelocity(double newVelocity) {
    if (type != BodyType::Static && std::isfinite(newVelocity)) angularVelocity = newVelocity;
}

void RigidBody::AddVelocity(Point change) {
    SetVelocity(velocity + change);
}

void RigidBody::ScaleVelocity(double factor) {
    SetVelocity(velocity * factor);
}

void RigidBody::SetVelocityFromTarget(Point at, double radians, double seconds) {
    // The remainder lies between minus and plus half a turn: from 3 to -3 radians it is about
    // 0.28, not -6.
    const double turn = std::remainder(radians - angle, 2 * std::numbers::pi);
    // After this jump the distance left is zero, and so is the velocity set below.
    if (Length(at - position) > longestStep) SetPosition(at);
    const bool turnsAtOnce = std::abs(turn) > widestTurn;
    if (turnsAtOnce) SetAngle(angle + turn);
    SetVelocity((at - position) / seconds);
    SetAngularVelocity(turnsAtOnce ? 0 : turn / seconds);
}

void RigidBody::ApplyImpulse(Point impulse) {
    // The inverse mass is 0 for a body that isn't dynamic, so its velocity stays as it was. An
    // impulse of 10 on a mass of 2 adds 5.
    AddVelocity(impulse * GetInverseMass());
}

void RigidBody::ApplyImpulseAt(Point impulse, Point world) {
    ApplyImpulse(impulse);
    ApplyAngularImpulse(Cross(world - GetWorldCentreOfMass(), impulse));
}

void RigidBody::ApplyAngularImpulse(double impulse) {
    SetAngularVelocity(angularVelocity + impulse * GetInverseInertia());
}

void RigidBody::MoveOriginToCentreOfMass() {
    for (RigidShape& shape : shapes) {
        shape.centre = shape.centre - centreOfMass;
        for (Point& corner : shape.corners) corner = corner - centreOfMass;
    }
    // This must come before the centre is cleared, as the world centre is worked out from it. Mass
    // and inertia stay valid, the inertia being about the centre of mass. The seams do too: they
    // compare corners of one shape with each other, and a common shift changes no order or
    // direction.
    SetPosition(GetWorldCentreOfMass());
    centreOfMass = {};
    MakeFixtures();
}

void RigidBody::SetShapeFilter(size_t shape, const ShapeFilter& filter) {
    // An index out of range throws here, before the unchecked access below.
    if (shapes.at(shape).filter == filter) return;
    shapes[shape].filter = filter;
    Refilter();
}

void RigidBody::SetShapeMaterial(size_t shape, const ShapeMaterial& material) {
    shapes.at(shape).material = material;
    MeasureMass();
    // Only the mass goes to the engine; the fixtures carry no density and can stay.
    WriteMass();
}

void RigidBody::SetShapeRadius(size_t shape, double radius) {
    shapes.at(shape).radius = radius;
    MeasureMass();
    // Rebuilding the fixtures writes the new mass as well.
    MakeFixtures();
}

bool RigidBody::FacesSeam(size_t shape, Point direction) const {
    // Seams are kept in the body's frame, so the direction is turned back by the body's angle.
    return !shapes[shape].IsCircle() &&
           seams.Hide(shape, angle == 0 ? direction : Rotated(direction, -angle));
}

bool RigidBody::Ignores(const RigidBody& other) const {
    return std::ranges::any_of(constraints, [&other](const Constraint* constraint) {
        return constraint->ignoresContacts &&
               (constraint->body1.get() == &other || constraint->body2.get() == &other);
    });
}

void RigidBody::MeasureMass() {
    double total = 0, inertiaAboutOrigin = 0;
    Point weighted;
    for (const RigidShape& shape : shapes) {
        const AreaMoments moments = shape.GetMoments();
        const double part = GetMassOf(shape, moments);
        // Skipping weightless shapes also avoids dividing by an area of 0 below.
        if (part == 0) continue;
        total += part;
        weighted = weighted + moments.centre * part;
        // The shape's own inertia per mass, plus the square of its centre's distance from the
        // origin. The last line takes the whole body's share off again: masses of 1 at x = 0 and x
        // = 10 give 100 about the origin, less 2 * 25, which leaves 50 besides their own.
        inertiaAboutOrigin += part * (moments.inertia / moments.area + Dot(moments.centre, moments.centre));
    }
    mass = total > 0 ? total : 1;
    centreOfMass = weighted / mass;
    inertia = inertiaAboutOrigin - total * Dot(centreOfMass, centreOfMass);
}
