// Pivots that turn their second body, which is one that can move: the lever that a switch throws from limit
// to limit, and the wheel that a switch stops and starts.
#include "core/PointMath.h"
#include "modes2d/mechanisms/JointController.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"
#include "platform/physics/Joints.h"

namespace {

using Constraints = JointController::Constraints;

constexpr double leverSpeed = 5;    // radians a second
constexpr double wheelStep = 0.02;  // radians a tick

void UpdateJoint_RotateSwitch(const GameObj& go, const JointController& controller) {
    const std::vector<AngleJoint*> limits = controller.Find<AngleJoint>();
    const double lowest = limits.empty() ? 0 : limits.back()->jointMin;
    const double highest = limits.empty() ? 0 : limits.back()->jointMax;
    for (const PivotJoint* pivot : controller.Find<PivotJoint>()) {
        RigidBody& lever = *pivot->body2;
        const double angle = lever.GetAngle() - pivot->body1->GetAngle();
        const bool hasWayToGo = go.rotVel < 0 ? angle > lowest : angle < highest;
        lever.SetAngularVelocity(hasWayToGo ? go.rotVel : 0);
    }
}

void SwitchJoint_RotateSwitch(GameObj& go) {
    go.rotVel = -go.rotVel;
}

void InitJoint_RotateSwitch(GameObj& go, const Constraints& constraints) {
    const JointController& controller = JointController::CopyJointDataToGO(go, constraints);
    go.visible = false;
    go.rotVel = leverSpeed;
    go.switchFunction = [&go] { SwitchJoint_RotateSwitch(go); };
    go.updateFunction = [&go, &controller] { UpdateJoint_RotateSwitch(go, controller); };
}

// The controller stands at the pivot, and has the wheel's rotation.
struct Wheel {
    std::shared_ptr<RigidBody> jointObjBody;
    double jointObjBody_xoff = 0, jointObjBody_yoff = 0;  // from the pivot
};

void UpdateJoint_RotateSwitch_StopGo(GameObj& go, Wheel& wheel) {
    if (!wheel.jointObjBody) return;
    go.dir += go.rotVel;
    const Point offset = Rotated({wheel.jointObjBody_xoff, wheel.jointObjBody_yoff}, go.rotVel);
    wheel.jointObjBody_xoff = offset.x;
    wheel.jointObjBody_yoff = offset.y;
    wheel.jointObjBody->SetVelocityFromTarget(Point{go.xpos, go.ypos} + offset, go.dir,
                                              PhysicsBase::phys_timeStep);
}

void SwitchJoint_RotateSwitch_StopGo(GameObj& go) {
    go.switchFlag = !go.switchFlag;
    go.rotVel = go.switchFlag ? 0 : wheelStep;
}

Wheel TakeOver(GameObj& go, const PivotJoint& pivot) {
    const Point centre = pivot.GetWorldAnchor1();
    pivot.body2->SetType(BodyType::Kinematic);
    pivot.body2->SetAngularVelocity(wheelStep);
    go.xpos = centre.x;
    go.ypos = centre.y;
    go.dir = pivot.body2->GetAngle();
    const Point offset = pivot.body2->GetPosition() - centre;
    return {pivot.body2, offset.x, offset.y};
}

void InitJoint_RotateSwitch_StopGo(GameObj& go, const Constraints& constraints) {
    const JointController& controller = JointController::CopyJointDataToGO(go, constraints);
    Wheel& wheel = go.kind.Add<Wheel>();
    for (const PivotJoint* pivot : controller.Find<PivotJoint>()) wheel = TakeOver(go, *pivot);
    for (const auto& constraint : constraints)
        if (PhysicsSpace* space = constraint->GetSpace()) space->Remove(*constraint);

    go.visible = false;
    go.rotVel = wheelStep;
    go.switchFunction = [&go] { SwitchJoint_RotateSwitch_StopGo(go); };
    go.updateFunction = [&go, &wheel] { UpdateJoint_RotateSwitch_StopGo(go, wheel); };
}

}  // namespace

const JointInitFunctions drivenPivotFunctions{
    {"InitJoint_RotateSwitch", InitJoint_RotateSwitch},
    {"InitJoint_RotateSwitch_StopGo", InitJoint_RotateSwitch_StopGo}};
