#include "shell/EngineDebug.h"

#include <algorithm>

#include "core/Utils.h"
#include "level/EdLine.h"
#include "level/Levels.h"
#include "objects/Camera.h"
#include "platform/Stage.h"
#include "shell/Game.h"

namespace {

struct Timer {
    std::string name;
    int start;
    int time;  // the start until it ends, then the milliseconds between
};

std::vector<Timer> timers;
std::vector<std::string> timerStrings;
int immediateTime = 0;

bool AreOn() {
    return EngineDebug::useTimers && Game::usedebug;
}

int Now() {
    return ToInt(Stage::Milliseconds());
}

}  // namespace

void EngineDebug::InitOnce() {
    timers.clear();
}

void EngineDebug::RenderLines() {
    constexpr int dots = 1000;
    constexpr uint32_t yellow = 0xFFFFFF00;
    if (!IsSet(mode_Outlines) || !Levels::GetCurrent()) return;
    const Camera& camera = Game::camera;
    for (const auto& line : Levels::GetCurrent()->lines)
        for (size_t i = 1; i < line->points.size(); ++i) {
            const Point from = line->points[i - 1], to = line->points[i];
            Utils::RenderDotLine(from.x - camera.x, from.y - camera.y, to.x - camera.x, to.y - camera.y, dots,
                                 yellow);
        }
}

void EngineDebug::StartTimers() {
    if (!AreOn()) return;
    timers.clear();
    StartTimer("total");
}

void EngineDebug::StopTimers() {
    EndTimer("total");
}

void EngineDebug::StartTimer(std::string_view name) {
    if (AreOn()) timers.push_back({std::string(name), Now(), Now()});
}

void EngineDebug::EndTimer(std::string_view name) {
    if (!AreOn()) return;
    for (Timer& timer : timers)
        if (timer.name == name) timer.time = Now() - timer.start;
}

void EngineDebug::CreateGetTimerStrings() {
    if (!AreOn()) return;
    timerStrings.assign(std::max<size_t>(timers.size(), 10), "");
    std::ranges::transform(timers, timerStrings.begin(), [](const Timer& timer) {
        return timer.name + " : " + std::to_string(timer.time);
    });
}

std::string EngineDebug::GetTimerString(int line) {
    if (!AreOn() || line < 0 || size_t(line) >= timerStrings.size()) return "";
    return timerStrings[size_t(line)];
}

void EngineDebug::StartImmediateTimer() {
    if (AreOn()) immediateTime = Now();
}

void EngineDebug::StopImmediateTimer(std::string_view label) {
    if (AreOn()) Utils::print("Immediate Timer: ", Now() - immediateTime, " - ", label);
}
