/*
 * Takes the game from one screen to the next. A request is stored by Remember, and CarryOut picks
 * the way: unless the request is immediate, a current screen with a page fades out and its page
 * then calls StartTransitionIn; otherwise a wipe is played or the screens are swapped at once. The
 * stored name is read when the next screen is made, so a later request during a fade replaces the
 * earlier one. The next screen of a wipe waits in nextScreen, which an overlay uses as well.
 */
#include "UIPackage/UI.h"

#include <algorithm>
#include <utility>

#include "AudioPackage/Audio.h"
#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "platform/Image.h"
#include "platform/Stage.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/Display.h"
#include "render/TexturePackage/TexturePages.h"
#include "shell/Main.h"

namespace {

// The latest request.
std::optional<std::string> toScreenName;
UI::Completion completion;

// The one that comes when the wipe is over, or the overlay.
std::unique_ptr<UIScreenInstance> nextScreen;
// The screen that was left last. It may be the one whose button asked for the change, so it outlives the
// call.
std::unique_ptr<UIScreenInstance> leftScreen;

// Doesn't keep the clip alive. When the clip is gone, the wait counts as over and another can
// begin.
WeakClip waitingClip;

const UIScreen& FindScreen(std::string_view name) {
    const auto found = std::ranges::find(UI::screenTemplates, name, &UIScreen::name);
    if (found != UI::screenTemplates.end()) return *found;
    Utils::traceerror("there is no screen ", name);
    // screenTemplates has to hold "title", or this would call itself without end.
    return FindScreen("title");
}

// The names may be views of those that are replaced here.
void Remember(std::optional<std::string> name, std::string returnName, UI::Completion gone = {}) {
    toScreenName = std::move(name);
    UI::returnScreenName = std::move(returnName);
    completion = std::move(gone);
}

// The screen draws itself into the picture, if there is one, before it is taken apart.
void LeaveCurrent(Image* lastPicture = nullptr) {
    if (!UI::currentScreen) return;
    UI::StopCurrent();
    if (lastPicture) UI::currentScreen->RenderForTransition(*lastPicture);
    UI::StopAllClips(*std::exchange(UI::currentScreen->titleClip, nullptr));
    leftScreen = std::move(UI::currentScreen);
    TexturePages::DropUnpacked();
}

std::unique_ptr<UIScreenInstance> MakeWantedScreen() {
    return toScreenName ? UI::TransitionMakeInstance(*toScreenName) : nullptr;
}

void Enter(std::unique_ptr<UIScreenInstance> screen) {
    if (!screen) {
        // The completion is taken out before it is called, so it runs once and may itself make a
        // new request.
        if (completion) std::exchange(completion, {})();
        return;
    }
    UI::currentScreen = std::move(screen);
    Main::clip->AddChild(UI::currentScreen->titleClip);
    UI::currentScreen->OnComplete();
}

void Swap() {
    LeaveCurrent();
    Enter(MakeWantedScreen());
}

void UpdateWipe(DisplayEvent& event) {
    DisplayClip& wipe = *event.currentTarget;
    if (wipe.CurrentFrame() != wipe.TotalFrames()) return;
    event.StopImmediatePropagation();
    wipe.RemoveFromParent();
    // The flag must fall before Enter: OnComplete may ask for another screen, and BreakOffWipe
    // would then look for a wipe that is already off the stage.
    UI::isInTransition = false;
    Enter(std::move(nextScreen));
}

void StartWipe() {
    constexpr uint32_t black = 0xff000000;
    Audio::OneShot("sfx_transition");
    UI::isInTransition = true;
    const auto before = std::make_shared<Image>(Defs::displayarea_w, Defs::displayarea_h, black);
    const auto after = std::make_shared<Image>(Defs::displayarea_w, Defs::displayarea_h, black);
    LeaveCurrent(before.get());
    // The next screen is made and started now so that its picture can be taken, but it enters the
    // stage only when the wipe is over. With no next screen the second picture stays black.
    nextScreen = MakeWantedScreen();
    if (nextScreen) Display::Draw(*nextScreen->titleClip, *after);

    const ClipPtr wipe = Main::clip->AddChild(ClipLibrary::Create("ScreenTransition"));
    ScreenSize::ScaleClip(*wipe);
    wipe->Child("screenA")->graphics.DrawImage(before);
    wipe->Child("screenB")->graphics.DrawImage(after);
    wipe->On(EventType::EnterFrame, UpdateWipe);
    wipe->GotoAndPlay(1);
}

// A request during the wipe takes the place of the one that began it.
void BreakOffWipe() {
    if (!std::exchange(UI::isInTransition, false)) return;
    Main::clip->RemoveChild(Main::clip->Child("ScreenTransition"));
    // The waiting screen has already been started, so it becomes the current one without Enter, to
    // be stopped and left by the usual steps.
    UI::currentScreen = std::move(nextScreen);
}

void CarryOut(bool atOnce) {
    // Comes first, as it may change which screen is current and so whether there is a page to fade
    // out.
    BreakOffWipe();
    if (!atOnce && UI::currentScreen && UI::currentScreen->pageInst) return UIX::StartTransitionOut();
    Stage::SetFrameRate(Defs::ui_fps);
    if (!atOnce && UI::useFullTransition)
        StartWipe();
    else
        Swap();
}

}  // namespace

