#include "BikeScene.h"
#include "LoopbackServer.h"
#include "PlayerRecordPackage/PlayerRecordings.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "UIPackage/screens/UI_LevelComplete.h"
#include "core/ByteArray.h"
#include "core/Services.h"
#include "modes2d/bike/rivals/AIPlayer.h"
#include "modes2d/bike/rivals/RecordedRivals.h"
#include "platform/web/Http.h"

namespace {

// One pixel an item along the floor.
PlayerRecording MakeRivalsRun(int items, const std::string& level = "1") {
    PlayerRecording run;
    run.levelID = level;
    for (int i = 0; i < items; ++i) run.NewItem() = {.x = double(i), .y = 265};
    return run;
}

class Rivals : public BikeScene {
protected:
    static AIPlayer& Add(const PlayerRecording& run, double seconds) {
        return AIPlayer::InitAIPlayer(GameObjects::AddObj(0, 0, 0), run, seconds);
    }

    static void Override(std::initializer_list<const char*> namesOfZeros) {
        for (const char* name : namesOfZeros) Vars::Override(name, "0");
        Vars::InitOnce([] {});
    }

    static std::multiset<double> GetTimes() {
        std::multiset<double> times;
        for (const GameObj* go : GameObjects::GetGameObjListByName("airacer"))
            times.insert(std::round(600 / go->kind.Find<AIPlayer>()->aiPositionVel / 60));
        return times;
    }
};

}  // namespace

TEST_F(Rivals, KeepTheirPaceAfterABoostAtTheStartAndRestAtTheEnd) {
    Override({"uiCatchup_MinusMaxS", "uiCatchup_MaxS"});
    StartRiding();
    PlayerRecording run = MakeRivalsRun(1200);
    run.actions = {{.pos = 600}, {.pos = 700}};
    AIPlayer& rival = Add(run, 20);
    GameVars::canStart = false;
    Tick(10);
    EXPECT_EQ(rival.aiPosition, 0);

    GameVars::canStart = true;
    Tick(600);
    EXPECT_NEAR(rival.aiPosition, 614.975, 1e-6);
    EXPECT_NEAR(rival.go->xpos, 613.975, 1e-6);
    EXPECT_TRUE(rival.playerRecording.actions[0].done);
    EXPECT_FALSE(rival.playerRecording.actions[1].done);
    EXPECT_EQ(GameVars::playerRacePosition, 1);
    Tick(620);
    EXPECT_EQ(rival.go->xpos, 1199);
}

TEST_F(Rivals, CatchUpWithThePlayer) {
    Override({"ai_intital_boost_max"});
    for (const auto& [lead, gain] : {std::pair{2000.0, 0.015}, {1000, 0.0141}, {0, -0.0009}}) {
        StartRiding();
        Move({lead - Bike().xpos, 0});
        AIPlayer& rival = Add(MakeRivalsRun(1200), 20);
        Tick();
        EXPECT_NEAR(rival.aiPosition - 1, gain, 1e-5) << lead;
    }
}

TEST_F(Rivals, OnlyASlamSlowsThem) {
    Override({"uiCatchup_MinusMaxS", "uiCatchup_MaxS", "ai_intital_boost_max"});
    StartRiding();
    AIPlayer& rival = Add(MakeRivalsRun(1200), 200);
    Tick(5);
    Move({0, -400});
    Tick(36);
    EXPECT_EQ(rival.hitByPlayerTimer, 0);
    EXPECT_TRUE(rival.isSlamTarget);

    Tap(jump);
    for (int tick = 0; tick < 20 && rival.hitByPlayerTimer == 0; ++tick) Tick();
    EXPECT_EQ(rival.hitByPlayerTimer, 49);
    EXPECT_GE(Particles::CountActive(), 25);
    const double before = rival.aiPosition;
    Tick(10);
    EXPECT_NEAR(rival.aiPosition - before, 0.4, 1e-9);
    EXPECT_FALSE(rival.isSlamTarget);
}

TEST_F(Rivals, LosePiecesOnceInASlamHoweverMuchOfTheBikeStrikes) {
    StartRiding();
    AIPlayer& rival = Add(MakeRivalsRun(1200), 200);
    Move({0, -400});
    Tick(40);
    for (PlayerRecordingItem& item : rival.playerRecording.list) item.y = Bike().ypos;
    Tap(jump);
    Tick(5);
    EXPECT_GT(rival.hitByPlayerTimer, 0);
    EXPECT_EQ(Particles::CountActive(), 25);
}

