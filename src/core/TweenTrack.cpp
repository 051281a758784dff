#include "core/TweenTrack.h"

void TweenTrack::AddStep(double from, double to, double seconds, const std::string& easeName,
                         double easeValue) {
    list.emplace_back().Init(from, to, seconds, easeName, easeValue);
}

void TweenTrack::AddStep_Pause(double seconds) {
    list.emplace_back().InitPause(seconds);
}

void TweenTrack::AddStep_Set(double newValue, double seconds) {
    list.emplace_back().InitSet(newValue, seconds);
}

bool TweenTrack::Update() {
    if (step >= list.size()) return true;
    TweenStep& current = list[step];
    const bool ended = current.Update();
    if (current.type == TweenStep::Type::value) value = current.val;
    *field = value;
    if (ended) ++step;
    return step >= list.size();
}
