// What a script can read of the game.
#include <optional>

#include "UIPackage/UI.h"
#include "core/Numbers.h"
#include "core/PointMath.h"
#include "core/ScreenSize.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "programs/pilot/Script.h"
#include "road_racing/AICarPackage/AIGenerator.h"
#include "shell/Game.h"
#include "shell/MouseControl.h"

namespace {

// A number of the player's bike; 0 when nobody rides.
template <class Field>
std::string OfPlayer(Field field) {
    // Takes a pointer to a member, so one function serves numeric fields of different types. The
    // value is widened to double before it becomes text.
    return NumberToText(GameVars::playerGO ? double(GameVars::playerGO->*field) : 0);
}

// Segments a tick on the road; in the side view pixels a second, in whatever direction.
std::string ReadSpeed() {
    // A missing player goes this way in the side view too, where OfPlayer answers 0; the line
    // below can then use the pointer freely.
    if (Game::isRoadGame || !GameVars::playerGO) return OfPlayer(&GameObj::zvel);
    // The length of the velocity is never negative, so riding backwards can't be told from riding
    // forwards here.
    return NumberToText(Length(GameVars::playerGO->GetBodyLinearVelocity(0)));
}

// Counts from 0 in both kinds of game; the "place" reading adds 1, so the leader reads as 1.
int GetPlace() {
    return Game::isRoadGame ? Game_Tollander::GetCurrentPlayerPosition() : GameVars::playerRacePosition;
}

// These are evaluated afresh at each read, so "until" can watch them change. With no current
// level, "level" is empty text.
const Readings raceReadings{
    {"screen", [] { return UI::currentScreenName; }},
    {"level", [] { return Levels::GetCurrent() ? Levels::GetCurrent()->id : std::string(); }},
    {"state", [] { return NumberToText(Game::levelState); }},
    {"cash", [] { return NumberToText(GameVars::cash); }},
    {"score", [] { return NumberToText(GameVars::currentScore); }},
    {"clock", [] { return NumberToText(GameVars::raceTimer); }},
    {"x", [] { return OfPlayer(&GameObj::xpos); }},
    {"y", [] { return OfPlayer(&GameObj::ypos); }},
    {"z", [] { return OfPlayer(&GameObj::zpos); }},
    {"speed", ReadSpeed},
    {"extraspeed", [] { return OfPlayer(&GameObj::turboVel); }},
    {"lean", [] { return OfPlayer(&GameObj::padLean); }},
    {"nitro", [] { return OfPlayer(&GameObj::turboChargeLevel); }},
    {"bike", [] { return OfPlayer(&GameObj::state); }},  // what it does, as in PlayerStates.h
    {"place", [] { return NumberToText(GetPlace() + 1); }},
    {"objects", [] { return NumberToText(GameObjects::CountActive()); }},
    {"traffic", [] { return NumberToText(AIGenerator::numAICarsActive); }},
    {"racers", [] { return NumberToText(double(Game_Tollander::racerList.size())); }},
    {"gamemode", [] { return GameVars::gameMode; }},
    // The pointer in the design area.
    {"pointer.x", [] { return NumberToText(ScreenSize::GetScaledMousePosX(MouseControl::x)); }},
    {"pointer.y", [] { return NumberToText(ScreenSize::GetScaledMousePosY(MouseControl::y)); }},
};

// Such as racer3.z. The first rival starts in front.
std::optional<std::string> ReadRival(const std::string& name) {
    constexpr std::string_view start = "racer";
    const size_t dot = name.find('.');
    // Giving none isn't a failure yet: Read goes on to the other families and fails only when none
    // of them knows the name.
    if (!name.starts_with(start) || dot == std::string::npos) return {};
    // In "racer3.z" the dot is at 6 and the prefix is 5 long, so one character, "3", is the
    // number.
    const int number = ToInt(TextToNumber(name.substr(start.size(), dot - start.size())));
    // The number must stay below the size of the list, so its last entry can't be reached: a list
    // of six answers to racer1 up to racer5.
    if (number < 1 || number >= int(Game_Tollander::racerList.size())) return {};
    // Names count from 1 and the list from 0, so racer3 is entry 2.
    const GameObj& rival = *Game_Tollander::racerList[size_t(number - 1)];
    const std::string field = name.substr(dot + 1);
    if (field == "x") return NumberToText(rival.xpos);
    if (field == "z") return NumberToText(rival.zpos);
    // Heights grow downwards on this axis, so the bike's is taken from the ground's: ground at 400
    // and bike at 380 give 20.
    if (field == "height") return NumberToText(rival.GetGroundY() - rival.ypos);  // above the road
    if (field == "state") return NumberToText(rival.state);                       // as in PlayerStates.h
    if (field == "speed") return NumberToText(rival.zvel);
    if (field == "place") return NumberToText(rival.racePosition + 1);
    return {};
}

// The key merely describes the pattern. Read doesn't compare it with the name, so ReadRival has to
// turn down foreign names itself.
const ReadingFamilies raceFamilies{{"racerN.FIELD", ReadRival}};

}  // namespace
