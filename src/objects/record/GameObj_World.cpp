// How an object's bodies and joints enter and leave the physics world, and who follows whom.
#include <utility>

#include "core/Utils.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "objects/PhysObj.h"
#include "physics/PhysicsBase.h"

namespace {

void TellJointObjects(Constraint& removed) {
    GameObjects::ForEachActive([&removed](GameObj& go) {
        if (go.isJointObj && go.jointRemovedFunction) go.jointRemovedFunction(removed);
    });
}

void TakeOut(RigidBody& body) {
    if (PhysicsSpace* space = body.GetSpace()) space->Remove(body);
}

}  // namespace

void GameObj::PhysicsSetStationary() {
    updateFromPhysicsFunction = [this](RigidBody& body) { PhysicsUpdateNull(body); };
}

void GameObj::PhysicsUpdateNull(RigidBody& body) const {
    body.SetPosition({xpos, ypos});
}

void GameObj::PhysicsSetActive() {
    if (!phys_bodies.empty()) PhysicsBase::GetPhysicsSpace()->Add(phys_bodies.front());
}

void GameObj::PhysicsSetInactive() {
    TakeOut(GetBody());
}

void GameObj::WakeUpPhysics() {
    if (!std::exchange(isAwake, true)) PhysicsSetActive();
}

void GameObj::SleepPhysics() {
    if (std::exchange(isAwake, false)) PhysicsSetInactive();
}

void GameObj::InitKeepAwakeFunction() {
    if (!physobj || physobj->wakeFunctionName.empty()) return;
    if (const auto* wake = WakeFunctions::Find(physobj->wakeFunctionName))
        keepAwakeFunction = [this, wake] { (*wake)(*this); };
    else
        Utils::print("wake function doesn't exist: ", physobj->wakeFunctionName);
}

void GameObj::AddJoint_Engine(EdJoint& joint) {
    PhysicsBase::AddJoint_Engine(joint);
}

void GameObj::RemovePhysObjJoints() {
    for (const auto& constraint : std::exchange(phys_joints, {})) {
        PhysicsSpace* space = constraint->GetSpace();
        if (!space) continue;
        space->Remove(*constraint);
        TellJointObjects(*constraint);
    }
}

void GameObj::RemovePhysObj() {
    RemovePhysObjJoints();
    for (const auto& body : std::exchange(phys_bodies, {})) TakeOut(*body);
}

void GameObj::RemoveObjectWithBodies() {
    RemoveObject([this] { RemovePhysObj(); });
}

const WakeFunctions commonWakeFunctions{{"KeepAwake_Constant", &GameObj::KeepAwake_Constant}};
