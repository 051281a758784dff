// A body of the physics world, in pixels, radians and seconds, with y growing downward.
//
// It is whole by itself: everything can be read and set before it enters a space, and after it has left. A
// value that is no number is never taken. Make it with std::make_shared; a space shares those that are in it.
#pragma once
#include <any>
#include <memory>
#include <vector>

#include "core/Point.h"
#include "platform/physics/RigidShape.h"
#include "platform/physics/Seams.h"

class Constraint;
class PhysicsSpace;
class b2Body;

// A static body stands still. A kinematic one keeps its velocity whatever it meets. Only where one of two
// bodies is dynamic do they interact at all.
enum class BodyType { Static, Kinematic, Dynamic };

class RigidBody : public std::enable_shared_from_this<RigidBody> {
public:
    explicit RigidBody(BodyType ofType = BodyType::Dynamic, Point at = {}, double turnedBy = 0,
                       std::vector<RigidShape> madeOf = {});
    RigidBody(const RigidBody&) = delete;
    RigidBody& operator=(const RigidBody&) = delete;

    BodyType GetType() const { return type; }
    bool IsDynamic() const { return type == BodyType::Dynamic; }
    void SetType(BodyType newType);
    PhysicsSpace* GetSpace() const { return space; }  // none while it is in none

    // Of its origin. Setting them moves it at once, through anything.
    Point GetPosition() const { return position; }
    double GetAngle() const { return angle; }
    void SetPosition(Point at) { SetPose(at, angle); }
    void SetAngle(double radians) { SetPose(position, radians); }
    void SetPose(Point at, double radians);

    Point LocalToWorld(Point local) const;
    Point WorldToLocal(Point world) const;

    // A dynamic body moves and turns about its centre of mass, a kinematic one about its origin.
    Point GetVelocity() const { return velocity; }
    double GetAngularVelocity() const { return angularVelocity; }
    Point GetVelocityAt(Point world) const;
    // With which it went into the last step. It tells a listener how hard a blow was: GetVelocity() is what
    // the blow has left.
    Point GetVelocityBefore() const { return velocityBefore; }
    void SetVelocity(Point newVelocity);
    void SetAngularVelocity(double newVelocity);
    void AddVelocity(Point change);
    void ScaleVelocity(double factor);
    // Gives it the velocities that take it to this pose in so many seconds, turning the shorter way. What is
    // too far for one step is done at once.
    void SetVelocityFromTarget(Point at, double radians, double seconds);

    // These move dynamic bodies only.
    void ApplyImpulse(Point impulse);
    void ApplyImpulseAt(Point impulse, Point world);
    void ApplyAngularImpulse(double impulse);

    // From its shapes. Without any it weighs 1 and nothing turns it.
    double GetMass() const { return mass; }
    double GetInverseMass() const { return IsDynamic() ? 1 / mass : 0; }
    double GetInverseInertia() const { return IsDynamic() && inertia > 0 ? 1 / inertia : 0; }
    Point GetLocalCentreOfMass() const { return centreOfMass; }
    Point GetWorldCentreOfMass() const { return LocalToWorld(centreOfMass); }
    // The shapes keep their place in the world. Do it before anything is joined to the body.
    void MoveOriginToCentreOfMass();

    const std::vector<RigidShape>& GetShapes() const { return shapes; }
    void SetShapeFilter(size_t shape, const ShapeFilter& filter);

    // True when the part of the shape that faces in this direction of the world lies within the body.
    bool FacesSeam(size_t shape, Point direction) const;
    // True when a constraint between the two keeps them from meeting.
    bool Ignores(const RigidBody& other) const;

    double gravityScale = 1;
    Point surfaceVelocity;  // in the world: it carries what touches it, like a belt
    // However fast, it never passes through static bodies; with this, nor through moving ones.
    bool isBullet = false;
    int callbackType = 0;  // by which listeners choose their bodies
    std::any userData;

private:
    friend class PhysicsSpace;
    friend class Constraint;
    friend class Interactions;

    void MeasureMass();

    // The side that Box2D sees (RigidBodyEngine.cpp).
    void Enter(PhysicsSpace& newSpace);
    void Leave();
    void MakeFixtures();
    void WriteType();
    void WriteMass();
    void WritePose();
    void Refilter();
    // Around a step. The first is true when it is so fast that it could pass through something.
    bool WriteVelocities(double seconds);
    void ReadMotion();

    BodyType type;
    Point position, velocity, velocityBefore;
    double angle = 0, angularVelocity = 0;

    std::vector<RigidShape> shapes;
    Seams seams;
    double mass = 1, inertia = 0;
    Point centreOfMass;

    PhysicsSpace* space = nullptr;
    b2Body* engineBody = nullptr;
    double reach = 0;  // how far from the origin turning moves it: a circle about the origin stays in place
    unsigned serial = 0;                   // in the order of entering the space
    std::vector<Constraint*> constraints;  // those that are in a space

public:
    // Dormant: nothing in the game calls these.
    void SetShapeMaterial(size_t shape, const ShapeMaterial& material);
    void SetShapeRadius(size_t shape, double radius);
};
