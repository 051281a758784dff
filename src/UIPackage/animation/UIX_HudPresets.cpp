// The signs that show over a race for a while.
#include <tuple>

#include "UIPackage/animation/UIX_GameObj.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "core/Defs.h"
#include "core/Ease.h"
#include "game/GameVars.h"

namespace {

constexpr double readingSeconds = 3;

// Five seconds in all: one to appear, three to read, one to vanish.
void FadeInAndOut(TweenTrack& alpha) {
    alpha.AddStep(0, 1, 1, Ease::EASE_POWER_OUT, 2);
    alpha.AddStep_Pause(readingSeconds);
    alpha.AddStep(1, 0, 1, Ease::EASE_POWER_OUT, 2);
}

}  // namespace

void UIX_GameObj::InitHudInstruction() {
    TweenTrack& track = Begin<&UIX_GameObj::UpdateHudInstruction>().NewTrack(alpha);
    // Keeps the sign unseen for the first three seconds.
    track.AddStep_Set(0, 3);
    FadeInAndOut(track);
}

void UIX_GameObj::InitLevelOverInstruction() {
    FadeInAndOut(Begin<&UIX_GameObj::UpdateState0Tweener>().NewTrack(alpha));
}

// The fade lasts longest, 1 + 3 + 0.5 = 4.5 s, so it decides when the driver ends; the sign has
// its normal size after the first second.
void UIX_GameObj::InitPlaceRequirement() {
    Tweener& tracks = Begin<&UIX_GameObj::UpdateState0Tweener_WithRemove>();
    TweenTrack& fade = tracks.NewTrack(alpha);
    fade.AddStep(0, 1, 1, Ease::EASE_LINEAR, 0);
    fade.AddStep_Pause(readingSeconds);
    fade.AddStep(1, 0, 0.5, Ease::EASE_LINEAR, 0);
    tracks.NewTrack(scaleX).AddStep(1.5, 1, 1, Ease::EASE_LINEAR, 0);
    tracks.NewTrack(scaleY).AddStep(1.2, 1, 1, Ease::EASE_LINEAR, 0);
}

void UIX_GameObj::InitCountdown() {
    constexpr double numberSeconds = 0.5, goSeconds = 2;
    Tweener& tracks = Begin<&UIX_GameObj::UpdateCountdown>();
    TweenTrack& pictures = tracks.NewTrack(frame);
    for (int picture : {0, 1, 2}) pictures.AddStep_Set(picture, numberSeconds);
    pictures.AddStep_Set(3, goSeconds);
    // The steps have the same four lengths as the pictures. Each picture therefore starts opaque
    // and half as large again, and shrinks while it fades.
    for (auto [field, from, to] : {std::tuple(&alpha, 1.0, 0.0), {&scaleX, 1.5, 1.0}, {&scaleY, 1.5, 1.0}}) {
        TweenTrack& track = tracks.NewTrack(*field);
        for (double seconds : {numberSeconds, numberSeconds, numberSeconds, goSeconds})
            track.AddStep(from, to, seconds, Ease::EASE_LINEAR, 0);
    }
    timer = 0;
    // Compared for equality in UpdateCountdown, so it must come out whole: at 60 updates a second
    // it is 90.
    timerMax = 3 * numberSeconds * Defs::fps;
    ShowNode(true);
    // Set on the node too, which gets the driver's frame only with the next copy.
    if (uixInstance) uixInstance->frame = 0;
}

// The timer counts even while another state holds the pictures, so the race is released on time
// regardless. The equality makes that happen once, while the last picture still shows.
void UIX_GameObj::UpdateCountdown() {
    UpdateState0Tweener_WithRemove();
    if (++timer != timerMax) return;
    GameVars::canStart = true;
    GameVars::ClearRollingStart();
}

// POPUP_REST must come first, since both other modes reckon from the place it stores. Leaving
// returns before the timer is reset, so the sign stays visible as it rises.
void UIX_GameObj::InitAchievementsPopup(int mode) {
    constexpr double drop = 200, forEver = 1000;
    Tweener& tracks = Begin<&UIX_GameObj::UpdateAchievementsPopup>();
    state = 0;
    if (mode == POPUP_LEAVE) {
        TweenTrack& track = tracks.NewTrack(ypos);
        track.AddStep(origy, origy - drop, 1, Ease::EASE_POWER_OUT, 2);
        // The long hold keeps the tracks from ending, so the driver stays active and the sign
        // stays put.
        track.AddStep_Set(origy - drop, forEver);
        return;
    }
    timer = 0;
    ShowNode(false);
    if (mode == POPUP_REST) origy = ypos;
    if (mode != POPUP_SHOW) return;
    // The driver may have ended since, and an inactive one gets no updates.
    active = true;
    TweenTrack& track = tracks.NewTrack(ypos);
    track.AddStep(origy - drop, origy, 1, Ease::EASE_SPRING_OUT, 2);
    track.AddStep_Set(origy, forEver);
}

// Unseen in the first update, in which the sign is only being moved to where it drops from.
void UIX_GameObj::UpdateAchievementsPopup() {
    if (state != 0) return;
    ShowNode(++timer >= 2);
    if (tweener->Update()) active = false;
}
