// Fourteen hints, each shown once: they queue, and come on screen one after another for five seconds. A
// button on the pop-up switches them off until the progress is wiped or the program ends.
#pragma once
#include <deque>
#include <string>
#include <vector>

#include "platform/display/DisplayClip.h"

// A hint of the list, or its turn in the queue.
struct HintPopup {
    HintPopup Clone() const { return {.text = text}; }

    std::string text;
    bool shown = false;   // it has been queued
    bool active = false;  // it is on screen
    int timer = 0;        // updates until it leaves; below 0 while it does
    ClipPtr clip{};
};

class HintPopups {
public:
    static void InitOnce();  // all hints are new, and switched on
    static void ResetEverything() { InitOnce(); }
    static void InitForLevel();  // empties the queue
    static void ExitForLevel();  // takes the pop-up off the screen

    inline static bool active = true;

private:
    inline static std::vector<HintPopup> list;
    inline static std::deque<HintPopup> displayQueue;

public:
    // Dormant: nothing in the game calls these.
    static void ShowNext();            // queues the first hint that is new
    static bool UpdateDisplayQueue();  // once a tick; false when there was nothing to show
    static void buttonNoMorePressed();
    static bool IsDisplayQueueActive() { return !displayQueue.empty(); }

    // What the player has seen, to be kept elsewhere. Without any flags nothing changes.
    struct SharedObject {
        bool active = true;
        std::vector<bool> shown{};
    };
    static SharedObject ToSharedObject();
    static void FromSharedObject(const SharedObject& object);
};
