/*
 * Lists the drawings of the race display and the pause page in one constant table and hands it out
 * as a span. Each row joins a name to a number of pictures and to the function that draws one of
 * them by its index. The code here draws nothing itself.
 */
#include "art/Clip.h"
#include "art/hud/BendArrows.h"
#include "art/hud/Digits.h"
#include "art/hud/Gauges.h"
#include "art/hud/PausePage.h"
#include "art/hud/PlaceSigns.h"
#include "art/hud/RaceButtons.h"
#include "art/hud/Speedometer.h"

namespace {

// One value for the rows that share it, so they change together; the marker above the players
// takes three times as much, which is 6.
constexpr int sharp = 2;

// A row's count must fit what its function accepts: the clock digits have 11 pictures, so indices
// 0 to 10 are valid. Where other code defines the count, the row uses that constant, so both stay
// in step. Rows that end early leave the remaining fields at their defaults.
constexpr Clip clips[] = {
    {"Popup_PlayerPositions", PlaceSigns::places, PlaceSigns::DrawMarker, {}, 3 * sharp},
    {"Component_Hud_Place_Plate", 1, PlaceSigns::DrawPlate, {}, sharp},
    {"Component_Hud_Places", PlaceSigns::places, PlaceSigns::DrawPlace, {}, sharp},
    {"Component_Hud_Clock", 1, PlaceSigns::DrawClock, {}, sharp},
    {"Component_Hud_BendArrows", BendArrows::kinds, BendArrows::Draw, {}, sharp},
    {"TimerDigits", Digits::clockFrames, Digits::DrawClock},
    {"TimerDigitsRed", Digits::clockFrames, Digits::DrawClockRunningOut},
    {"Component_Hud_Countdown", Digits::countdownSteps, Digits::DrawCountdown, {}, sharp},
    {"Component_Hud_Speedometer", 1, Speedometer::DrawDial, {}, sharp},
    {"Component_Hud_Needle", 1, Speedometer::DrawNeedle, {}, sharp},
    {"Component_Hud_NeedleTurbo", 1, Speedometer::DrawTurboNeedle, {}, sharp},
    {"Component_Hud_NeedleCap", 1, Speedometer::DrawCap, {}, sharp},
    {"Component_Hud_Nitro_Plate", 1, Gauges::DrawNitroPlate, {}, sharp},
    {"Component_Hud_Nitro_Bar", 2, Gauges::DrawNitroBar, {}, sharp},
    {"Component_Hud_Charging", Gauges::chargingFrames, Gauges::DrawCharging, {}, sharp},
    {"Component_Hud_Damage_Bar", 1, Gauges::DrawDamageBar, {}, sharp},
    {"Component_Hud_Progress", 1, Gauges::DrawProgressRail, {}, sharp},
    {"Component_Hud_ProgressMarker", 1, Gauges::DrawProgressMarker, {}, sharp},
    {"Component_Hud_TouchButtons", RaceButtons::touchButtons, RaceButtons::DrawTouchButton, {}, sharp},
    {"Component_Hud_CarButtons", RaceButtons::carButtons, RaceButtons::DrawCarButton, {}, sharp},
    {"Component_Hud_SmallButtons", RaceButtons::smallButtons, RaceButtons::DrawSmallButton, {}, sharp},
    {"Component_Hud_SteeringHint", 1, RaceButtons::DrawSteeringHint, {}, sharp},
    {"Component_Hud_TiltMarker", 1, RaceButtons::DrawTiltMarker, {}, sharp},
    {"Component_Hud_Instruction", 1, RaceButtons::DrawInstruction, {}, sharp},
    {"bg", 1, PausePage::DrawBackground},
    {"Component_Pause_Buttons", PausePage::buttons, PausePage::DrawButton},
};

}  // namespace

// The span points into the table above, which lives as long as the program, so callers may keep
// it.
std::span<const Clip> HudClips() {
    return clips;
}
