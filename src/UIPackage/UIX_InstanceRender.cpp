// How a node is drawn, and how it gives way when it is pressed.
#include <cmath>

#include "UIPackage/UIX_Component.h"
#include "UIPackage/UIX_Instance.h"
#include "core/Utils.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"

namespace {

constexpr double blackoutLight = 0.25;

// The depth rises from 0 at update 0 to 1 at update 3 and is back at 0 at update 10: a scale of 1
// shrinks to 0.9 at most.
constexpr int pressLength = 10, pressDeepest = 3;  // in updates
constexpr double pressDepth = 0.1;

// Any other word, also an empty one, centres the text.
int Justification(std::string_view align) {
    if (align == "left") return TextRenderer::JUSTIFY_LEFT;
    if (align == "right") return TextRenderer::JUSTIFY_RIGHT;
    return TextRenderer::JUSTIFY_CENTRE;
}

}  // namespace

void UIX_Instance::RenderSingleUsingMatrix() {
    if (!component || render_alpha == 0) return;
    const double light = blackout ? blackoutLight : 1;
    const ColorTransform tint{render_colorMultiply[0] * light, render_colorMultiply[1] * light,
                              render_colorMultiply[2] * light, render_alpha};
    // Colour decides first: a tinted or blacked out node takes colormul even when it is half
    // transparent. Only untinted nodes come to the choice by alpha.
    const bool coloured = tint.redMultiplier != 1 || tint.greenMultiplier != 1 || tint.blueMultiplier != 1;
    gpu::SetCurrentShader(coloured ? "colormul" : render_alpha == 1 ? "normal" : "alphamul");

    if (component->type == UIX_Component::TYPE_TEXT || component->type == UIX_Component::TYPE_INPUTTEXT)
        RenderText(tint);
    if (component->type != UIX_Component::TYPE_NORMAL) return;
    // The function gets the node's frame alone, while the sprite's also counts from the
    // component's: component frame 5 and node frame 2 draw frame 6.
    if (renderFunction)
        renderFunction(*this, ToInt(frame), currentMatrix, tint);
    else if (component->dobj)
        component->dobj->RenderAtMatrix3D(component->frame - 1 + ToInt(frame), currentMatrix, &tint);
}

void UIX_Instance::RenderText(const ColorTransform& tint) const {
    const UIX_Instance* owner = GetTextParent();
    if (!owner) return;
    const bool input = component->type == UIX_Component::TYPE_INPUTTEXT;
    const int justification = input ? TextRenderer::JUSTIFY_CENTRE
                                    : Justification(owner->objParameters.GetValueString("uix_textalign"));
    const Matrix matrix = Utils::Matrix3DToMatrix(currentMatrix);
    // The length of (c, d) is the scale without the turn: a node evenly scaled by 2, with a text
    // scale of 1.5, gives 3.
    const double scale =
        owner->objParameters.GetValueNumber("uix_textscale") * std::hypot(matrix.c, matrix.d);
    TextRenderer::RenderAt(0, matrix.tx, matrix.ty, owner->GetText(), Utils::GetRotFromMatrix(matrix), scale,
                           justification, &tint);
}

// A tick changes at once, though the button's call waits for the end of the press. Another click
// during a press starts the count again.
void UIX_Instance::MouseClick() {
    if (button_useTick) {
        button_tickState = !button_tickState;
        if (UIX_Instance* tick = Child("tick")) tick->visible = button_tickState;
    }
    button_isClicking = true;
    button_clickTimer = 0;
}

void UIX_Instance::UpdateButton() {
    if (!button_isClicking) return;
    // The shrunk scale serves one drawing, after which UpdateButtonPostRender puts the saved one
    // back. The two must alternate: a second call here would save the shrunk scale as the one at
    // rest.
    restScaleX = scaleX, restScaleY = scaleY;
    const double time = button_clickTimer;
    const double depth =
        time <= pressDeepest ? time / pressDeepest : (pressLength - time) / (pressLength - pressDeepest);
    scaleX *= 1 - pressDepth * depth;
    scaleY *= 1 - pressDepth * depth;
    ClearMatrixCache();
}

bool UIX_Instance::UpdateButtonPostRender() {
    if (!button_isClicking) return false;
    scaleX = restScaleX, scaleY = restScaleY;
    ClearMatrixCache();
    if (++button_clickTimer <= pressLength) return false;
    button_isClicking = false;
    return true;
}
