#include "modes2d/mechanisms/JointController.h"

#include <algorithm>

#include "objects/InitFunctions.h"
#include "shell/Game.h"

namespace {

void JointObject_JointRemoved(GameObj& go, const JointController& controller, const Constraint& removed) {
    const auto& own = controller.jointController_joints;
    if (std::ranges::count(own, &removed, &std::shared_ptr<Constraint>::get) > 0) go.RemoveObject();
}

void InitGameObjJoint_Null(GameObj& go, const JointController::Constraints&) {
    JointController::CopyJointDataToGO(go, {});
    go.visible = false;
}

}  // namespace

JointController& JointController::CopyJointDataToGO(GameObj& go, const Constraints& constraints) {
    JointController& controller = go.kind.Add(JointController{constraints});
    go.switchName = Game::GetSwitchJointName(go.id);
    go.isJointObj = true;
    go.jointRemovedFunction = [&go, &controller](Constraint& removed) {
        JointObject_JointRemoved(go, controller, removed);
    };
    return controller;
}

const JointInitFunctions nullJointFunctions{{"InitGameObjJoint_Null", InitGameObjJoint_Null}};
const InitFunctions jointRendererFunctions{{"InitJointRenderer", &GameObj::GameObj_InitInvisible}};
