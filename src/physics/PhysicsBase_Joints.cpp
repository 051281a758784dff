// The constraints of a level's joints.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"
#include "platform/physics/Joints.h"

namespace {

using Constraints = PhysicsBase::Constraints;

// One end of a joint: the objects that go by its name, and the body that it holds.
struct End {
    GameObj *byId = nullptr, *byLine = nullptr;
    std::shared_ptr<RigidBody> body = PhysicsBase::GetPhysicsSpace()->GetWorldBody();
};

End FindEnd(const std::string& name, int number) {
    End end;
    if (name.empty()) return end;
    end.byId = GameObjects::GetGameObjById(name);
    end.byLine = GameObjects::GetGameObjByLineName(name);
    const GameObj* owner = end.byId ? end.byId : end.byLine;
    if (!owner)
        Utils::traceerror("jb", number, " gameobject not found ", name);
    else if (owner->phys_bodies.empty())
        Utils::traceerror("ERROR: jb", number, end.byId ? "" : "a", " joint.obj", number, "Name ", name);
    else
        end.body = owner->phys_bodies.front();
    return end;
}

// `kind` begins the names of the parameters.
std::optional<Spring> GetSpring(const EdJoint& joint, const std::string& kind) {
    if (!joint.objParameters.GetValueBoolean(kind + "_soft")) return std::nullopt;
    return Spring{.frequency = joint.objParameters.GetValueNumber(kind + "_soft_frequency")};
}

bool CanMove(const JointEnds& ends) {
    return ends.body1->IsDynamic() || ends.body2->IsDynamic();
}

// The function that makes a machine of the joint; empty for none.
std::string GetInitFunction(const EdJoint& joint) {
    const std::string name = joint.objParameters.GetValueString("joint_initfunction");
    return name == "InitGameObjJoint_Null" ? "" : name;
}

// In the right order, and not whole turns away from where the second end stands: a plank that was placed at
// 270 degrees swings from -120 to -60 as one at -90 does.
std::shared_ptr<AngleJoint> MakeLimits(const ObjParameters& settings,
                                       const std::shared_ptr<PivotJoint>& pivot) {
    constexpr double fullTurn = 2 * std::numbers::pi;
    const auto [least, most] = std::minmax({Utils::DegToRad(settings.GetValueNumber("rev_lowerangle")),
                                            Utils::DegToRad(settings.GetValueNumber("rev_upperangle"))});
    const double angle = pivot->body2->GetAngle() - pivot->body1->GetAngle();
    const double away = fullTurn * std::round((angle - std::clamp(angle, least, most)) / fullTurn);
    return std::make_shared<AngleJoint>(pivot, least + away, most + away);
}

Constraints MakeRevolute(const EdJoint& joint, JointEnds ends) {
    const ObjParameters& settings = joint.objParameters;
    // A machine turns the second end within the limits, so that has to be the one that can move.
    if (!GetInitFunction(joint).empty() && !ends.body2->IsDynamic()) std::swap(ends.body1, ends.body2);
    const auto pivot =
        std::make_shared<PivotJoint>(ends, ends.body1->WorldToLocal(joint.rev_pos),
                                     ends.body2->WorldToLocal(joint.rev_pos), GetSpring(joint, "rev"));
    Constraints made{pivot};
    if (settings.GetValueBoolean("rev_enablemotor"))
        made.push_back(std::make_shared<MotorJoint>(pivot, settings.GetValueNumber("rev_motorrate"),
                                                    settings.GetValueNumber("rev_motorratio"),
                                                    settings.GetValueNumber("rev_motormax")));
    if (settings.GetValueBoolean("rev_enablelimit")) made.push_back(MakeLimits(settings, pivot));
    return made;
}

Constraints MakeWeld(const EdJoint& joint, const JointEnds& ends) {
    if (!CanMove(ends)) {
        Utils::traceerror("ERRROOORR Weld joints cannot have both bodies non-dynamic");
        Utils::traceerror("Weld joint not being created");
        return {};
    }
    const RigidBody &first = *ends.body1, &second = *ends.body2;
    const Point anchor = second.GetPosition() - first.GetPosition();
    return {std::make_shared<WeldJoint>(ends, first.WorldToLocal(anchor), second.WorldToLocal(anchor),
                                        second.GetAngle() - first.GetAngle(), GetSpring(joint, "weld"))};
}

Constraints MakeDistance(EdJoint& joint, const JointEnds& ends) {
    if (std::isnan(joint.dist_min))
        joint.dist_min = joint.dist_max = Length(joint.dist_pos1 - joint.dist_pos0);
    std::optional<Spring> spring = GetSpring(joint, "dist");
    if (spring) spring->damping = 1;
    return {std::make_shared<DistanceJoint>(ends, ends.body1->WorldToLocal(joint.dist_pos0),
                                            ends.body2->WorldToLocal(joint.dist_pos1), joint.dist_min,
                                            joint.dist_max, spring)};
}

Constraints MakeLine(const EdJoint& joint, const JointEnds& ends) {
    const Point axis = Rotated({0, 1}, Utils::DegToRad(joint.line_angDegrees));
    return {std::make_shared<LineJoint>(ends, ends.body1->WorldToLocal(joint.line_pos0),
                                        ends.body2->WorldToLocal(joint.line_pos1), axis, joint.line_min,
                                        joint.line_max, GetSpring(joint, "dist"))};
}

Constraints MakeConstraints(EdJoint& joint, const JointEnds& ends) {
    switch (joint.type) {
        case EdJoint::Type_Rev:
            return MakeRevolute(joint, ends);
        case EdJoint::Type_Weld:
            return MakeWeld(joint, ends);
        case EdJoint::Type_Distance:
            return MakeDistance(joint, ends);
        case EdJoint::Type_Line:
            return MakeLine(joint, ends);
        default:
            return {};
    }
}

void AddController(const EdJoint& joint, const Constraints& constraints) {
    const std::string functionName = GetInitFunction(joint);
    if (functionName.empty()) return;
    GameObj& controller = GameObjects::AddObj(0, 0, 0);
    controller.id = joint.id;
    if (const auto* init = JointInitFunctions::Find(functionName))
        (*init)(controller, constraints);
    else
        Utils::print("init function doesn't exist: ", functionName);
}

}  // namespace

