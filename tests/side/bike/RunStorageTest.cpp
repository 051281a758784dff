#include <gtest/gtest.h>

#include "LoopbackServer.h"
#include "PlayerRecordPackage/PlayerRecordings.h"
#include "TemporaryFolder.h"
#include "UIPackage/screens/small/UI_RunExplorer.h"
#include "core/Base64.h"
#include "core/Config.h"
#include "core/DataFiles.h"
#include "core/Services.h"
#include "platform/Compression.h"
#include "platform/Files.h"
#include "platform/dialogs/FileDialog.h"
#include "platform/web/Http.h"
#include "platform/web/Md5.h"
#include "ui/ScreenFixture.h"

namespace {

using Runs = PlayerRecordings;

const std::string getScript = "/Generic_Runs_Admin/GenericRuns_GetRun.php";

PlayerRecording MakeStoredRun() {
    PlayerRecording run;
    run.levelID = "7";
    run.time = 340;
    run.bike_id = 3;
    run.db_id = 9;
    run.NewItem().x = 55;
    return run;
}

void Settle() {
    ASSERT_TRUE(PassFramesUntil([] { return !Http::IsBusy(); }));
}

class RunStorage : public testing::Test {
protected:
    RunStorage() { Services::Override("runStorageHost", server.Address()); }

    LoopbackServer server;
    int calls = 0;
    const Runs::Callback count = [this] { ++calls; };
};

// The storage has three runs: 11 and 13 of level 2, and 12 of level 1.
class RunExplorer : public Screens {
protected:
    using Texts = std::vector<std::string>;
    static constexpr const char *refresh = "test1", *saveAll = "test2", *nextRun = "test3",
                                *deleteRun = "test4", *allRuns = "test5", *nextLevel = "test6";

    void SetUp() override {
        Screens::SetUp();
        Services::Override("runStorageHost", server.Address());
        server.On(getScript, {"levels=11,x,90,1,0,0,2,12,x,3660,4,0,0,1,13,x,150,7,0,0,2"});
        UI::StartTransitionImmediate("runexplorer");
    }

    static Texts LinesAfter(std::initializer_list<const char*> buttons) {
        for (const char* button : buttons) {
            Press(button);
            Settle();
        }
        return Current<UI_RunExplorer>().GetLines();
    }

    LoopbackServer server;
};

}  // namespace

TEST_F(RunStorage, ListsWholeGroupsAndKeepsTheListWhenThatFails) {
    server.On(getScript, {"levels=12,x,340,1,0,2,5,13,x,1,1,1,1"});
    Runs::GetAllRaceData(count);
    Settle();
    const LoopbackServer::Request request = server.Requests().at(0);
    EXPECT_EQ(request.method, "POST");
    EXPECT_EQ(request.target, getScript + "?func=GetAllRaceData&game_name=fenwarrow");
    EXPECT_EQ(request.form.Get("game_name"), "fenwarrow");
    ASSERT_EQ(Runs::serverTrackRaceDataList.size(), 1u);
    const PlayerRecording& run = Runs::serverTrackRaceDataList[0];
    EXPECT_EQ(std::tie(run.db_id, run.time, run.bike_id, run.bell_id, run.char_id, run.levelID),
              std::make_tuple(12, 340, 1, 0, 2, "5"));

    for (const LoopbackServer::Answer& answer : {LoopbackServer::Answer{"Fatal error"}, {"levels=", 500}}) {
        server.On(getScript, answer);
        Runs::GetAllRaceData(count);
        Settle();
    }
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(Runs::serverTrackRaceDataList.size(), 1u);
}

TEST_F(RunStorage, FetchesOneAfterTheOtherUntilOneCannotBeRead) {
    server.On(getScript, [data = MakeStoredRun().RunToString()](const LoopbackServer::Request& request) {
        const std::string id = request.form.Get("runid");
        if (id == "5") return LoopbackServer::Answer{"id=5"};
        return LoopbackServer::Answer{"id=" + id + "&data=" + (id == "6" ? data.substr(0, 12) : data)};
    });
    Runs::LoadRaceDataFromServer_IDList("4,5,9", count);
    Settle();
    EXPECT_EQ(calls, 1);
    ASSERT_EQ(Runs::loadedRuns.size(), 3u);
    EXPECT_TRUE(Runs::loadedRuns[1].list.empty());
    EXPECT_EQ(Runs::loadedRuns[2].db_id, 9);
    EXPECT_EQ(Runs::loadedRuns[2].list.at(0).x, 55);
    EXPECT_EQ(server.Requests()[0].target, getScript + "?func=GetRunByID&runid=4");

    Runs::LoadRaceDataFromServer_IDArray({4, 6, 9}, count);
    Settle();
    EXPECT_EQ(Runs::loadedRuns.size(), 1u);
    Runs::LoadRaceDataFromServer_IDArray({}, count);
    Settle();
    EXPECT_TRUE(Runs::loadedRuns.empty());
    EXPECT_EQ(server.Requests().size(), 5u);
    EXPECT_EQ(calls, 1);
}

