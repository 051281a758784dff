#include "modes2d/bike/rivals/RecordedRivals.h"

#include <cmath>

#include "PlayerRecordPackage/PlayerRecordings.h"
#include "core/Config.h"
#include "core/Utils.h"
#include "level/EdObj.h"
#include "level/Levels.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "modes2d/bike/rivals/AIPlayer.h"
#include "objects/GameObjects.h"

namespace {

constexpr double usualFastest = 10, usualSlowest = 20;  // seconds

bool IsOfCurrentLevel(const PlayerRecording& run) {
    return Levels::GetCurrent() && run.levelID == Levels::GetCurrent()->id;
}

double GetSeconds(const char* parameter, double usual) {
    for (const auto& placed : Levels::GetCurrent()->instances) {
        if (placed->typeName != "LevelInfo") continue;
        const double seconds = placed->objParameters.GetValueNumber(parameter);
        return std::isfinite(seconds) && seconds > 0 ? seconds : usual;
    }
    return usual;
}

}  // namespace

void RecordedRivals::AddCars() {
    if (Config::useLocalRuns) loadedRunsCB_LocalData();
}

void RecordedRivals::loadedRunsCB_LocalData() {
    aiGenerateList.clear();
    for (const PlayerRecording& run : PlayerRecordings::loadedRuns)
        if (IsOfCurrentLevel(run)) aiGenerateList.push_back(run);
    GenerateAIPlayersFromList();
}

void RecordedRivals::GetAllRaceDataCB() {
    std::vector<int> ids;
    for (const PlayerRecording& run : PlayerRecordings::serverTrackRaceDataList)
        if (IsOfCurrentLevel(run)) ids.push_back(run.db_id);
    if (!ids.empty()) PlayerRecordings::LoadRaceDataFromServer_IDArray(ids, loadedRunsCB);
}

void RecordedRivals::loadedRunsCB() {
    aiGenerateList = PlayerRecordings::loadedRuns;
    GenerateAIPlayersFromList();
}

void RecordedRivals::GenerateAIPlayersFromList() {
    if (aiGenerateList.empty()) return;
    if (BikeDefs::list.empty()) return Utils::traceerror("there is no bike for the rivals");
    const double fastest = GetSeconds("level_aitime_1", usualFastest);
    const double slowest = GetSeconds("level_aitime_2", usualSlowest);

    std::vector<const PlayerRecording*> order;
    for (PlayerRecording& run : aiGenerateList) {
        run.time = int(run.list.size());
        order.push_back(&run);
    }
    Utils::RandomiseArray(order, 500);
    for (size_t i = 0; i < order.size(); ++i) {
        const double share = i == 0 ? 0 : double(i) / double(order.size() - 1);
        AIPlayer::InitAIPlayer(GameObjects::AddObj(0, 0, 0), *order[i],
                               Utils::ScaleBetween(fastest, slowest, share));
    }
}
