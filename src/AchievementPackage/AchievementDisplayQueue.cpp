#include "AchievementPackage/AchievementDisplayQueue.h"

#include "AchievementPackage/Achievement.h"
#include "AudioPackage/Audio.h"
#include "core/Defs.h"

namespace {

constexpr int showTicks = 3 * int(Defs::fps), leaveTicks = 50;

}  // namespace

void AchievementDisplayQueue::AddUnlockedList(const std::vector<Achievement*>& achievements) {
    for (const Achievement* achievement : achievements) displayQueue.push_back({achievement, showTicks});
}

bool AchievementDisplayQueue::Update() {
    if (displayQueue.empty()) return false;
    AchievementPopup& popup = displayQueue.front();
    if (!popup.active) {
        popup.active = true;
        Audio::OneShot("sfx_got_achievement");
        return true;
    }
    --popup.timer;
    if (popup.timer < -leaveTicks) displayQueue.pop_front();
    return true;
}
