#include "UIPackage/UIScreenInstance.h"

#include <utility>

#include "AudioPackage/Audio.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "game/GameVars.h"

void UIScreenInstance::Stop() {
    ExitScreen();
    if (pageInst) UIX::StopPage(*std::exchange(pageInst, nullptr));
}

void UIScreenInstance::StartPage(const std::string& pageName) {
    Audio::PlayMusic("music_menus");
    uix_pageName = pageName;
    pageInst = UIX::StartPage(pageName);
}

void UIScreenInstance::AddButton(std::string_view instance, std::function<void()> clicked) {
    UIX::AddAnimatedButton(Child(instance), [clicked = std::move(clicked)](UIX_Instance&) { clicked(); });
}

void UIScreenInstance::AddScreenButton(std::string_view instance, const std::string& screen,
                                       const std::string& returnName) {
    if (!UI::HasScreen(screen)) return Show(instance, false);
    AddButton(instance, [screen, returnName] { UI::StartTransition(screen, returnName); });
}

void UIScreenInstance::AddShopButton(std::string_view instance, const std::string& returnName) {
    AddScreenButton(instance, "shop", returnName);
    if (UIX_Instance* button = Child(instance)) GameVars::DoShopButton(*pageInst, *button);
}

void UIScreenInstance::Show(std::string_view name, bool visible) const {
    if (UIX_Instance* node = Child(name)) node->visible = visible;
}

void UIScreenInstance::Write(std::string_view name, std::string_view text) const {
    if (UIX_Instance* node = Child(name)) node->SetText(text);
}

void UIScreenInstance::SetFrame(std::string_view name, int frame) const {
    if (UIX_Instance* node = Child(name)) node->frame = frame;
}

void UIScreenInstance::ShowStars(const std::string& name, int bestPlace) const {
    for (int star : {1, 2, 3}) {
        const std::string node = name + ".star" + std::to_string(star);
        Show(node, true);
        SetFrame(node, bestPlace <= 3 - star ? 1 : 0);
    }
}

void UIScreenInstance::HideStars(const std::string& name) const {
    for (const char* star : {".star1", ".star2", ".star3"}) Show(name + star, false);
}

// The first picture already shows where the animations begin.
void UIScreenInstance::StartAnimations() {
    pageInst->InitTimelines();
    pageInst->gameObjects.Update();
}

UIX_Instance* UIScreenInstance::Child(std::string_view name) const {
    return pageInst->Child(name);
}
