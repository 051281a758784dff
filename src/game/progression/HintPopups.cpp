#include "game/progression/HintPopups.h"

#include <algorithm>

#include "UIPackage/UI.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"
#include "shell/Main.h"

namespace {

constexpr const char* hints[] = {
    "Achieve a certain place in the level to unlock the next level",
    "Collect NITRO pickups to fill your nitro bar.",
    "Hold X to use your nitro.",
    "Aim your car in the air when using nitro.",
    "Small wheels are lighter thereby increasing your top speed.",
    "Scraping your car body on the floor slows you down.",
    "Try not to crash. This slows you down a lot!",
    "Perform a spin to get extra nitro.",
    "Higher suspension can help you on rough ground.",
    "Use the RANDOM button in the workshop for some funny cars.",
    "In the Workshop you can save and load your favourite setups",
    "Big chunky wheels operate better on rough ground.",
    "You lose speed rapidly while in the air.",
    "For the Law Abider award, check which color the lights are when you finish a race.",
};

constexpr int showTicks = 5 * int(Defs::fps), leaveTicks = 10;

void Open(HintPopup& popup) {
    popup.active = true;
    popup.clip = Main::clip->AddChild(ClipLibrary::Create("HintPopup"));
    ScreenSize::ScaleClip(*popup.clip);
    UI::AddAnimatedClipButton(popup.clip->Child("inner.buttonNoMore"),
                              [](DisplayEvent&) { HintPopups::buttonNoMorePressed(); });
    popup.clip->Field("inner.hint_text")->SetText(popup.text);
    popup.clip->GotoAndPlay("on");
}

void Close(HintPopup& popup) {
    if (!popup.clip) return;
    UI::RemoveAnimatedClipButton(popup.clip->Child("inner.buttonNoMore"));
    popup.clip->RemoveFromParent();
    popup.clip = nullptr;
}

}  // namespace

void HintPopups::InitOnce() {
    InitForLevel();
    list.clear();
    for (const char* text : hints) list.push_back({.text = text});
    active = true;
}

void HintPopups::InitForLevel() {
    ExitForLevel();  // nobody would ever close a pop-up that has left the queue
    displayQueue.clear();
}

void HintPopups::ExitForLevel() {
    for (HintPopup& popup : displayQueue) Close(popup);
}

void HintPopups::ShowNext() {
    const auto hint = std::ranges::find(list, false, &HintPopup::shown);
    if (!active || hint == list.end()) return;
    hint->shown = true;
    displayQueue.emplace_back(hint->Clone()).timer = showTicks;
}

bool HintPopups::UpdateDisplayQueue() {
    if (displayQueue.empty()) return false;
    HintPopup& popup = displayQueue.front();
    if (!popup.active) {
        Open(popup);
        return true;
    }
    --popup.timer;
    if (popup.timer == 0 && popup.clip) popup.clip->GotoAndPlay("off");
    if (popup.timer < -leaveTicks) {
        Close(popup);
        displayQueue.pop_front();
    }
    return true;
}

void HintPopups::buttonNoMorePressed() {
    active = false;
    for (HintPopup& popup : displayQueue) popup.timer = 1;
}

HintPopups::SharedObject HintPopups::ToSharedObject() {
    SharedObject object{.active = active};
    for (const HintPopup& hint : list) object.shown.push_back(hint.shown);
    return object;
}

void HintPopups::FromSharedObject(const SharedObject& object) {
    if (object.shown.empty()) return;
    active = object.active;
    for (size_t i = 0; i < std::min(list.size(), object.shown.size()); ++i) list[i].shown = object.shown[i];
}
