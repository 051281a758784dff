/*
 * Measures named parts of a frame and draws level lines for debugging. StartTimers empties the
 * lists, StartTimer and EndTimer fill them, and CreateGetTimerStrings turns them into the text
 * that GetTimerString hands out. The three timer lists share one index, so they must grow and be
 * cleared together.
 */
#include "shell/EngineDebug.h"

#include <algorithm>

#include "core/Utils.h"
#include "level/EdLine.h"
#include "level/Levels.h"
#include "objects/Camera.h"
#include "platform/Stage.h"
#include "shell/Game.h"

namespace {

// An entry in each for every timer.
std::vector<std::string> timerNames;
std::vector<int> timerStartTimes;
std::vector<int> timerTimes;  // the start until it ends, then the milliseconds between

// A snapshot: it outlasts the clearing of the timers and changes only with the next
// CreateGetTimerStrings.
std::vector<std::string> timerStrings;
// There is one slot, so a second start replaces the first.
int immediateTime = 0;

bool AreOn() {
    return EngineDebug::useTimers && Game::usedebug;
}

int Now() {
    return ToInt(Stage::Milliseconds());
}

}  // namespace

void EngineDebug::InitOnce() {
    timerNames.clear();
    timerStartTimes.clear();
    timerTimes.clear();
}

void EngineDebug::RenderLines() {
    constexpr int dots = 1000;
    constexpr uint32_t yellow = 0xFFFFFF00;
    if (!IsSet(mode_Outlines) || !Levels::GetCurrent()) return;
    const Camera& camera = Game::camera;
    for (const auto& line : Levels::GetCurrent()->lines)
        for (size_t i = 1; i < line->points.size(); ++i) {
            // Neighbouring points are joined, but the last isn't joined to the first; a line with
            // fewer than two points draws nothing.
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
    timerNames.emplace_back(name);
    timerStartTimes.push_back(Now());
    // The start time holds the place until EndTimer; a timer that never ends shows this clock
    // value instead of a duration.
    timerTimes.push_back(timerStartTimes.back());
}

void EngineDebug::EndTimer(std::string_view name) {
    if (!AreOn()) return;
    // No break after a match: timers of the same name all end here, each measured from its own
    // start. An unknown name changes nothing.
    for (size_t i = 0; i < timerNames.size(); ++i)
        if (timerNames[i] == name) timerTimes[i] = Now() - timerStartTimes[i];
}

void EngineDebug::CreateGetTimerStrings() {
    if (!AreOn()) return;
    // Filling up to ten lines with empty text lets a display of fixed size ask for each of them.
    timerStrings.assign(std::max<size_t>(timerNames.size(), 10), "");
    for (size_t i = 0; i < timerNames.size(); ++i)
        timerStrings[i] = timerNames[i] + " : " + std::to_string(timerTimes[i]);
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