TEST_F(RunStorage, EndsAChainThatWouldUseUpTheMemory) {
    PlayerRecording endless;  // as long as a reply may be; the third one is too much
    endless.list.resize(200'000);
    endless.actions.resize(400'000);
    server.On(getScript, {"id=1&data=" + endless.RunToString()});
    Runs::LoadRaceDataFromServer_IDArray(std::vector(50, 1), count);
    Settle();
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(Runs::loadedRuns.size(), 2u);
}

TEST_F(RunStorage, APageOrNothingIsNoRunAndNoList) {
    server.On(getScript, {"levels=12,x,340,1,0,2,5"});
    Runs::GetAllRaceData(count);
    Settle();
    for (const char* page :
         {"<html><a href='?a=1'>Log in</a></html>", "Log in at http://here/?a=1", "", "ok"}) {
        server.On(getScript, {page});
        Runs::GetAllRaceData(count);
        Settle();
        Runs::LoadRaceDataFromServer_IDArray({12}, count);
        Settle();
        EXPECT_TRUE(Runs::loadedRuns.empty()) << page;
    }
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(Runs::serverTrackRaceDataList.size(), 1u);
}

TEST_F(RunStorage, DeletesAndCanBeAskedAgainFromTheCallback) {
    server.On(getScript, {"levels="});
    Runs::DeleteRunByID(8, [this] { Runs::GetAllRaceData(count); });
    Settle();
    EXPECT_EQ(server.Requests().at(0).target, getScript + "?func=DeleteByID&raceid=8");
    EXPECT_EQ(calls, 1);
}

TEST_F(RunStorage, SignsASubmissionWithASaltThatIsNotSent) {
    Services::Override("runStorageSalt", "pepper");
    Runs::SubmitRecording(MakeStoredRun());
    Settle();
    const Form sent = server.Requests("/Generic_Runs_Admin/GenericRuns_AddRun.php").at(0).form;
    EXPECT_EQ(sent.fields.size(), 11u);
    EXPECT_EQ(sent.Get("data"), MakeStoredRun().RunToString());
    EXPECT_EQ(sent.Get("hash"),
              Md5("marrelfenwarrow3403007" + sent.Get("data") + "1" + sent.Get("timeStamp") + "pepper"));
    EXPECT_EQ(sent.Encode().find("pepper"), std::string::npos);
}

TEST_F(RunExplorer, ListsTheRunsWithTheirTimesAndByLevel) {
    EXPECT_EQ(LinesAfter({nextRun, deleteRun}), Texts{});
    EXPECT_EQ(LinesAfter({refresh, nextRun}),
              (Texts{"dbid:11  levelid:2  carID:1  time= 00.01:50",
                     "---->dbid:12  levelid:1  carID:4  time= 01.01:00",
                     "dbid:13  levelid:2  carID:7  time= 00.02:50", "average time= 00.21:66"}));
    EXPECT_EQ(LinesAfter({nextLevel}).size(), 3u);
    EXPECT_EQ(Node("text1").GetText(), "Only Showing Level ID:2");
    EXPECT_EQ(LinesAfter({nextLevel}), Texts{});
    EXPECT_TRUE(LinesAfter({allRuns, nextRun, nextRun, nextRun}).at(0).starts_with("---->dbid:11"));
    EXPECT_EQ(Press("btn_back"), "title");
}

TEST_F(RunExplorer, ShowsOnlyWhatHasRoomOnThePage) {
    std::string levels = "levels=7,x,1,0,0,0," + std::string(100000, 'a');
    for (int i = 0; i < 5000; ++i) levels += ",8,x,1,0,0,0,1";
    server.On(getScript, {levels});
    const Texts lines = LinesAfter({refresh});
    EXPECT_GT(lines.size(), 15u);
    EXPECT_LT(lines.size(), 25u);
    EXPECT_LT(lines.at(0).size(), 100u);
}

TEST_F(RunExplorer, DeletesTheRunThatIsMarkedAndNoOther) {
    LinesAfter({refresh, nextLevel, nextRun, nextRun, deleteRun});
    EXPECT_EQ(server.Requests().size(), 1u);
    LinesAfter({nextRun, nextRun, deleteRun});
    ASSERT_EQ(server.Requests().size(), 3u);
    EXPECT_EQ(server.Requests()[1].form.Get("raceid"), "13");
    EXPECT_EQ(server.Requests()[2].form.Get("func"), "GetAllRaceData");
}

TEST_F(RunExplorer, SavesAllRunsAsTheRunsFile) {
    server.On(getScript, [data = MakeStoredRun().RunToString()](const LoopbackServer::Request& request) {
        return LoopbackServer::Answer{"levels=4,x,1,0,0,0,1,9,x,1,0,0,0,2&data=" + data +
                                      "&id=" + request.form.Get("runid")};
    });
    FileDialog::user = [this](const std::string&) { return home / "runs.bin"; };
    LinesAfter({nextLevel, saveAll});
    ASSERT_TRUE(PassFramesUntil([] { return !FileDialog::IsOpen(); }));
    DataFiles::Replace("runs.bin", Files::Read(home / "runs.bin").value());
    Config::useLocalRuns = true;
    Runs::InitOnce();
    ASSERT_EQ(Runs::loadedRuns.size(), 2u);
    EXPECT_EQ(Runs::loadedRuns[1].db_id, 9);
}

TEST_F(RunExplorer, HoldsItsButtonsOnlyWhileAnAnswerMayCome) {
    const Texts listed = LinesAfter({refresh});
    Runs::patienceMs = 200;
    for (const LoopbackServer::Answer& answer :
         {LoopbackServer::Answer{.silent = true}, {"Fatal error"}, {"", 500}}) {
        server.On(getScript, answer);
        for (const char* button : {refresh, deleteRun}) {
            Press(button);
            Press(nextRun);
            Settle();
            EXPECT_EQ(LinesAfter({}), listed);
            EXPECT_NE(LinesAfter({nextRun}), listed);
            Press(allRuns);
        }
    }
}

TEST_F(RunExplorer, FindsAnAnswerThatCameWhileItWasClosed) {
    Press(refresh);
    Press("btn_back");
    UI::StartTransitionImmediate("credits");
    Settle();
    UI::StartTransitionImmediate("runexplorer");
    EXPECT_EQ(LinesAfter({}).size(), 4u);
}

TEST(RunsFile, HasItsBytesAndIsReadOnlyForLocalRuns) {
    const TemporaryFolder folder;
    Config::isRoadGame = false;
    const std::string path = std::string(folder.path) + "/runs.bin";
    std::string offered;
    FileDialog::user = [&](const std::string& suggestion) {
        offered = suggestion;
        return path;
    };
    Runs::loadedRuns = {MakeStoredRun(), MakeStoredRun()};
    Runs::SaveRunsToBinary();
    ASSERT_TRUE(PassFramesUntil([] { return !FileDialog::IsOpen(); }));
    EXPECT_TRUE(offered.ends_with("/data/2d/runs.bin")) << offered;
    const std::string file = Files::Read(path).value();
    std::vector<uint8_t> bytes =
        Compression::Uncompress(std::vector<uint8_t>(file.begin(), file.end()), 999).value();
    const std::string head = "0001370000015400000003000000000000000000000009";
    const std::string sampled = "000000000000000100370000C90000C9000000";
    EXPECT_EQ(Base64::encode(bytes), "00000002" + head + sampled + head + sampled);

    Runs::loadedRuns.clear();
    DataFiles::Replace("runs.bin", file);
    Runs::InitOnce();
    EXPECT_TRUE(Runs::loadedRuns.empty());
    Config::useLocalRuns = true;
    Runs::InitOnce();
    ASSERT_EQ(Runs::loadedRuns.size(), 2u);
    EXPECT_EQ(Runs::loadedRuns[1].levelID, "7");
    EXPECT_EQ(Runs::loadedRuns[1].bike_id, 3);

    bytes.pop_back();
    const std::vector<uint8_t> cut = Compression::Compress(bytes);
    DataFiles::Replace("runs.bin", {cut.begin(), cut.end()});
    Runs::InitOnce();
    EXPECT_EQ(Runs::loadedRuns.size(), 1u);
}
