#include "UIPackage/screens/small/UI_RunExplorer.h"

#include "PlayerRecordPackage/PlayerRecordings.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "UIPackage/screens/small/ListText.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "level/Levels.h"

namespace {

std::string GetLevelId(int levelIndex) {
    const Level* level = Levels::GetLevel(levelIndex);
    return level ? level->id : "";
}

const std::string averageLabel = "average time= ";
constexpr double runsLeft = 200, firstRunY = 50, runPitch = 25, gapAboveAverage = 30;

// How many lines have room on the page, when they end so far below the last.
constexpr size_t CountRoom(double below) {
    return size_t((Defs::displayarea_h - firstRunY - below) / runPitch) + 1;
}

std::string Describe(const PlayerRecording& run) {
    constexpr size_t longestId = 40;  // the storage may send any text
    return "dbid:" + std::to_string(run.db_id) + "  levelid:" + run.levelID.substr(0, longestId) +
           "  carID:" + std::to_string(run.bike_id) +
           "  time= " + Utils::CounterToMinutesSecondsMilisecondsString(run.time);
}

void FetchAndSaveListedRuns() {
    std::vector<int> ids;
    for (const PlayerRecording& run : PlayerRecordings::serverTrackRaceDataList) ids.push_back(run.db_id);
    if (!ids.empty())
        PlayerRecordings::LoadRaceDataFromServer_IDArray(ids, PlayerRecordings::SaveRunsToBinary);
}

}  // namespace

void UI_RunExplorer::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("btn_back", "title");
    AddButton("test1", [this] { Refresh(); });
    AddButton("test2", [this] { SaveAll(); });
    AddButton("test3", [this] { SelectNext(); });
    AddButton("test4", [this] { DeleteSelected(); });
    AddButton("test5", [this] { ShowAllRuns(); });
    AddButton("test6", [this] { ShowNextLevel(); });
    Appear("btn_back", UIX_GameObj::EDGE_TOP, 0);
    StartAnimations();
    if (UIX_Instance* background = Child("bg")) {
        background->renderFunction = [this](UIX_Instance& node, int, const Matrix3D& matrix,
                                            const ColorTransform& tint) {
            node.RenderPicture(matrix, tint);
            RenderLists(tint);
        };
    }
}

std::vector<const PlayerRecording*> UI_RunExplorer::GetCurrentDisplayList(size_t most) const {
    const std::string id = GetLevelId(levelIndex);
    std::vector<const PlayerRecording*> runs;
    for (const PlayerRecording& run : PlayerRecordings::serverTrackRaceDataList) {
        if (runs.size() == most) break;
        if (mode == Mode::AllRuns || run.levelID == id) runs.push_back(&run);
    }
    return runs;
}

std::vector<std::string> UI_RunExplorer::GetLines() const {
    std::vector<std::string> lines;
    double allTicks = 0;
    for (const PlayerRecording* run : GetCurrentDisplayList(CountRoom(0))) {
        lines.push_back((lines.size() == currentIndex ? "---->" : "") + Describe(*run));
        allTicks += run->time;
    }
    if (lines.empty() || lines.size() >= CountRoom(gapAboveAverage)) return lines;
    const int average = ToInt(allTicks / double(lines.size()));
    lines.push_back(averageLabel + Utils::CounterToMinutesSecondsMilisecondsString(average));
    return lines;
}

void UI_RunExplorer::RenderLists(const ColorTransform& tint) const {
    const std::vector<std::string> lines = GetLines();
    for (size_t i = 0; i < lines.size(); ++i) {
        const double gap = lines[i].starts_with(averageLabel) ? gapAboveAverage : 0;
        RenderListText(runsLeft, firstRunY + runPitch * double(i) + gap, lines[i], TextRenderer::JUSTIFY_LEFT,
                       tint);
    }
}

std::function<void()> UI_RunExplorer::HoldButtons() {
    *canPress = false;
    return [flag = canPress] { *flag = true; };
}

void UI_RunExplorer::Refresh() {
    if (!*canPress) return;
    const auto release = HoldButtons();
    PlayerRecordings::GetAllRaceData(release, release);
}

void UI_RunExplorer::SaveAll() const {
    if (*canPress) PlayerRecordings::GetAllRaceData(FetchAndSaveListedRuns);
}

void UI_RunExplorer::SelectNext() {
    if (*canPress && ++currentIndex >= PlayerRecordings::serverTrackRaceDataList.size()) currentIndex = 0;
}

void UI_RunExplorer::DeleteSelected() {
    const std::vector<const PlayerRecording*> runs = GetCurrentDisplayList(currentIndex + 1);
    if (!*canPress || currentIndex >= runs.size()) return;
    const auto release = HoldButtons();
    const auto refresh = [release] { PlayerRecordings::GetAllRaceData(release, release); };
    PlayerRecordings::DeleteRunByID(runs[currentIndex]->db_id, refresh, release);
}

void UI_RunExplorer::ShowAllRuns() {
    mode = Mode::AllRuns;
    currentIndex = 0;
    Write("text1", "All runs");
}

void UI_RunExplorer::ShowNextLevel() {
    mode = Mode::OneLevel;
    if (++levelIndex >= std::ssize(Levels::list)) levelIndex = 0;
    currentIndex = 0;
    Write("text1", "Only Showing Level ID:" + GetLevelId(levelIndex));
}

void UI_RunExplorer::buttonLayoutPressed(int layoutIndex) {
    GameVars::CurrentControlLayoutIndex = layoutIndex;
    SaveData::Save();
    UI::StartTransition("title");
}
