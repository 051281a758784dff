#include "UIPackage/UIX.h"

#include <algorithm>

#include "AudioPackage/Audio.h"
#include "core/DataFiles.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "game/GameVars.h"
#include "platform/Xml.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/gpu.h"
#include "shell/MultiTouchHandler.h"

namespace {

std::weak_ptr<UIX_PageInstance> startedPage;
std::shared_ptr<UIX_PageInstance> overlay;
std::weak_ptr<UIX_Instance> hardwareBackButton;
std::weak_ptr<UIX_Instance> genericPanel;

std::shared_ptr<UIX_PageInstance> MakePage(const std::string& name) {
    const auto page = std::make_shared<UIX_PageInstance>();
    if (const UIX_PageDef* definition = UIX::GetPageDefByName(name))
        page->CreateFromPageDef(*definition);
    else
        Utils::traceerror("the layout has no page ", name);
    return page;
}

void ShowMuteIcon(UIX_Instance& button) {
    if (UIX_Instance* icon = button.Child("toggleIcon")) icon->visible = Audio::IsMuteSFX();
}

}  // namespace

void UIX::InitOnce() {
    Load(DataFiles::GetText("UIXLayout.xml"));
}

// Components may stand behind those that use them: they are found when all are read.
void UIX::Load(std::string_view layout) {
    const XmlDocument document(layout);
    if (!document.Problem().empty()) Utils::traceerror("UIXLayout.xml: ", document.Problem());
    const XmlElement root = document.Root();
    const XmlElement globals = root.FirstChild("globals");
    transitionDelayMultiplier = XmlHelper::GetAttrNumber(globals.Attribute("transitionDelayMultiplier"), 1);

    components.clear();
    for (const XmlElement& element : root.Children("component"))
        components.emplace_back(std::make_unique<UIX_Component>())->FromXML(element);
    pageDefs.clear();
    for (const XmlElement& element : root.Children("page"))
        pageDefs.emplace_back(std::make_unique<UIX_PageDef>())->FromXML(element);

    for (const auto& component : components)
        for (const auto& instance : component->instances) instance->SetComponentFromName();
    for (const auto& page : pageDefs)
        for (const auto& instance : page->instances) instance->SetComponentFromName();
}

std::string UIX::SaveXML() {
    std::string text = "<data>\n\n<globals" +
                       XmlHelper::Attr("transitionDelayMultiplier", transitionDelayMultiplier) + " />\n\n";
    for (const auto& page : pageDefs) text += page->ToXML();
    text += "\n";
    for (const auto& component : components) text += component->ToXML();
    return text + "</data>\n";
}

void UIX::CreateDisplayObjs() {
    for (const auto& component : components)
        if (!component->clipName.empty())
            component->dobj = GraphicObjects::GetDisplayObjByName(component->clipName);
}

// Of several with one name, the last.
UIX_Component* UIX::GetComponentByName(std::string_view name) {
    const auto found = std::find_if(components.rbegin(), components.rend(),
                                    [&](const auto& component) { return component->name == name; });
    return found == components.rend() ? nullptr : found->get();
}

const UIX_PageDef* UIX::GetPageDefByName(std::string_view name) {
    const auto found = std::ranges::find_if(pageDefs, [&](const auto& page) { return page->name == name; });
    return found == pageDefs.end() ? nullptr : found->get();
}

std::shared_ptr<UIX_PageInstance> UIX::StartPage(const std::string& pageName) {
    MultiTouchHandler::Init();
    gpu::SetVisible(true);
    const auto page = MakePage(pageName);
    page->Start();
    page->InitAutoTypes();
    startedPage = page;
    return page;
}

void UIX::StopPage(UIX_PageInstance& page) {
    page.Stop();
}

std::shared_ptr<UIX_PageInstance> UIX::StartPage_Overlay(const std::string& pageName) {
    StopPage_Overlay();
    overlay = MakePage(pageName);
    overlay->StartMouseHandlers();
    overlay->InitAutoTypes();
    return overlay;
}

void UIX::StopPage_Overlay() {
    if (overlay) overlay->StopMouseHandlers();
    overlay = nullptr;
}

std::shared_ptr<UIX_PageInstance> UIX::GetPageOnShow() {
    const auto page = startedPage.lock();
    return page && page->IsRunning() ? page : overlay;
}

void UIX::AddAnimatedButton(UIX_Instance* node, UIX_Instance::Callback clicked, std::string_view text) {
    if (!node) return;
    if (!text.empty()) node->SetText(text);
    node->button_user_clickCallback = std::move(clicked);
    node->button_useTick = false;
    node->mouseEnabled = node->button_canPress = true;
}

void UIX::SetButtonCanPress(UIX_Instance* node, bool canPress) {
    if (node) node->button_canPress = canPress;
}

void UIX::AddTickButton(UIX_Instance* node, UIX_Instance::Callback clicked, bool state) {
    if (!node) return;
    AddAnimatedButton(node, std::move(clicked));
    node->button_useTick = true;
    node->button_tickState = state;
    if (UIX_Instance* tick = node->Child("tick")) tick->visible = state;
}

void UIX::AddAnimatedSFXMuteButton(UIX_Instance* node) {
    if (!node) return;
    ShowMuteIcon(*node);
    AddAnimatedButton(node, [](UIX_Instance& button) {
        Audio::ToggleMuteSFX();
        Audio::ToggleMuteMusic();
        ShowMuteIcon(button);
    });
}

void UIX::SetHardwareBackButton(UIX_Instance* node) {
    hardwareBackButton = node ? node->weak_from_this() : std::weak_ptr<UIX_Instance>();
}

void UIX::PressHardwareBackButton() {
    if (const auto button = hardwareBackButton.lock()) button->MouseClick();
}

void UIX::AddGeneric(UIX_Instance* node) {
    genericPanel = node ? node->weak_from_this() : std::weak_ptr<UIX_Instance>();
    if (!node) return;
    for (const char* name : {"buttonMuteSFX", "quorvel"})
        if (UIX_Instance* child = node->Child(name)) child->visible = false;
    UpdateGeneric();
}

void UIX::UpdateGeneric() {
    const auto panel = genericPanel.lock();
    if (!panel) return;
    if (UIX_Instance* score = panel->Child("scoreText"))
        score->SetText("SCORE: " + std::to_string(GameVars::currentScore));
    if (UIX_Instance* cash = panel->Child("cashText"))
        cash->SetText("CASH: " + std::to_string(GameVars::cash));
}
