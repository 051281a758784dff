// Distance joints that are seen as ropes, and those that a switch winds in and pays out.
#include <algorithm>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "modes2d/mechanisms/JointController.h"
#include "objects/Camera.h"
#include "objects/InitFunctions.h"
#include "platform/physics/Joints.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/gpu.h"
#include "shell/Game.h"

namespace {

using Constraints = JointController::Constraints;

constexpr double windingSpeed = 2;  // units a tick

struct Winch {
    double jointMinDist = 0, jointMaxDist = 200;
};

void RenderJointRenderer(const JointController& controller) {
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName("whiteRect");
    const DisplayObjFrame* cord = sprite ? sprite->GetFrame(0) : nullptr;
    if (!cord) return;
    const Point camera{Game::camera.x, Game::camera.y};
    for (const DistanceJoint* rope : controller.Find<DistanceJoint>()) {
        const Point from = rope->GetWorldAnchor1() - camera, to = rope->GetWorldAnchor2() - camera;
        gpu::RenderLineA(cord->gpuTexture, from.x, from.y, to.x, to.y, cord->u0, cord->v0, cord->u1,
                         cord->v1);
    }
}

void InitJoint_Render(GameObj& go, const Constraints& constraints) {
    const JointController& controller = JointController::CopyJointDataToGO(go, constraints);
    go.renderFunction = [&controller] { RenderJointRenderer(controller); };
    // It stands at the origin, its rope doesn't.
    go.NeverClip();
}

void UpdateGameObjJoint_SwitchedDistance(const GameObj& go, const JointController& controller,
                                         const Winch& winch) {
    const Constraints& constraints = controller.jointController_joints;
    auto* rope = constraints.empty() ? nullptr : dynamic_cast<DistanceJoint*>(constraints.front().get());
    if (!rope) return;
    rope->jointMax = std::clamp(rope->jointMax + go.yvel, winch.jointMinDist, winch.jointMaxDist);
    rope->jointMin = rope->jointMax;
}

void SwitchGameObjJoint_SwitchedDistance(GameObj& go) {
    go.yvel = -go.yvel;
}

void InitWinch(GameObj& go, const Constraints& constraints, double shortestShare) {
    InitJoint_Render(go, constraints);
    const JointController& controller = *go.kind.Find<JointController>();
    Winch winch;
    for (const DistanceJoint* rope : controller.Find<DistanceJoint>()) {
        winch.jointMaxDist = Length(rope->GetWorldAnchor2() - rope->GetWorldAnchor1());
        Utils::print("jointMaxDist ", winch.jointMaxDist);
    }
    winch.jointMinDist = winch.jointMaxDist * shortestShare;
    go.yvel = windingSpeed;
    go.switchFunction = [&go] { SwitchGameObjJoint_SwitchedDistance(go); };
    go.updateFunction = [&go, &controller, winch] {
        UpdateGameObjJoint_SwitchedDistance(go, controller, winch);
    };
}

void InitGameObjJoint_SwitchedDistance(GameObj& go, const Constraints& constraints) {
    InitWinch(go, constraints, 0.25);
}

void InitGameObjJoint_SwitchedDistance1(GameObj& go, const Constraints& constraints) {
    InitWinch(go, constraints, 0.5);
}

}  // namespace

const JointInitFunctions ropeFunctions{
    {"InitJoint_Render", InitJoint_Render},
    {"InitGameObjJoint_SwitchedDistance", InitGameObjJoint_SwitchedDistance},
    {"InitGameObjJoint_SwitchedDistance1", InitGameObjJoint_SwitchedDistance1}};
