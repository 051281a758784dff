#include "UIPackage/UIScreenInstance.h"

#include <utility>

#include "AudioPackage/Audio.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"

void UIScreenInstance::Stop() {
    ExitScreen();
    if (pageInst) UIX::StopPage(*std::exchange(pageInst, nullptr));
}

void UIScreenInstance::Restart() {
    UI::StartTransition(UI::currentScreenName);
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
    if (!UI::HasScreen(screen)) return Hide(instance);
    AddButton(instance, [screen, returnName] { UI::StartTransition(screen, returnName); });
}

void UIScreenInstance::Hide(std::string_view instance) {
    if (UIX_Instance* node = Child(instance)) node->visible = false;
}

// The first picture already shows where the animations begin.
void UIScreenInstance::StartAnimations() {
    pageInst->InitTimelines();
    pageInst->gameObjects.Update();
}

UIX_Instance* UIScreenInstance::Child(std::string_view name) const {
    return pageInst->Child(name);
}