void UI::InitOnce() {
    currentScreen = nullptr;
    currentScreenName = returnScreenName = "";
}

void UI::StartTransition(std::string_view screenName, std::string_view returnName) {
    Remember(std::string(screenName), std::string(returnName));
    CarryOut(false);
}

void UI::StartTransitionImmediate(std::string_view screenName, std::string_view returnName) {
    Remember(std::string(screenName), std::string(returnName));
    CarryOut(true);
}

void UI::StartTransition(std::nullopt_t, Completion gone) {
    Remember(std::nullopt, "", std::move(gone));
    CarryOut(false);
}

void UI::StartTransitionImmediate(std::nullopt_t, Completion gone) {
    Remember(std::nullopt, "", std::move(gone));
    CarryOut(true);
}

void UI::StartTransitionIn() {
    // Read before the swap, since the new screen or the completion may make a request that
    // replaces toScreenName.
    const bool leadsToScreen = toScreenName.has_value();
    Swap();
    if (leadsToScreen) UIX::StartTransitionIn();
}

void UI::WaitAndStartTransition(const ClipPtr& clip, std::string_view screenName) {
    constexpr int framesToWait = 4;
    static int listener = 0, frames = 0;
    if (!waitingClip.expired()) return;
    waitingClip = clip;
    frames = 0;
    listener = clip->On(EventType::EnterFrame, [name = std::string(screenName)](DisplayEvent& event) {
        if (++frames < framesToWait) return;
        event.currentTarget->Off(listener);
        waitingClip.reset();
        StartTransition(name);
    });
}

std::unique_ptr<UIScreenInstance> UI::TransitionMakeInstance(std::string_view screenName) {
    const UIScreen& row = FindScreen(screenName);
    // Taken from the row and not from the argument, so an unknown name is remembered as "title".
    currentScreenName = row.name;
    std::unique_ptr<UIScreenInstance> screen = row.theClass();
    screen->screenTemplate = &row;
    screen->Start();
    return screen;
}

void UI::StartOverlay(std::string_view screenName) {
    RemoveOverlay();
    nextScreen = TransitionMakeInstance(screenName);
    Main::clip->AddChild(nextScreen->titleClip);
}

void UI::RemoveOverlay() {
    // During a wipe nextScreen is the screen to come and no overlay, so it must stay.
    if (!nextScreen || isInTransition) return;
    nextScreen->Stop();
    nextScreen->titleClip->RemoveFromParent();
    leftScreen = std::move(nextScreen);
}

void UI::StopCurrent() {
    if (!currentScreen) return;
    currentScreen->Stop();
    currentScreen->titleClip->RemoveFromParent();
}

ClipPtr UI::AddScreen(const ClipPtr& clip) {
    lastScreenClip = clip;
    return clip;
}

ClipPtr UI::RemoveScreen(const ClipPtr& clip) {
    lastScreenClip.reset();
    return clip;
}

void UI::Generic_OptionsClicked(DisplayEvent&) {
    Utils::print("options clicked");
}

void UI::StopAllClips(DisplayClip& clip) {
    clip.Stop();
    // Goes through a copy, last child first, because RemoveChild changes the list.
    for (const ClipPtr& child : std::vector(clip.Children().rbegin(), clip.Children().rend())) {
        if (!child->IsPlainClip()) continue;
        StopAllClips(*child);
        clip.RemoveChild(child);
    }
}
