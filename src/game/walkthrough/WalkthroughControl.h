// Records the pointer while a level is played, or lets a recording play the level.
//
// Config::recordWalkthrough and Config::playbackWalkthrough decide. What is played back is not recorded.
#pragma once
#include <optional>

#include "game/walkthrough/WalkthroughRecording.h"

class GameObj;

class WalkthroughControl {
public:
    // Call when the level's objects are there. A level without a recording switches playback off for good.
    static void InitForLevel();

    // In a tick: before the level looks at the pointer, after it, and when everything has moved.
    static void PlayNextPoint();
    static void RecordPoint();
    static void TestEndOfPlayback();

    // The level is finished: its recording is kept.
    static void StoreRecording();

    inline static std::optional<WalkthroughRecording> walkthroughRecording;  // that is made or played
    inline static GameObj* walkthroughCursorGO = nullptr;
    // What stands in for the pointer in this tick; none while nothing is played back.
    inline static std::optional<WalkthroughRecordingPoint> currentWalkthroughRecordingPoint;
};