TEST_F(Rivals, ComeFromTheRunsOfTheLevelWithItsTimes) {
    Define(Plain("LevelInfo", "",
                 R"(<parameter name="level_aitime_1" def=""/><parameter name="level_aitime_2" def=""/>)"));
    PlayerRecordings::loadedRuns = {MakeRivalsRun(600), MakeRivalsRun(600, "2"), MakeRivalsRun(600),
                                    MakeRivalsRun(600)};
    PlayerRecordings::loadedRuns[0].bike_id = 1000;
    StartRiding(Obj("LevelInfo", "info", 0, 0, "level_aitime_1=60,level_aitime_2=90"));
    EXPECT_EQ(GetTimes(), (std::multiset<double>{60, 75, 90}));
    StartRiding(Obj("LevelInfo", "info", 0, 0, "level_aitime_1=,level_aitime_2=0"));
    EXPECT_EQ(GetTimes(), (std::multiset<double>{10, 15, 20}));
}

TEST_F(Rivals, RideWhereARecordedPlayerRode) {
    Game::record_player = true;
    StartRiding();
    Hold(up);
    Tick(40);
    Tap(jump);
    Tick(60);
    const PlayerRecording ride = Player().playerRecording;
    ASSERT_EQ(ride.list.size(), 101u);
    ASSERT_EQ(ride.actions.size(), 2u);
    EXPECT_EQ(ride.actions[0].action, PlayerRecordAction::ACTION_BODYOFFSET);
    EXPECT_EQ(ride.actions[1], (PlayerRecordAction{40, PlayerRecordAction::ACTION_JUMP}));

    ByteArray bytes;
    ride.RunDataToByteArray_Compressed(bytes);
    EXPECT_EQ(bytes.bytes.size(), 8u + 20 * 2 + 11 * 13);
    PlayerRecording sampled;
    ASSERT_TRUE(sampled.RunDataFromByteArray_Compressed(bytes));
    AIPlayer& rival = Add(sampled, 2);
    rival.aiPosition = 8.5;
    Tick();
    const PlayerRecordingItem& then = ride.list[68];
    EXPECT_AT(Point(rival.go->xpos, rival.go->ypos), then.x, then.y, 4);
    EXPECT_AT(Point(rival.go->xpos2, rival.go->ypos2), then.x + 46, then.y + 18, 10);
}

TEST_F(Rivals, NothingIsRecordedUnlessAskedFor) {
    StartRiding();
    Tap(jump);
    EXPECT_TRUE(Player().playerRecording.list.empty());
    EXPECT_TRUE(Player().playerRecording.actions.empty());
}

TEST_F(Rivals, RideARunThatWasSubmittedToTheStorage) {
    LoopbackServer server;
    Services::Override("runStorageHost", server.Address());
    Game::record_player = true;
    StartRiding();
    Tick(600);
    server.On("/Generic_Runs_Admin/GenericRuns_AddRun.php", {"lastid=4&error="});
    UIX_Instance button;
    UI_LevelComplete::UIX_buttonSubmit(button);
    ASSERT_TRUE(PassFramesUntil([] { return !Http::IsBusy(); }));
    EXPECT_FALSE(button.visible);

    const Text data = server.Requests().at(0).form.Get("data");
    server.On("/Generic_Runs_Admin/GenericRuns_GetRun.php", [&](const LoopbackServer::Request& request) {
        const bool isListing = request.form.Get("func") == "GetAllRaceData";
        return LoopbackServer::Answer{isListing ? "levels=3,x,0,0,0,0,2,4,x,0,0,0,0,1" : "data=" + data};
    });
    PlayerRecordings::GetAllRaceData(RecordedRivals::GetAllRaceDataCB);
    ASSERT_TRUE(PassFramesUntil([] { return !Http::IsBusy(); }));
    EXPECT_EQ(server.Requests().back().form.Get("runid"), "4");
    EXPECT_EQ(GetTimes(), std::multiset<double>{10});
}

TEST_F(Rivals, WheelsOfTheirOwnAreNotTakenForThePlayers) {
    StartRiding();
    AIPlayer& rival = Add(MakeRivalsRun(10), 20);
    rival.InitAIBikeDef(2);
    ASSERT_EQ(rival.bikeWheels.size(), 2u);
    EXPECT_AT(rival.bikeWheels[0]->GetBody().GetPosition(), -35, 16, 0);
    EXPECT_AT(rival.bikeWheels[1]->GetBody().GetPosition(), 40, 15, 0);
    EXPECT_FALSE(SidePlayer::Of(rival.bikeWheels[0]));
    EXPECT_TRUE(Player().HasBothWheels());
}

TEST_F(Rivals, LeaveAWreckMarkedWithThePlaceThatItHas) {
    LoadArt();
    StartRiding();
    Add(MakeRivalsRun(1200), 2);
    Tick(30);
    Player().PlayerExplode();
    Tick(2);
    std::vector<double> marks;
    GameObjects::ForEachActive([&](GameObj& go) {
        if (go.dobj == GraphicObjects::GetDisplayObjByName("PosMarker")) marks.push_back(go.frame);
    });
    EXPECT_EQ(marks, std::vector<double>{1});
}
