// An object of the pools.
//
// A definition names the init function that gives it its behaviour. See InitFunctions.h for how to add one.
// What it can do in the physics world is written here; the sources stand in record/.
#pragma once
#include <string_view>

#include "road_racing/GameObj_Road.h"

class EdJoint;

class GameObj : public GameObj_Road {
public:
    // Calls the init function of that name. An empty name does nothing; one that nobody has prints a debug
    // message and leaves an object without behaviour.
    void CallInitFunction(std::string_view functionName);

    static bool HasInitFunction(std::string_view functionName);

    // Gives it an id by chance, such as joints need.
    void GetUniqueId();

    // Its bodies, by their place in phys_bodies. For one that it hasn't there is a static stand-in without
    // shapes, which forgets what it is told. Velocities are in pixels and radians a second.
    RigidBody& GetBody(int index = 0) const;
    Point GetBodyLinearVelocity(int index) const;
    double GetBodyAngle(int index) const;
    void SetBodyLinearVelocity(int index, double vx, double vy);
    void SetBodyAngularVelocity(int index, double velocity);
    void SetBodyAngle(int index, double angle);

    // To each of its bodies. The force is simply added to the velocity.
    void ApplyImpulse(double x, double y);
    void ApplyForce(double x, double y);

    // Of the first body.
    void LimitXVelocity_Engine(double limit);
    void LimitYVelocity_Engine(double limit);

    // Makes the body kinematic and sends it to this pose within the next step, carrying what lies on it. It
    // goes on like that until it is sent again.
    void SetBodyXForm(int index, double x, double y, double rot);
    // Puts it there at once. The first makes a static body kinematic, the second any body dynamic.
    void SetBodyXForm_Immediate(int index, double x, double y, double rot);
    void SetBodyXForm_Immediate_Dynamic(int index, double x, double y, double rot);

    // What its shapes meet.
    static constexpr int allBodies = -1;
    void SetBodyCollisionMask(int index = allBodies, int mask = 0);
    void SetBodySensorMask(int index = allBodies, int mask = 0);

    // Looks for solid ground from 50 above the object, as far as the object or 1000 down, and stands on it.
    bool RaycastBelow(bool reachFar);
    // The y of the ground within 1000 below it; not a number when there is none.
    double RaycastGetPosBelow() const;

    // After each step a movable object follows its body; a stationary one pulls the body back to itself.
    void PhysicsSetMovable() { updateFromPhysicsFunction = {}; }
    void PhysicsSetStationary();
    // For updateFromPhysicsFunction: what a stationary object does, and neither of both.
    void PhysicsUpdateNull(RigidBody& body) const;
    static void UpdatePhysicsNull(RigidBody&) {}

    // Its first body enters the world, and leaves it. Waking and sleeping keep `isAwake` in step with that.
    void PhysicsSetActive();
    void PhysicsSetInactive();
    void WakeUpPhysics();
    void SleepPhysics();
    void KeepAwake_Constant() { WakeUpPhysics(); }
    // Fills the keep-awake slot with the wake function that its definition names.
    void InitKeepAwakeFunction();

    // Takes its joints out of the world at once, or its joints and bodies. The third asks for the object's
    // removal, and does so then.
    void RemovePhysObjJoints();
    void RemovePhysObj();
    void RemoveObjectWithBodies();

    // Moves lineLinearPos along the line `lineIndex` and gives the point there, or (0, 0) without a line. The
    // object itself stays.
    Point UpdateLine(double step);
    double GetLineAngle() const;  // how the line runs there

    // Dormant: nothing in the game calls these.
    double GetBodyMass(int index) const;
    void SetBodyShapeRadius(int index, int shape, double newRadius);
    void SetBodyShapeMaterial(int index, int shape, std::string_view materialName);

    // Of the first body; the direction stays.
    void LimitVelocity_Engine(double limit);

    // What the first shape of the first body meets.
    int GetBodyCollisionMask() const;
    int GetBodySensorMask() const;
    void SetBodyShapeCollisionMask(int index = 0, int shape = 0, int mask = 0);

    static void AddJoint_Engine(EdJoint& joint);
};
