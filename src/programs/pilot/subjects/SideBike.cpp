// Riding the side-view bike, and keeping rides as the runs of rivals.
#include "PlayerRecordPackage/PlayerRecordings.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "objects/GameObjects.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"
#include "shell/Game.h"

namespace {

// Filled by KeepRun and never emptied here, so each SaveRuns hands over all the runs kept so far.
std::vector<PlayerRecording> keptRuns;

// Looks the player up on each call and keeps no pointer, so a script may change levels between two
// commands.
SidePlayer& Player() {
    SidePlayer* player = SidePlayer::Find();
    if (!player) Fail("nobody rides a side-view bike");
    return *player;
}

// Frames pass until the player has come so far to the right.
void Reach(const Words& words) {
    constexpr int mostFrames = 3600;
    const int frames = words.size() > 2 ? WholeNumber(words[2]) : mostFrames;
    // The position is read before each frame, so a player who is already there costs no frame.
    // With a limit of 2, two frames pass, x is read a third time, and only then does it fail.
    for (int i = 0; Number(Read("x")) < Number(words[1]); ++i) {
        if (i == frames) Fail("x is " + Read("x") + " after " + std::to_string(frames) + " frames");
        Session::PassFrame();
    }
}

// For the levels that start from now on.
void ChooseBike(const Words& words) {
    const int index = WholeNumber(words[1]);
    if (index < 0 || index >= std::ssize(BikeDefs::list)) Fail("there is no bike " + words[1]);
    GameVars::playerBikeDefIndex = index;
}

// Without rivals, so that new runs don't depend on the old ones.
void Record(const Words&) {
    Game::record_player = true;
    Game::useLocalRuns = false;
}

void KeepRun(const Words&) {
    if (Player().playerRecording.list.empty()) Fail("nothing was recorded");
    // The reference is to the new entry in keptRuns, so the time is set there and not on the
    // player's own recording. It holds only until the next entry is added.
    PlayerRecording& run = keptRuns.emplace_back(Player().playerRecording);
    // The time is the count of recorded entries: 500 entries give 500.
    run.time = int(run.list.size());
}

void SaveRuns(const Words&) {
    // Replaces whatever runs were loaded. This has to come first, because the save takes no
    // arguments.
    PlayerRecordings::loadedRuns = keptRuns;
    PlayerRecordings::SaveRunsToBinary();
}

const Commands sideBikeCommands{
    {"reach", {1, 2, When::Running, Reach}},        {"choose-bike", {1, 1, When::Running, ChooseBike}},
    {"record", {0, 0, When::Always, Record}},       {"keep-run", {0, 0, When::Running, KeepRun}},
    {"save-runs", {0, 0, When::Running, SaveRuns}},
};

// Readings that go through Player() fail when no side-view bike is there; `started` and `rivals`
// can be read without one.
const Readings sideBikeReadings{
    {"started", [] { return NumberToText(GameVars::canStart); }},
    {"grounded", [] { return NumberToText(Player().wheelHitFloorTimer > 0); }},
    {"canslam", [] { return NumberToText(Player().canSlam); }},
    {"boost", [] { return NumberToText(Player().extraTopSpeedTimer); }},
    {"rolls", [] { return NumberToText(Player().stunts.levelFrontRolls + Player().stunts.levelBackRolls); }},
    {"rivals", [] { return NumberToText(GameObjects::CountByName("airacer")); }},
    {"recorded", [] { return NumberToText(double(Player().playerRecording.list.size())); }},
};

}  // namespace
