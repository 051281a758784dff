/*
 * Feeds recorded pointer samples into MouseControl, or collects new ones, one for each tick.
 * InitForLevel picks or creates the recording, the per-tick methods play or fill it, and
 * StoreRecording hands a new one to WalkthroughRecordings. They share walkthroughRecording, and
 * without one they do nothing. Playback wins when both switches are on.
 */
#include "game/walkthrough/WalkthroughControl.h"

#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "game/walkthrough/Walkthrough.h"
#include "game/walkthrough/WalkthroughRecordings.h"
#include "level/Levels.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/aids/PlaybackMarks.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"

namespace {

constexpr double cursorDepth = -10000, clickDepth = -11000;

bool IsPlayingBack() {
    return Game::playbackWalkthrough && WalkthroughControl::walkthroughRecording;
}

bool IsRecording() {
    return Game::recordWalkthrough && !Game::playbackWalkthrough && WalkthroughControl::walkthroughRecording;
}

void MovePointer(const WalkthroughRecordingPoint& point) {
    // Turns design coordinates into those of the window: with a scale of 2 and an offset of 30, a
    // sample at x 100 lands at 230.
    MouseControl::x = ScreenSize::fullScreenScaleXOffset + point.x * ScreenSize::fullScreenScale;
    MouseControl::y = ScreenSize::fullScreenScaleYOffset + point.y * ScreenSize::fullScreenScale;
    MouseControl::buttonPressed = point.mouseButton;
}

// The marks are objects of the level, so they need the camera's place to stand under the pointer.
void ShowMarks(const WalkthroughRecordingPoint& point, GameObj& cursor) {
    cursor.xpos = Game::camera.x + point.x;
    cursor.ypos = Game::camera.y + point.y;
    // A held button adds a new mark in each tick, not only in the first.
    if (point.mouseButton) InitPlaybackClick(GameObjects::AddObj(cursor.xpos, cursor.ypos, clickDepth));
}

}  // namespace

void WalkthroughControl::InitForLevel() {
    walkthroughRecording.reset();
    currentWalkthroughRecordingPoint.reset();
    walkthroughCursorGO = nullptr;
    const Level* level = Levels::GetCurrent();
    if (!level) return;
    // With both switches on, this empty recording is replaced below by the stored one. If none is
    // stored, playback goes off and this one starts to fill.
    if (Game::recordWalkthrough) walkthroughRecording.emplace(level->name);
    if (!Game::playbackWalkthrough) return;

    if (const WalkthroughRecording* stored = WalkthroughRecordings::GetByLevelName(level->name)) {
        // A copy, so playing it doesn't move the position of the stored one.
        walkthroughRecording = *stored;
        walkthroughRecording->StartPlayback();
    } else {
        Game::playbackWalkthrough = false;
    }
    walkthroughCursorGO = &GameObjects::AddObj(0, 0, cursorDepth);
    InitPlaybackCursor(*walkthroughCursorGO);
}

void WalkthroughControl::PlayNextPoint() {
    if (!IsPlayingBack()) return;
    const WalkthroughRecordingPoint point = walkthroughRecording->GetNextPoint();
    currentWalkthroughRecordingPoint = point.Clone();
    MovePointer(point);
    if (walkthroughCursorGO) ShowMarks(point, *walkthroughCursorGO);
}

void WalkthroughControl::RecordPoint() {
    if (!IsRecording()) return;
    // The sample is kept in design coordinates, which MovePointer scales again on playback.
    const Point place = MouseControl::GetDesignPlace();
    walkthroughRecording->Add(ToInt(place.x), ToInt(place.y), Game::buttonClickedThisUpdate);
}

// Without the viewer's screens there is nowhere to return to: the level goes on, in the player's hands.
void WalkthroughControl::TestEndOfPlayback() {
    if (!IsPlayingBack() || !walkthroughRecording->HasFinished()) return;
    // With the recording gone, later ticks count as neither playback nor recording, so no sample
    // overrides the pointer any more.
    walkthroughRecording.reset();
    currentWalkthroughRecordingPoint.reset();
    if (WalkthroughScreen* screen = Walkthrough::GetCurrentScreen()) {
        screen->StopPlayback();
        Game::LeaveLevel("walkthrough");
    }
}

void WalkthroughControl::StoreRecording() {
    // A recording that was only played is left out, so playback doesn't export or store it again.
    if (IsRecording()) WalkthroughRecordings::AddRecording(*walkthroughRecording);
}
