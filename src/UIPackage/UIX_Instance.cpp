/*
 * Links nodes into a tree and works out where each one stands. Parents own their children, which
 * point back with plain pointers; GetTextParent climbs these to find whose text is shown.
 * CalcMatrix builds a node's matrix on its parent's and keeps it until ClearMatrixCache. Hit tests
 * use the stored matrix, so a layout has to come before them.
 */
#include "UIPackage/UIX_Instance.h"

#include <algorithm>

#include "UIPackage/UIX.h"
#include "UIPackage/UIX_Component.h"
#include "core/Utils.h"

UIX_Instance::UIX_Instance() {
    // Child reads this parameter through a pointer that it does not test, so a node must have it
    // from the start.
    objParameters.Add("uix_instancename", "");
    objParameters.Add("uix_text", "");
    objParameters.Add("uix_textscale", "1");
    objParameters.Add("uix_textalign", "centre");
}

void UIX_Instance::SetComponentFromName() {
    component = UIX::GetComponentByName(componentName);
    if (!component && !componentName.empty())
        Utils::traceerror("the layout has no component ", componentName);
}

// The component pointer is copied without a new lookup, so a definition whose component is not yet
// found gives a copy without one. Callbacks, button state and renderFunction start from their
// defaults.
std::shared_ptr<UIX_Instance> UIX_Instance::Clone() const {
    auto copy = std::make_shared<UIX_Instance>();
    copy->componentName = componentName;
    copy->component = component;
    copy->objParameters = objParameters;
    copy->x = x, copy->y = y, copy->z = z;
    copy->scaleX = scaleX, copy->scaleY = scaleY;
    copy->rot = rot;
    copy->frame = frame;
    copy->alpha = alpha;
    copy->colorMultiply = colorMultiply;
    copy->visible = visible;
    copy->blackout = blackout;
    copy->textparent = textparent;
    copy->transonType = transonType, copy->transonFunc = transonFunc;
    copy->transonDelay = transonDelay;
    return copy;
}

void UIX_Instance::AddChildInst(std::shared_ptr<UIX_Instance> child) {
    child->parentInst = this;
    childInstances.push_back(std::move(child));
}

UIX_Instance* UIX_Instance::Child(std::string_view name) const {
    for (auto child = childInstances.rbegin(); child != childInstances.rend(); ++child)
        if ((*child)->objParameters.GetParamInstance("uix_instancename")->value == name) return child->get();
    return nullptr;
}

std::string UIX_Instance::GetInstanceName() const {
    return objParameters.GetValueString("uix_instancename");
}

void UIX_Instance::SetText(std::string_view text) {
    objParameters.SetValueString("uix_text", text);
}

std::string UIX_Instance::GetText() const {
    return objParameters.GetValueString("uix_text");
}

std::string UIX_Instance::GetButtonText() const {
    const UIX_Instance* owner = GetTextParent();
    return owner ? owner->GetText() : "";
}

const UIX_Instance* UIX_Instance::GetTextParent() const {
    const UIX_Instance* owner = this;
    // With 0 the node is its own owner, with 2 its grandparent is. The result is null once the
    // walk passes the root.
    for (int i = 0; i < textparent && owner; ++i) owner = owner->parentInst;
    return owner;
}

void UIX_Instance::SetColorInt(int red, int green, int blue) {
    colorMultiply = {red / 255.0, green / 255.0, blue / 255.0};
}

void UIX_Instance::ClearMatrixCache() {
    matrixIsCached = false;
    // A child's matrix contains its parent's, so those below must be worked out again too.
    for (const auto& child : childInstances) child->ClearMatrixCache();
}

// Turned first and then scaled: a turned node is stretched along its parent's axes.
const Matrix3D& UIX_Instance::CalcMatrix(const Matrix3D& parentMatrix) {
    // The stored matrix is returned whatever parentMatrix is, so a moved parent shows only after
    // ClearMatrixCache.
    if (matrixIsCached) return currentMatrix;
    matrixIsCached = true;
    currentMatrix = {};
    currentMatrix.Rotate(Utils::DegToRad(rot));
    currentMatrix.Scale(scaleX, scaleY);
    currentMatrix.Translate(x, y);
    currentMatrix = currentMatrix.Then(parentMatrix);
    return currentMatrix;
}

bool UIX_Instance::HitTestUsingMatrix(double pointX, double pointY) const {
    return component && component->DoHitTest(pointX, pointY, currentMatrix);
}
