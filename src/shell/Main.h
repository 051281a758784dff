// The main object: sets up everything, once and in order, and then drives the game from the stage's frames.
//
// Each display frame runs two logic ticks (one where Game::using30fps is off) and draws once.
#pragma once
#include "core/Signal.h"
#include "platform/display/DisplayClip.h"

class Main {
public:
    // Call when `clip` is on the stage. Plays the intros, then sets up everything and starts the main loop.
    void added_to_stage();

    // The clip on the stage that holds the screens' clips.
    inline static const ClipPtr clip = DisplayClip::Make("main");
    static void ClearStage() { clip->RemoveChildren(); }

    // While true nothing ticks and nothing is drawn. Set while the application is inactive.
    bool pauseMainLoop = false;

    double mainCounter = 0;  // display frames since the main loop began
    double fps = 0;          // measured

    // Sent at the end of each logic tick, for whoever keeps a record.
    inline static Signal<> ticked;

private:
    void NewInit4() { SetEverythingUpOnce(); }  // when the intros are over
    void SetEverythingUpOnce() { SetEverythingUpOnce2(); }
    void SetEverythingUpOnce2();  // the managers, then the data
    void SetEverythingUpOnce4();  // when the data is there
    void MainLoop();
    void Tick();
    void RunLevel();
    void calcFrameTime();

    double currentTime = 0;  // ms
    int framecounter = 0;
    double secondCounter = 0;  // ms

public:
    // Dormant: nothing in the game calls these.
    static void DisplayStageNames();  // prints what lies on the clip, the front first
};
