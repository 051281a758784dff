// What screens make of the nodes of their pages: buttons, and the panel with score and cash.
#include "AudioPackage/Audio.h"
#include "LicPackage/Lic.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"

namespace {

std::weak_ptr<UIX_Instance> hardwareBackButtonInstance;
std::weak_ptr<UIX_Instance> genericInst;

void ShowChild(const UIX_Instance& node, std::string_view name, bool shown) {
    if (UIX_Instance* child = node.Child(name)) child->visible = shown;
}

void WriteChild(const UIX_Instance& node, std::string_view name, std::string_view text) {
    if (UIX_Instance* child = node.Child(name)) child->SetText(text);
}

void ShowInfo(const UIX_Instance& button, bool shown) {
    for (const char* part : {"popup", "text1", "text2", "text3"}) ShowChild(button, part, shown);
}

void InfoButton_Over(UIX_Instance& button) {
    ShowInfo(button, true);
}

void InfoButton_Out(UIX_Instance& button) {
    ShowInfo(button, false);
}

void ToggleEffects(UIX_Instance& button) {
    Audio::ToggleMuteSFX();
    if (UIX::linkMuteSFXAndMusic) Audio::ToggleMuteMusic();
    ShowChild(button, "toggleIcon", Audio::IsMuteSFX());
}

void ToggleMusic(UIX_Instance& button) {
    Audio::ToggleMuteMusic();
    ShowChild(button, "toggleIcon", Audio::IsMuteMusic());
}

}  // namespace

void UIX::AddAnimatedButton(UIX_Instance* node, UIX_Instance::Callback clicked, std::string_view text,
                            UIX_Instance::Callback hovered, UIX_Instance::Callback left) {
    if (!node) return;
    if (!text.empty()) node->SetText(text);
    node->button_user_clickCallback = std::move(clicked);
    node->button_user_hoverCallback = std::move(hovered);
    node->button_user_outCallback = std::move(left);
    node->button_useTick = false;
    node->mouseEnabled = node->button_canPress = true;
}

void UIX::SetButtonCanPress(UIX_Instance* node, bool canPress) {
    if (node) node->button_canPress = canPress;
}

void UIX::AddTickButton(UIX_Instance* node, UIX_Instance::Callback clicked, bool state, std::string_view text,
                        UIX_Instance::Callback hovered, UIX_Instance::Callback left) {
    if (!node) return;
    AddAnimatedButton(node, std::move(clicked), text, std::move(hovered), std::move(left));
    node->button_useTick = true;
    node->ButtonSetTick(state);
}

void UIX::AddInfoButton(UIX_Instance* node, std::string_view text1, std::string_view text2,
                        std::string_view text3) {
    if (!node) return;
    AddAnimatedButton(node, {}, "", InfoButton_Over, InfoButton_Out);
    ShowInfo(*node, false);
    WriteChild(*node, "text1", text1);
    WriteChild(*node, "text2", text2);
    WriteChild(*node, "text3", text3);
}

void UIX::AddAnimatedSFXMuteButton(UIX_Instance* node, std::string_view text) {
    if (node) ShowChild(*node, "toggleIcon", Audio::IsMuteSFX());
    AddAnimatedButton(node, ToggleEffects, text);
}

void UIX::AddAnimatedMusicMuteButton(UIX_Instance* node, std::string_view text) {
    if (node) ShowChild(*node, "toggleIcon", Audio::IsMuteMusic());
    AddAnimatedButton(node, ToggleMusic, text);
}

void UIX::SetHardwareBackButton(UIX_Instance* node) {
    hardwareBackButtonInstance = node ? node->weak_from_this() : std::weak_ptr<UIX_Instance>();
}

void UIX::PressHardwareBackButton() {
    if (const auto button = hardwareBackButtonInstance.lock()) button->MouseClick();
}

void UIX::AddGeneric(UIX_Instance* node) {
    genericInst = node ? node->weak_from_this() : std::weak_ptr<UIX_Instance>();
    if (!node) return;
    ShowChild(*node, "buttonMuteSFX", false);
    UpdateGeneric();
}

void UIX::UpdateGeneric() {
    const auto panel = genericInst.lock();
    if (!panel) return;
    WriteChild(*panel, "scoreText", "SCORE: " + std::to_string(GameVars::currentScore));
    WriteChild(*panel, "cashText", "CASH: " + std::to_string(GameVars::cash));
    Lic::UIX_SponsorLogoQuorvel(panel->Child("quorvel"), "generic");
}
