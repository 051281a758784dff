/*
 * Builds a tree of copied nodes below a root and runs it once a frame. An update moves the nodes,
 * lays them out from the root down and draws them, and only then makes the calls of finished
 * presses, which may stop the page. Fades and entry animations work on the nodes directly on the
 * page; what lies below follows, because LayOut hands matrix, alpha and colour down.
 */
#include "UIPackage/UIX_PageInstance.h"

#include <algorithm>

#include "AudioPackage/Audio.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Ease.h"
#include "core/Utils.h"
#include "platform/Stage.h"
#include "render/gpu.h"

namespace {

constexpr double fadeStep = 0.1;  // an update; the sum of ten is a little below 1, so a fade takes eleven

// Compares component pointers all the way up. The node's own must not be null, since the root has
// no component either and would match.
bool StandsInItself(const UIX_Instance& node) {
    for (const UIX_Instance* above = node.parentInst; above; above = above->parentInst)
        if (above->component == node.component) return true;
    return false;
}

// Copies what the node's component consists of, and so on down to the last picture.
void AddComponentInstances(UIX_Instance& node) {
    // The node must already hang in the tree, or its ancestors could not be counted. For a node
    // directly on the page a textparent of 1 still finds the root, and 2 leads off.
    if (!node.GetTextParent()) Utils::traceerror("textparent leads off the page: ", node.GetInstanceName());
    if (!node.component) return;
    // Without this test a component that contains itself would be copied without end.
    if (StandsInItself(node)) {
        Utils::traceerror("a component lies in itself: ", node.componentName);
        return;
    }
    for (const auto& definition : node.component->instances) {
        node.AddChildInst(definition->Clone());
        AddComponentInstances(*node.childInstances.back());
    }
}

void RenderBelow(const UIX_Instance& parent) {
    for (const auto& child : parent.childInstances) {
        if (!child->visible) continue;
        child->RenderSingleUsingMatrix();
        RenderBelow(*child);
    }
}

}  // namespace

void UIX_PageInstance::CreateFromPageDef(const UIX_PageDef& page) {
    pageName = page.name;
    // Sorts a copy of the list, so the definition keeps its own order. The highest z comes first
    // and is drawn furthest back, and equal ones keep their order: 1, 5, 1 becomes 5, 1, 1.
    auto definitions = page.instances;
    std::ranges::stable_sort(definitions, std::ranges::greater(), &UIX_Instance::z);
    for (const auto& definition : definitions) {
        pageInstance->AddChildInst(definition->Clone());
        AddComponentInstances(*pageInstance->childInstances.back());
    }
}

UIX_Instance* UIX_PageInstance::Child(std::string_view name) const {
    const auto parts = Utils::Split(name, '.');
    if (parts.size() > 2) return nullptr;
    UIX_Instance* node = pageInstance->Child(parts[0]);
    return node && parts.size() == 2 ? node->Child(parts[1]) : node;
}

UIX_Instance& UIX_PageInstance::AddDynamicInstance(const std::string& componentName,
                                                   const std::string& instanceName) {
    const auto node = std::make_shared<UIX_Instance>();
    node->componentName = componentName;
    node->SetComponentFromName();
    node->objParameters.SetValueString("uix_instancename", instanceName);
    // The node goes to the end of the list and is drawn last, whatever its z.
    pageInstance->AddChildInst(node);
    AddComponentInstances(*node);
    return *node;
}

// The listener keeps the page alive: a button may end the page that is just updating.
void UIX_PageInstance::Start() {
    gameObjects.Start();
    frameListener = Stage::frame.Add([self = shared_from_this()] { self->Update(); });
    StartMouseHandlers();
}

void UIX_PageInstance::Stop() {
    Stage::frame.Remove(frameListener);
    StopMouseHandlers();
}

