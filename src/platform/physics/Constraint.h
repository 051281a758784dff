// What holds two bodies together. Joints.h has the kinds.
//
// Like a body, it can be read and changed whether it is in a space or not.
#pragma once
#include <cmath>
#include <memory>

#include "platform/physics/RigidBody.h"

class b2Joint;
struct b2JointDef;

// A soft constraint gives way and pulls back.
struct Spring {
    double frequency = 1;  // swings a second
    double damping = 0.5;  // at 1 it comes back without swinging over
};

// What every constraint is made with.
struct JointEnds {
    std::shared_ptr<RigidBody> body1, body2;
    bool ignoresContacts = true;  // the two bodies pass through each other
};

class Constraint {
public:
    virtual ~Constraint() = default;
    Constraint(const Constraint&) = delete;
    Constraint& operator=(const Constraint&) = delete;

    PhysicsSpace* GetSpace() const { return space; }  // none while it is in none

    const std::shared_ptr<RigidBody> body1, body2;
    const bool ignoresContacts;

protected:
    explicit Constraint(JointEnds ends);

    // Before each step in which both bodies are in its space: sets Box2D's joint up, or acts by itself.
    virtual void PrepareStep(double seconds) = 0;
    // Undoes what it has set in the joint of another.
    virtual void OnLeave() {}

    // Makes `joint` between the two bodies. It goes by itself when they or the constraint leave.
    void MakeJoint(b2JointDef& definition);
    b2Joint* joint = nullptr;

    // One step of a spring between the bodies, which is stretched by so much: along a unit vector between two
    // points of the world, or in their turning.
    void PullAlong(Point direction, Point at1, Point at2, double stretch, Spring spring,
                   double seconds) const;
    void PullTogether(Point at1, Point at2, Spring spring, double seconds) const;
    void PullRound(double twist, Spring spring, double seconds) const;

    // Of the second body against the first.
    double GetRelativeAngle() const { return body2->GetAngle() - body1->GetAngle(); }
    double GetRelativeSpin() const { return body2->GetAngularVelocity() - body1->GetAngularVelocity(); }
    // Changes that spin by so much, as far as an angular impulse of `most` can.
    void ChangeSpin(double change, double most = HUGE_VAL) const;

private:
    friend class PhysicsSpace;
    friend class RigidBody;

    void Enter(PhysicsSpace& newSpace);
    void Leave();
    void DropJoint();
    void Prepare(double seconds);
    // Box2D would divide by nothing between two bodies that can't give way.
    bool IsAtWork() const;
    bool IsOverstrained() const;

    PhysicsSpace* space = nullptr;
};
