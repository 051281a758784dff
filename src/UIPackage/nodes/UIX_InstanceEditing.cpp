// What the layout editor does to a node.
#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "core/Utils.h"
#include "platform/display/Boxes.h"

void UIX_Instance::MoveBy(double dx, double dy, double dz) {
    x += dx;
    y += dy;
    z += dz;
}

void UIX_Instance::RotateBy(double pivotX, double pivotY, double radians) {
    rot += Utils::RadToDeg(radians);
    Point arm{x - pivotX, y - pivotY};
    Utils::RotatePoint(arm, radians);
    x = pivotX + arm.x;
    y = pivotY + arm.y;
}

void UIX_Instance::ScaleBy(double dx, double dy) {
    constexpr double hundredth = 0.01;
    scaleX += dx * hundredth;
    scaleY += dy * hundredth;
}

Rectangle UIX_Instance::GetBoundsRect(const Matrix3D& parentMatrix) const {
    if (!component) return {};
    const Matrix3D matrix = GetWorldPositionMatrix().Then(parentMatrix);
    return Boxes::Through(component->GetBoundingRect(), Utils::Matrix3DToMatrix(matrix));
}
