// What the layout editor does to a node.
#include <algorithm>

#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "platform/Canvas.h"
#include "platform/display/Boxes.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TexturePackage/SpritesOnCanvas.h"

namespace {

void Outline(Canvas& target, const Rectangle& box, uint32_t colour) {
    target.Rect(box.x, box.y, box.width, box.height);
    target.SetColour(colour);
    target.Stroke(1);
}

}  // namespace

void UIX_Instance::MoveBy(double dx, double dy, double dz) {
    x += dx;
    y += dy;
    z += dz;
}

// A node is turned before it is mirrored, and so the other way than one sees it.
void UIX_Instance::RotateBy(double pivotX, double pivotY, double radians) {
    if (radians == 0) return;
    rot += Utils::RadToDeg(scaleX * scaleY < 0 ? -radians : radians);
    Point arm{x - pivotX, y - pivotY};
    Utils::RotatePoint(arm, radians);
    x = pivotX + arm.x;
    y = pivotY + arm.y;
}

void UIX_Instance::ScaleBy(double dx, double dy) {
    constexpr double hundredth = 0.01;
    scaleX = AddStep(scaleX, dx * hundredth);
    scaleY = AddStep(scaleY, dy * hundredth);
}

Rectangle UIX_Instance::GetBoundsRect(const Matrix3D& parentMatrix) const {
    if (!component) return {};
    const Matrix3D matrix = GetWorldPositionMatrix().Then(parentMatrix);
    return Boxes::Through(component->GetBoundingRect(), Utils::Matrix3DToMatrix(matrix));
}

void UIX_Instance::RenderAtEditorMatrix(const Matrix3D& parentMatrix, Canvas& target) const {
    if (!component || component->Contains(*component)) return;
    const SpritesOnCanvas redirection(target);
    const Matrix3D matrix = GetWorldPositionMatrix().Then(parentMatrix);
    if (component->ShowsText()) {
        constexpr double sampleScale = 0.4;  // it fills the room that the editor allows for a text
        const Point place = matrix.Apply(0, 0);
        TextRenderer::RenderAt(0, place.x, place.y, "string test", 0, sampleScale);
    }
    if (component->type == UIX_Component::TYPE_NORMAL) RenderPicture(matrix, {});
    for (const auto& part : component->instances) part->RenderAtEditorMatrix(matrix, target);
}

// Fitted by what is to be seen: pictures have any size, and most lie around their origin.
void UIX_Instance::RenderInRectangle(Canvas& target, const Rectangle& box) const {
    Canvas drawing;
    RenderAtEditor(drawing);
    const Rectangle ink = drawing.Bounds();
    if (!Boxes::IsEmpty(ink)) {
        const double scale = std::min(box.width / ink.width, box.height / ink.height);
        target.Save();
        target.Translate(box.x, box.y);
        target.Scale(scale, scale);
        target.Translate(-ink.x, -ink.y);
        target.Append(drawing);
        target.Restore();
    }
    Outline(target, box, 0xff0000);
}

void UIX_Instance::RenderBoundingRect(Canvas& target) const {
    Outline(target, boundingRectangle, 0xffffff);
}