void PhysicsBase::InitJoints() {
    if (const EdJointList* joints = Levels::GetCurrentLevelJoints())
        for (const auto& joint : *joints) AddJoint_Engine(*joint);
}

Constraints PhysicsBase::AddJoint_Engine(EdJoint& joint) {
    const bool holdsBodies = joint.type != EdJoint::Type_Switch;
    const End first = holdsBodies ? FindEnd(joint.obj0Name, 0) : End{};
    const End second = holdsBodies ? FindEnd(joint.obj1Name, 1) : End{};
    const JointEnds ends{first.body, second.body, !joint.objParameters.GetValueBoolean("collide_joined")};
    if (joint.type == EdJoint::Type_Rev && !CanMove(ends)) {
        Utils::traceerror("REV JOINT ERROR: Both bodies non-dynamic: ", joint.obj0Name, " / ",
                          joint.obj1Name);
        return {};
    }

    const Constraints made = MakeConstraints(joint, ends);
    for (const auto& constraint : made) current_space->Add(constraint);
    for (GameObj* go : {first.byId, first.byLine, second.byId, second.byLine})
        AddConstraintsToGameObj(go, made);
    AddController(joint, made);
    return made;
}

void PhysicsBase::AddConstraintsToGameObj(GameObj* go, const Constraints& constraints) {
    if (go) go->phys_joints.insert(go->phys_joints.end(), constraints.begin(), constraints.end());
}
