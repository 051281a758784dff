// For developers: the shapes of the physics world, solid ones in red and sensors in green.
#include "core/PointMath.h"
#include "core/Utils.h"
#include "objects/Camera.h"
#include "physics/PhysicsBase.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"

namespace {

void RenderShape(const RigidBody& body, const RigidShape& shape) {
    constexpr int dots = 50;
    const uint32_t color = shape.IsSensor() ? 0xFF00FF00 : 0xFFFF0000;
    const auto onScreen = [&body](Point local) {
        return body.LocalToWorld(local) - Point{Game::camera.x, Game::camera.y};
    };
    if (shape.IsCircle()) {
        const Point centre = onScreen(shape.centre);
        Utils::RenderCircle(centre.x, centre.y, shape.radius, color);
    }
    for (size_t i = 0; i < shape.corners.size(); ++i) {
        const Point from = onScreen(shape.corners[i]),
                    to = onScreen(shape.corners[(i + 1) % shape.corners.size()]);
        Utils::RenderDotLine(from.x, from.y, to.x, to.y, dots, color);
    }
}

}  // namespace

void EngineDebug::RenderPhysicsBodies() {
    const PhysicsSpace* space = PhysicsBase::GetPhysicsSpace();
    if (!IsSet(mode_Bodies) || !space) return;
    for (const auto& body : space->GetBodies())
        for (const RigidShape& shape : body->GetShapes()) RenderShape(*body, shape);
}
