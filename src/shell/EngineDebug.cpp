#include "shell/EngineDebug.h"

#include <algorithm>

#include "core/Utils.h"
#include "level/EdLine.h"
#include "level/Levels.h"
#include "objects/Camera.h"
#include "platform/Stage.h"
#include "shell/Game.h"

namespace {

struct SectionTimer {
    std::string name;
    int start;
    int time;  // the start until it ends, then the milliseconds between
};

constexpr size_t fewestTimerLines = 10;

std::vector<SectionTimer> sectionTimers;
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
    sectionTimers.clear();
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
    InitOnce();
    StartTimer("total");
}

void EngineDebug::StopTimers() {
    EndTimer("total");
}

void EngineDebug::StartTimer(std::string_view name) {
    if (!AreOn()) return;
    const int now = Now();
    sectionTimers.push_back({std::string(name), now, now});
}

void EngineDebug::EndTimer(std::string_view name) {
    if (!AreOn()) return;
    for (SectionTimer& timer : sectionTimers)
        if (timer.name == name) timer.time = Now() - timer.start;
}

void EngineDebug::CreateGetTimerStrings() {
    if (!AreOn()) return;
    timerStrings.clear();
    for (const SectionTimer& timer : sectionTimers)
        timerStrings.push_back(timer.name + " : " + std::to_string(timer.time));
    timerStrings.resize(std::max(timerStrings.size(), fewestTimerLines));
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
