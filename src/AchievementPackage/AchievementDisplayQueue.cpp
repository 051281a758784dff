/*
 * Shows the waiting achievements one after another on the HUD. The front entry stays in the queue
 * from its first Update until its sign has left, and only then does the next have its turn.
 */
#include "AchievementPackage/AchievementDisplayQueue.h"

#include "AchievementPackage/Achievement.h"
#include "AudioPackage/Audio.h"
#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "game/hud/HudController.h"
#include "shell/Game.h"

namespace {

constexpr int showTicks = 3 * int(Defs::fps), leaveTicks = 50;

// The HUD's sign has a text and a driver that has laid it to rest. A HUD without one leaves only the sound.
void MoveSign(int mode) {
    const UIX_Instance* sign = Game::hudController.achievement_inst;
    if (sign && sign->gameObj) sign->gameObj->InitAchievementsPopup(mode);
}

void Show(const Achievement& achievement) {
    const UIX_Instance* sign = Game::hudController.achievement_inst;
    if (UIX_Instance* text = sign ? sign->Child("text1") : nullptr)
        text->SetText(Utils::ToUpper(achievement.name));
    MoveSign(UIX_GameObj::POPUP_SHOW);
    Audio::OneShot("sfx_got_achievement");
}

}  // namespace

void AchievementDisplayQueue::AddUnlockedList(const std::vector<Achievement*>& achievements) {
    // The queue holds pointers, so the achievements must stay where they are until it is empty.
    for (const Achievement* achievement : achievements) displayQueue.push_back({achievement, showTicks});
}

bool AchievementDisplayQueue::Update() {
    if (displayQueue.empty()) return false;
    AchievementPopup& popup = displayQueue.front();
    if (!popup.active) {
        popup.active = true;
        Show(*popup.achievement);
        return true;
    }
    // The timer meets 0 just once, so the sign is told to leave once. It then counts on below 0,
    // and the entry goes at -51.
    if (--popup.timer == 0) MoveSign(UIX_GameObj::POPUP_LEAVE);
    if (popup.timer < -leaveTicks) displayQueue.pop_front();
    return true;
}
