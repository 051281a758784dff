// The achievements that wait for their pop-up on the HUD. Each drops in, stays for three seconds and rises
// out.
#pragma once
#include <deque>
#include <vector>

struct Achievement;

struct AchievementPopup {
    const Achievement* achievement = nullptr;
    int timer = 0;        // updates until it leaves; below 0 while it does
    bool active = false;  // it is on show
};

class AchievementDisplayQueue {
public:
    void Reset() { displayQueue.clear(); }

private:
    std::deque<AchievementPopup> displayQueue;

public:
    // Dormant: nothing in the game calls these.
    void AddUnlockedList(const std::vector<Achievement*>& achievements);
    bool Update();  // once a tick; false when there was nothing to show
    bool IsDisplayQueueActive() const { return !displayQueue.empty(); }
};
