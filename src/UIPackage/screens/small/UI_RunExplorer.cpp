#include "UIPackage/screens/small/UI_RunExplorer.h"

#include "PlayerRecordPackage/PlayerRecordings.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "UIPackage/screens/small/ListText.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "level/Levels.h"

namespace {

std::string GetLevelId(int levelIndex) {
    const Level* level = Levels::GetLevel(levelIndex);
    return level ? level->id : "";
}

std::string Describe(const PlayerRecording& run) {
    return "dbid:" + std::to_string(run.db_id) + "  levelid:" + run.levelID +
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
    StartPage("page_run_explorer");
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

std::vector<PlayerRecording> UI_RunExplorer::GetCurrentDisplayList() const {
    std::vector<PlayerRecording> runs = PlayerRecordings::serverTrackRaceDataList;
    if (mode == Mode::OneLevel)
        std::erase_if(
            runs, [id = GetLevelId(levelIndex)](const PlayerRecording& run) { return run.levelID != id; });
    return runs;
}

std::vector<std::string> UI_RunExplorer::GetLines() const {
    std::vector<std::string> lines;
    double allTicks = 0;
    for (const PlayerRecording& run : GetCurrentDisplayList()) {
        lines.push_back((lines.size() == currentIndex ? "---->" : "") + Describe(run));
        allTicks += run.time;
    }
    if (lines.empty()) return lines;
    const int average = ToInt(allTicks / double(lines.size()));
    lines.push_back("average time= " + Utils::CounterToMinutesSecondsMilisecondsString(average));
    return lines;
}

void UI_RunExplorer::RenderLists(const ColorTransform& tint) const {
    constexpr double left = 200, firstY = 50, linePitch = 25, gapAboveAverage = 30;
    const std::vector<std::string> lines = GetLines();
    for (size_t i = 0; i < lines.size(); ++i) {
        const double y = firstY + linePitch * double(i) + (i + 1 == lines.size() ? gapAboveAverage : 0);
        RenderListText(left, y, lines[i], TextRenderer::JUSTIFY_LEFT, tint);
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
    const std::vector<PlayerRecording> runs = GetCurrentDisplayList();
    if (!*canPress || currentIndex >= runs.size()) return;
    const auto release = HoldButtons();
    const auto refresh = [release] { PlayerRecordings::GetAllRaceData(release, release); };
    PlayerRecordings::DeleteRunByID(runs[currentIndex].db_id, refresh, release);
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
    UI::StartTransition("title");
}
