#include "UIPackage/pages/UIX_PageInstance.h"

#include <algorithm>
#include <utility>

#include "AudioPackage/Audio.h"
#include "MobileSpecificPackage/MobileSpecific.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Ease.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "platform/Stage.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "render/gpu.h"
#include "shell/EngineDebug.h"

namespace {

constexpr double transitionVel =
    0.1;  // an update; the sum of ten is a little below 1, so a fade takes eleven

void RenderBelow(const UIX_Instance& parent) {
    for (const auto& child : parent.childInstances) {
        if (!child->visible) continue;
        child->RenderSingleUsingMatrix();
        RenderBelow(*child);
    }
}

// Side by side, so that the first picture has less to wait for.
void UnpackTexturesBelow(const UIX_Instance& parent) {
    for (const auto& child : parent.childInstances) {
        if (!child->visible) continue;
        if (const UIX_Component* shown = child->component; shown && shown->dobj)
            gpu::StartAsyncTextureUpload(shown->dobj->GetTexture(shown->frame - 1 + ToInt(child->frame)));
        UnpackTexturesBelow(*child);
    }
}

void StartPreset(UIX_GameObj& driver, const std::string& preset, std::string_view edge, double delay) {
    if (!driver.InitByName(preset, edge, delay)) Utils::traceerror("there is no entry animation ", preset);
}

}  // namespace

// The listener keeps the page alive: a button may end the page that is just updating.
void UIX_PageInstance::Start() {
    preUpdateFunction = {};
    gameObjects.Start();
    if (const UIX_PageDef* definition = UIX::GetPageDefByName(pageName))
        dPadControls = definition->dPadControls;
    dPadCurrent = dPadControls.empty() ? "" : dPadControls.front().from;
    frameListener = Stage::frame.Add([self = shared_from_this()] { self->Update(); });
    StartMouseHandlers();
    MobileSpecific::SetBackCB(UIX::PressHardwareBackButton);
}

void UIX_PageInstance::Stop() {
    Stage::frame.Remove(frameListener);
    StopMouseHandlers();
}

void UIX_PageInstance::Update() {
    if (const auto preUpdate = preUpdateFunction) preUpdate();  // it may take itself out
    gameObjects.Update();
    if (isInputtingText) inputText->Update();
    const bool hasFadedOut = UpdateFade();
    UpdateDragMomentum();
    Render();
    PressButtons();
    if (hasFadedOut && IsRunning()) UI::StartTransitionIn();
}

void UIX_PageInstance::Render() {
    EngineDebug::StartTimer("renderui");
    if (!std::exchange(hasBeenDrawn, true)) UnpackTexturesBelow(*pageInstance);
    gpu::StartRender();
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    gpu::SetCurrentShader("alphamul");
    RenderNodes();
    gpu::EndRender();
    EngineDebug::EndTimer("renderui");
}

void UIX_PageInstance::RenderWithoutReset() {
    const auto self = shared_from_this();  // a button may end the page
    RenderNodes();
    PressButtons();
}

void UIX_PageInstance::RenderNodes() {
    std::optional<SpritesOnCanvas> redirection;
    if (renderBD) redirection.emplace(*renderBD);
    LayOut();
    RenderBelow(*pageInstance);
}

// Gives every node its place on the screen, and what it has of its ancestors' colour.
void UIX_PageInstance::LayOut() {
    ForEachNode([&](UIX_Instance& node) {
        node.UpdateButton();
        node.currentMatrix = node.CalcMatrix(node.parentInst->currentMatrix);
        node.render_alpha = node.alpha * node.parentInst->render_alpha;
        for (size_t i = 0; i < 3; ++i)
            node.render_colorMultiply[i] = node.colorMultiply[i] * node.parentInst->render_colorMultiply[i];
    });
}

// The calls come last, because they may change the page.
void UIX_PageInstance::PressButtons() {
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
        if (node->transonType == UIX_GameObj::EDGE_NONE) continue;
        UIX_GameObj& driver = gameObjects.AddInstance(node.get());
        const double delay = node->transonDelay * UIX::transitionDelayMultiplier;
        if (!node->transonFunc.empty()) StartPreset(driver, node->transonFunc, node->transonType, delay);
    }
}

void UIX_PageInstance::InitTimelinesOld() {
    const UIX_PageDef* definition = UIX::GetPageDefByName(pageName);
    if (!definition) return;
    for (const UIX_TimeLine& timeLine : definition->timeLines) {
        UIX_GameObj& driver = gameObjects.AddInstance(Child(timeLine.instanceName));
        for (const auto& [seconds, preset, edge] : timeLine.positions)
            StartPreset(driver, preset, edge, seconds);
    }
}

void UIX_PageInstance::StartInput(UIX_Instance& field) {
    field.SetText("");
    inputText.emplace(*this, field);
    isInputtingText = true;
}

void UIX_PageInstance::SetDpadControls(const std::string& from, const std::string& up,
                                       const std::string& right, const std::string& down,
                                       const std::string& left) {
    RemoveDpadControl(GetDPadControl(from));
    dPadControls.push_back({from, up, right, down, left});
}

void UIX_PageInstance::SetDpadHoverCallback(std::string_view from, UIX_Instance::Callback hovered) {
    if (UIX_DpadControl* link = GetDPadControl(from))
        link->hoverCallback = std::move(hovered);
    else
        Utils::traceerror("ERROR: SetDpadHoverCallback, control doesn't exist: ", from);
}

void UIX_PageInstance::StartTransitionOut() {
    StartFade(Fade::out);
}

void UIX_PageInstance::StartTransitionIn() {
    StartFade(Fade::in);
}

void UIX_PageInstance::StartFade(Fade direction) {
    const bool in = direction == Fade::in;
    transitionFlag = true;
    transitionDir = direction;
    transitionTimer = 0;
    for (const auto& node : pageInstance->childInstances) {
        node->transition_startalpha = in ? 0 : node->alpha;
        node->transition_endalpha = in ? node->alpha : 0;
    }
}

// True when the page has just faded out.
bool UIX_PageInstance::UpdateFade() {
    if (!transitionFlag) return false;
    transitionTimer = std::min(transitionTimer + transitionVel, 1.0);
    transitionFlag = transitionTimer < 1;
    const double share = Ease::Power_InOut(transitionTimer);
    for (const auto& node : pageInstance->childInstances)
        node->alpha = Utils::ScaleBetween(node->transition_startalpha, node->transition_endalpha, share);
    return !transitionFlag && transitionDir == Fade::out;
}
