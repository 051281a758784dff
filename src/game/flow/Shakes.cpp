/*
 * Random offsets are computed here for three separate movements of the view, each with its own
 * timer and results in static fields. The drift chooses a new goal whenever its time is up and so
 * goes on by itself. The two shakes rest until they are started, then fade as their timers fall
 * from the length noted at the start. Each movement has to be set to rest at the start of a level,
 * or it would carry on from the last one.
 */
#include "game/flow/Shakes.h"

#include <algorithm>

#include "core/Utils.h"

namespace {

double EitherWay(double reach) {
    return Utils::RandBetweenFloat(-reach, reach);
}

}  // namespace

void Shakes::InitSteadyCameraForLevel() {
    shakeCamX = shakeCamToX = shakeCamDX = 0;
    shakeCamY = shakeCamToY = shakeCamDY = 0;
    shakeCamTimer = 0;
}

void Shakes::UpdateSteadyCam(double speed) {
    if (--shakeCamTimer <= 0) {
        shakeCamTimer = Utils::RandBetweenInt(20, 40);
        const double reach = Utils::ScaleToPreLimit(1, 5, 0, 500, speed);
        shakeCamToX = EitherWay(reach);
        shakeCamToY = EitherWay(reach);
        // Going from 2 to -1 in 30 ticks makes -0.1 a tick. The first step is taken in this same
        // call, so the goal is reached just before the next is chosen.
        shakeCamDX = (shakeCamToX - shakeCamX) / shakeCamTimer;
        shakeCamDY = (shakeCamToY - shakeCamY) / shakeCamTimer;
    }
    shakeCamX += shakeCamDX;
    shakeCamY += shakeCamDY;
}

void Shakes::InitScreenShake() {
    screenShakeTimer = 0;
    screenShakeX = screenShakeY = screenShakeRot = 0;
    screenShakeScale = 1;
}

void Shakes::StartScreenShake(bool strong) {
    screenShakeTimer = screenShakeTimerMax = strong ? 30 : 15;
}

void Shakes::UpdateScreenShake() {
    constexpr double mostShift = 5, mostZoom = 0.05, mostTurn = 0.05;
    if (screenShakeTimer == 0) return;
    // A strong jolt starts at 29/30 and ends at 0. That last update brings shift and turn to 0 and
    // the scale to 1, so nothing has to be reset afterwards.
    const double strength = --screenShakeTimer / double(screenShakeTimerMax);
    screenShakeX = EitherWay(mostShift * strength);
    screenShakeY = EitherWay(mostShift * strength);
    screenShakeScale = Utils::RandBetweenFloat(1, 1 + mostZoom * strength);
    screenShakeRot = EitherWay(mostTurn * strength);
}

void Shakes::InitShakeCamForLevel() {
    shakeX = shakeY = 0;
    shakeTimer = shakeTimerMax = 0;
}

void Shakes::StartShake(double strength) {
    shakeTimer = shakeTimerMax = ToInt(50 * strength);
}

void Shakes::UpdateShakeCam() {
    shakeX = shakeY = 0;
    shakeTimer = std::max(shakeTimer - 1, 0);
    // Also guards the division below, since the maximum is 0 until a shake has been started.
    if (shakeTimer == 0) return;
    const double reach = 10.0 * shakeTimer / shakeTimerMax;
    shakeX = EitherWay(reach);
    shakeY = EitherWay(reach);
}
