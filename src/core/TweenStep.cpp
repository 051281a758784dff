#include "core/TweenStep.h"

#include <algorithm>
#include <utility>

#include "core/Defs.h"
#include "core/Ease.h"
#include "core/Utils.h"

void TweenStep::Init(double from, double to, double seconds, std::string ease, double newEaseValue) {
    type = Type::value;
    val = val0 = from;
    val1 = to;
    timer = 0;
    totalTime = seconds * Defs::fps;
    easeName = std::move(ease);
    easeValue = newEaseValue;
}

void TweenStep::InitPause(double seconds) {
    type = Type::pause;
    timer = 0;
    totalTime = seconds * Defs::fps;
}

void TweenStep::InitSet(double value, double seconds) {
    Init(value, value, seconds, Ease::EASE_LINEAR, 0);
}

void TweenStep::SetValue(double value) {
    type = Type::value;
    val = val0 = val1 = value;
}

bool TweenStep::Update() {
    timer = std::min(timer + 1, totalTime);
    const bool ended = timer >= totalTime;
    if (type == Type::value) {
        const double share = totalTime > 0 ? Utils::ScaleTo(0, 1, 0, totalTime, timer) : 1;
        val = Utils::ScaleTo(val0, val1, 0, 1, Ease::EaseByName(easeName, share, easeValue));
    }
    return ended;
}
