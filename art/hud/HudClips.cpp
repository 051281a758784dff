#include "art/Clip.h"
#include "art/hud/BendArrows.h"
#include "art/hud/Digits.h"
#include "art/hud/Gauges.h"
#include "art/hud/PausePage.h"
#include "art/hud/PlaceSigns.h"
#include "art/hud/RaceButtons.h"
#include "art/hud/Speedometer.h"

namespace {

constexpr Clip clips[] = {
    {"Popup_PlayerPositions", PlaceSigns::places, PlaceSigns::DrawMarker},
    {"Component_Hud_Place_Plate", 1, PlaceSigns::DrawPlate},
    {"Component_Hud_Places", PlaceSigns::places, PlaceSigns::DrawPlace},
    {"Component_Hud_Clock", 1, PlaceSigns::DrawClock},
    {"Component_Hud_BendArrows", BendArrows::kinds, BendArrows::Draw},
    {"TimerDigits", Digits::clockFrames, Digits::DrawClock},
    {"TimerDigitsRed", Digits::clockFrames, Digits::DrawClockRunningOut},
    {"Component_Hud_Countdown", Digits::countdownSteps, Digits::DrawCountdown},
    {"Component_Hud_Speedometer", 1, Speedometer::DrawDial},
    {"Component_Hud_Needle", 1, Speedometer::DrawNeedle},
    {"Component_Hud_NeedleTurbo", 1, Speedometer::DrawTurboNeedle},
    {"Component_Hud_NeedleCap", 1, Speedometer::DrawCap},
    {"Component_Hud_Nitro_Plate", 1, Gauges::DrawNitroPlate},
    {"Component_Hud_Nitro_Bar", 2, Gauges::DrawNitroBar},
    {"Component_Hud_Charging", Gauges::chargingFrames, Gauges::DrawCharging},
    {"Component_Hud_Damage_Bar", 1, Gauges::DrawDamageBar},
    {"Component_Hud_Progress", 1, Gauges::DrawProgressRail},
    {"Component_Hud_ProgressMarker", 1, Gauges::DrawProgressMarker},
    {"Component_Hud_TouchButtons", RaceButtons::touchButtons, RaceButtons::DrawTouchButton},
    {"Component_Hud_SmallButtons", RaceButtons::smallButtons, RaceButtons::DrawSmallButton},
    {"Component_Hud_SteeringHint", 1, RaceButtons::DrawSteeringHint},
    {"Component_Hud_Instruction", 1, RaceButtons::DrawInstruction},
    {"bg", 1, PausePage::DrawBackground},
    {"Component_Pause_Buttons", PausePage::buttons, PausePage::DrawButton},
};

}  // namespace

std::span<const Clip> HudClips() {
    return clips;
}
