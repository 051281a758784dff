// What the layout editor does to a node.
#include <algorithm>

#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "core/Utils.h"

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
    const Rectangle box = component ? component->GetBoundingRect() : Rectangle{};
    const Matrix3D matrix = GetWorldPositionMatrix().Then(parentMatrix);
    const Point corners[] = {matrix.Apply(box.x, box.y), matrix.Apply(box.Right(), box.y),
                             matrix.Apply(box.x, box.Bottom()), matrix.Apply(box.Right(), box.Bottom())};
    const auto [left, right] = std::ranges::minmax(corners, {}, &Point::x);
    const auto [top, bottom] = std::ranges::minmax(corners, {}, &Point::y);
    return {left.x, top.y, right.x - left.x, bottom.y - top.y};
}
