/*
 * Gives a node its component, its place among parent and children, its text and its matrix. The
 * name and the text live in the object parameters, so copying those copies both. Matrices are
 * worked out from the parent's downwards and cached until ClearMatrixCache, while hit tests read
 * the separate currentMatrix.
 */
#include "UIPackage/nodes/UIX_Instance.h"

#include <algorithm>

#include "UIPackage/UIX.h"
#include "UIPackage/definitions/UIX_Component.h"
#include "core/Utils.h"
#include "render/TextPackage/TextRenderer.h"

void UIX_Instance::SetComponentFromName() {
    component = UIX::GetComponentByName(componentName);
    // An unknown name leaves the node without a component, and the hit tests then give false. An
    // empty name is not reported.
    if (!component && !componentName.empty())
        Utils::traceerror("the layout has no component ", componentName);
}

UIX_Instance::List& UIX_Instance::GetComponentInstances() const {
    // The component must be set. The list belongs to it, so a change shows in every node that uses
    // the component.
    return component->GetInstances();
}

std::shared_ptr<UIX_Instance> UIX_Instance::Clone() const {
    // Parent, children and cached matrix are not copied; the component is shared. A new field of
    // the class needs its own line here if copies are to keep it.
    auto copy = std::make_shared<UIX_Instance>();
    copy->componentName = componentName;
    copy->component = component;
    copy->objParameters = objParameters;
    copy->StandLike(*this);
    copy->frame = frame;
    copy->alpha = alpha;
    copy->colorMultiply = colorMultiply;
    copy->visible = visible;
    copy->blackout = blackout;
    copy->textparent = textparent;
    copy->transonType = transonType;
    copy->transonFunc = transonFunc;
    copy->transonDelay = transonDelay;
    copy->currentMatrix = currentMatrix;
    copy->editorLayer = editorLayer;
    copy->ownBoundingRectangle = ownBoundingRectangle;
    copy->boundingRectangle = boundingRectangle;
    return copy;
}

void UIX_Instance::StandLike(const UIX_Instance& other) {
    x = other.x;
    y = other.y;
    z = other.z;
    scaleX = other.scaleX;
    scaleY = other.scaleY;
    rot = other.rot;
}

void UIX_Instance::AddChildInst(std::shared_ptr<UIX_Instance> child) {
    child->parentInst = this;
    // The name is taken now, so set it before adding: a later rename doesn't change this key. Of
    // two children with one name, Child finds the later, though both stay in the list.
    childInstanceDict[child->GetInstanceName()] = child.get();
    childInstances.push_back(std::move(child));
}

UIX_Instance* UIX_Instance::Child(std::string_view name) const {
    const auto found = childInstanceDict.find(name);
    return found == childInstanceDict.end() ? nullptr : found->second;
}

UIX_Instance* UIX_Instance::Descendant(std::string_view path) const {
    const size_t dot = path.find('.');
    UIX_Instance* child = Child(path.substr(0, dot));
    // For "panel.ok" this finds "panel" and asks it for "ok". A step that is missing gives null.
    return child && dot != std::string_view::npos ? child->Descendant(path.substr(dot + 1)) : child;
}

void UIX_Instance::SortByZ(List& nodes) {
    // The greatest z comes first, and equal ones keep their order: z of 0, 5, 0 becomes 5, 0, 0
    // with the two zeros as they were.
    std::ranges::stable_sort(nodes, std::ranges::greater(), &UIX_Instance::z);
}

UIX_Instance::List UIX_Instance::GetZSortedInstances() const {
    List sorted = childInstances;
    SortByZ(sorted);
    return sorted;
}

void UIX_Instance::SetInstanceName(std::string_view name) {
    objParameters.SetValueString("uix_instancename", name);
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

double UIX_Instance::GetButtonTextScale() const {
    const UIX_Instance* owner = GetTextParent();
    return owner ? owner->objParameters.GetValueNumber("uix_textscale") : 1;
}

int UIX_Instance::GetTextAlign() const {
    const UIX_Instance* owner = GetTextParent();
    const std::string align = owner ? owner->objParameters.GetValueString("uix_textalign") : "";
    if (align == "left") return TextRenderer::JUSTIFY_LEFT;
    if (align == "right") return TextRenderer::JUSTIFY_RIGHT;
    return TextRenderer::JUSTIFY_CENTRE;
}

const UIX_Instance* UIX_Instance::GetTextParent() const {
    const UIX_Instance* owner = this;
    // Counts steps upwards: 0 is the node itself, 2 its parent's parent. Going past the root gives
    // null, for which the callers have defaults.
    for (int i = 0; i < textparent && owner; ++i) owner = owner->parentInst;
    return owner;
}

void UIX_Instance::SetColorInt(int red, int green, int blue) {
    // Turns 0 to 255 into 0 to 1, so 51 becomes 0.2. Values outside that range are not clamped.
    colorMultiply = {red / 255.0, green / 255.0, blue / 255.0};
}

void UIX_Instance::ClearMatrixCache() {
    matrixIsCached = false;
    // The children's matrices contain this one's, so they are out of date as well.
    for (const auto& child : childInstances) child->ClearMatrixCache();
}

// Turned first and then scaled: a turned node is stretched along its parent's axes.
Matrix3D UIX_Instance::GetWorldPositionMatrix() const {
    Matrix3D matrix;
    matrix.Rotate(Utils::DegToRad(rot));
    matrix.Scale(scaleX, scaleY);
    // Moving comes last, so x and y count in the parent's units, untouched by the node's own scale
    // and turn.
    matrix.Translate(x, y);
    return matrix;
}

const Matrix3D& UIX_Instance::CalcMatrix(const Matrix3D& parentMatrix) {
    // While the cache holds, parentMatrix is ignored. After a change of place, scale or turn, here
    // or in a parent, ClearMatrixCache has to be called first.
    if (!matrixIsCached) cachedMatrix = GetWorldPositionMatrix().Then(parentMatrix);
    matrixIsCached = true;
    return cachedMatrix;
}

bool UIX_Instance::HitTestUsingMatrix(double pointX, double pointY) const {
    // CalcMatrix doesn't store its result in currentMatrix, so that has to be set before a test
    // can match what is on show.
    return component && component->DoHitTest(pointX, pointY, currentMatrix);
}

bool UIX_Instance::HitTestRectUsingMatrix(const Rectangle& area) const {
    return component && component->DoHitTestRect(area, currentMatrix);
}
