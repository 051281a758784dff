/*
 * Runs a level inside a clip, with one update and one picture for each of the clip's frames.
 * Walkthrough lists and makes the screens; InitPlayback then starts the level at
 * Levels::currentIndex, which MakeScreen has set, and listens to the clip until StopPlayback.
 */
#include "game/walkthrough/Walkthrough.h"

#include <utility>

#include "level/Levels.h"
#include "platform/display/DisplayClip.h"
#include "shell/Game.h"

void WalkthroughScreen::MakeScreen(int levelIndex) {
    Levels::currentIndex = levelIndex;
    screenB = DisplayClip::Make("screenB");
    screenB->area = Rectangle{0, 0, screenW, screenH};
}

void WalkthroughScreen::InitPlayback(const ClipPtr& clip) {
    // Drops this screen's earlier listener first; left in place on a living clip, it would update
    // the game a second time per frame.
    StopPlayback();
    Game::StartLevel(true);
    Game::gameState = Game::gameState_Walkthrough;
    titleClip = clip;
    if (screenB) clip->AddChildAt(screenB, 0);
    frameListener = clip->On(EventType::EnterFrame, [](DisplayEvent&) { UpdatePlayback(); });
}

void WalkthroughScreen::UpdatePlayback() {
    Game::gameState = Game::gameState_Walkthrough;
    Game::UpdateGameplay();
    Game::Render();
}

void WalkthroughScreen::StopPlayback() {
    // The exchange empties titleClip, so a second call finds nothing to do, and a clip that is
    // already gone is passed over.
    if (const ClipPtr clip = std::exchange(titleClip, {}).lock()) clip->Off(frameListener);
}

void Walkthrough::InitScreens() {
    walkthroughScreens.assign(Levels::list.size(), {});
    for (size_t i = 0; i < walkthroughScreens.size(); ++i) walkthroughScreens[i].MakeScreen(int(i));
}

void Walkthrough::InitScreen() {
    walkthroughScreens.assign(Levels::list.size(), {});
    if (WalkthroughScreen* screen = GetCurrentScreen()) screen->MakeScreen(Levels::currentIndex);
}

WalkthroughScreen* Walkthrough::GetCurrentScreen() {
    // A negative index turns into a huge unsigned one and so fails the bounds test.
    const size_t index = size_t(Levels::currentIndex);
    return index < walkthroughScreens.size() ? &walkthroughScreens[index] : nullptr;
}