void UIX_PageInstance::Update() {
    if (preUpdateFunction) preUpdateFunction();
    gameObjects.Update();
    // The result is kept until the end, so that the fully faded picture is still drawn. By then a
    // button's call may have stopped the page, and IsRunning has to be asked.
    const bool hasFadedOut = UpdateFade();
    UpdateDragMomentum();
    Render();
    PressButtons();
    if (hasFadedOut && IsRunning()) UI::StartTransitionIn();
}

void UIX_PageInstance::Render() {
    gpu::StartRender();
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    LayOut();
    RenderBelow(*pageInstance);
    gpu::EndRender();
}

void UIX_PageInstance::RenderWithoutReset() {
    const auto self = shared_from_this();  // a button may end the page
    LayOut();
    RenderBelow(*pageInstance);
    PressButtons();
}

// Gives every node its place on the screen, and what it has of its ancestors' colour.
void UIX_PageInstance::LayOut() {
    ForEachNode([&](UIX_Instance& node) {
        // Must come before CalcMatrix, because a press changes the scale and clears the stored
        // matrix. Parents are visited first, so their values are ready: alpha 0.5 below a parent
        // with 0.5 gives 0.25. The root itself is not visited and keeps its defaults.
        node.UpdateButton();
        node.CalcMatrix(node.parentInst->currentMatrix);
        node.render_alpha = node.alpha * node.parentInst->render_alpha;
        for (size_t i = 0; i < 3; ++i)
            node.render_colorMultiply[i] = node.colorMultiply[i] * node.parentInst->render_colorMultiply[i];
    });
}

// The calls come last, because they may change the page.
void UIX_PageInstance::PressButtons() {
    // Shared pointers keep these nodes alive even if a call takes them off the page. All nodes are
    // asked before the first call, so each pressed one has its scale at rest again.
    std::vector<std::shared_ptr<UIX_Instance>> pressed;
    ForEachNode([&](UIX_Instance& node) {
        if (node.UpdateButtonPostRender()) pressed.push_back(node.shared_from_this());
    });
    for (const auto& node : pressed) {
        if (!IsRunning()) return;  // the call before has ended the page
        constexpr double clickPan = 0.2;
        Audio::OneShot("sfx_click", clickPan);
        if (node->button_user_clickCallback) node->button_user_clickCallback(*node);
    }
}

void UIX_PageInstance::InitTimelines() {
    for (const auto& node : pageInstance->childInstances) {
        if (node->transonType == "none" || node->transonFunc.empty()) continue;
        const double delay = node->transonDelay * UIX::transitionDelayMultiplier;
        if (!gameObjects.AddInstance(node.get()).InitByName(node->transonFunc, delay))
            Utils::traceerror("there is no entry animation ", node->transonFunc);
    }
}

void UIX_PageInstance::StartTransitionOut() {
    StartFade(false);
}

void UIX_PageInstance::StartTransitionIn() {
    StartFade(true);
}

void UIX_PageInstance::StartFade(bool in) {
    isFading = true;
    fadesOut = !in;
    transitionTimer = 0;
    // A fade in takes the present alpha as its goal, so nodes must have their full value now: one
    // with 0.8 goes from 0 to 0.8.
    for (const auto& node : pageInstance->childInstances) {
        node->transition_startalpha = in ? 0 : node->alpha;
        node->transition_endalpha = in ? node->alpha : 0;
    }
}

// True when the page has just faded out.
bool UIX_PageInstance::UpdateFade() {
    if (!isFading) return false;
    transitionTimer = std::min(transitionTimer + fadeStep, 1.0);
    // Cleared before the last alpha is written, so the final step still takes place and true is
    // returned for one update only.
    isFading = transitionTimer < 1;
    const double share = Ease::Power_InOut(transitionTimer);
    for (const auto& node : pageInstance->childInstances)
        node->alpha = Utils::ScaleBetween(node->transition_startalpha, node->transition_endalpha, share);
    return !isFading && fadesOut;
}
