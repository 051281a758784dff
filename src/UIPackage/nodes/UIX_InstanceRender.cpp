// How a node is drawn.
#include <cmath>

#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "platform/display/Display.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"

void UIX_Instance::RenderSingleUsingMatrix(double dx, double dy) {
    if (!component || render_alpha == 0) return;
    constexpr double blackoutLight = 0.25;
    const double light = blackout ? blackoutLight : 1;
    const ColorTransform tint{render_colorMultiply[0] * light, render_colorMultiply[1] * light,
                              render_colorMultiply[2] * light, render_alpha};
    const bool coloured = tint.redMultiplier != 1 || tint.greenMultiplier != 1 || tint.blueMultiplier != 1;
    gpu::SetCurrentShader(coloured ? "colormul" : render_alpha == 1 ? "normal" : "alphamul");

    Matrix3D matrix = currentMatrix;
    if (dx != 0 || dy != 0) matrix.Translate(dx, dy);
    if (clipDisplayChild) PlaceClip(matrix);
    if (component->ShowsText()) RenderText(matrix, tint);
    if (component->type != UIX_Component::TYPE_NORMAL) return;
    if (renderFunction)
        renderFunction(*this, ToInt(frame), matrix, tint);
    else
        RenderPicture(matrix, tint);
}

void UIX_Instance::RenderPicture(const Matrix3D& matrix, const ColorTransform& tint) const {
    if (component->dobj)
        component->dobj->RenderAtMatrix3D(component->frame - 1 + ToInt(frame), matrix, &tint);
}

void UIX_Instance::RenderText(const Matrix3D& matrix, const ColorTransform& tint) const {
    const bool isField = component->type == UIX_Component::TYPE_INPUTTEXT;
    const Matrix flat = Utils::Matrix3DToMatrix(matrix);
    TextRenderer::RenderAt(0, flat.tx, flat.ty, GetButtonText(), Utils::GetRotFromMatrix(flat),
                           GetButtonTextScale() * std::hypot(flat.c, flat.d),
                           isField ? TextRenderer::JUSTIFY_CENTRE : GetTextAlign(), &tint);
}

void UIX_Instance::AddClipDisplayChild(ClipPtr clip, double offsetX, double offsetY) {
    RemoveClipDisplayChild();
    clipDisplayChild = std::move(clip);
    clipDisplayChildX = offsetX;
    clipDisplayChildY = offsetY;
}

void UIX_Instance::RemoveClipDisplayChild() {
    if (clipDisplayChild) Display::Root()->RemoveChild(clipDisplayChild);
    clipDisplayChild = nullptr;
}

void UIX_Instance::PlaceClip(const Matrix3D& matrix) const {
    DisplayClip& clip = *clipDisplayChild;
    if (clip.Parent() != Display::Root().get()) Display::Root()->AddChild(clipDisplayChild);
    const Point place = matrix.Apply(0, 0);
    clip.x = place.x * ScreenSize::fullScreenScale + ScreenSize::fullScreenScaleXOffset + clipDisplayChildX;
    clip.y = place.y * ScreenSize::fullScreenScale + ScreenSize::fullScreenScaleYOffset + clipDisplayChildY;
}
