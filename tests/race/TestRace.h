// A race on a straight road without scenery, for tests that follow it tick by tick. Its obstacles and its
// traffic are its own, so that the game's can be tuned freely.
#pragma once
#include <gtest/gtest.h>

#include <string>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "MissionPackage/MissionType.h"
#include "MissionPackage/Missions.h"
#include "MobileSpecificPackage/MobileSpecific.h"
#include "TemporaryFolder.h"
#include "core/DataFiles.h"
#include "core/ExternalData.h"
#include "core/FreeRandom.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/Game_Tollander.h"
#include "level/Levels.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "platform/Files.h"
#include "platform/Stage.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "road_racing/GameRoad.h"
#include "road_racing/player/PlayerStates.h"
#include "shell/Game.h"
#include "shell/Gamepad.h"
#include "shell/KeyReader.h"

struct TestRoad {
    std::string_view mode = MissionType::RR_TIMETRIAL;
    std::string more = "";  // blocks and objects
    int seconds = 60;
};

class TestRace {
public:
    static constexpr int start = 250, finish = 9000, halfWidth = 1000, countdown = 90;

    TestRace() { Files::SetHomeFolder(folder.path); }  // the finish saves

    static void LoadData() {
        Vars::Override("AIminSpeedZOffset", "200");
        Vars::Override("AIminSpeedChangeArea", "300");
        Vars::InitOnce([] {});
        RoadData::LoadXMLOnce();
        RoadData::InitOnce();
        LoadVehicles();
        LoadObjects();
        GameRoad::InitOnce();
        Gamepad::InitOnce();
        MobileSpecific::InitAccelerometer();
        KeyReader::InitOnce();
        GameObjects::InitOnce(20);
        Missions::InitOnce();
    }

    static std::string Block(const std::string& type, int z, int length, const std::string& params) {
        return "<block btype='" + type + "' z='" + std::to_string(z) + "' dist='" + std::to_string(length) +
               "' params='" + params + "'/>";
    }

    static std::string Object(const std::string& type, int x, int z) {
        return "<obj type='" + type + "' id='it' x='" + std::to_string(x) + "' z='" + std::to_string(z) +
               "' scale='1'/>";
    }

    // The whole road climbs by one unit a segment.
    static std::string Hill() {
        return Block("splineheight", 0, 10000,
                     "splineheight_data=0+0+100+0.3+-3000+100+0.6+-6000+100+1+-10000+100");
    }

    static void MakeLevel(const TestRoad& road) {
        const auto whole = [](const char* type, const std::string& params) {
            return Block(type, 0, 10000, params);
        };
        const XmlDocument level("<level><road>" + whole("width", "width_width=1000") +
                                whole("bend", "bend_curve=0") + whole("surface", "surface_type=meadow") +
                                whole("edge", "edge_side=both,edge_type=meadow") +
                                whole("levelinfo", "levelinfo_background=1,level_time_1=10,level_time_2=" +
                                                       std::to_string(road.seconds)) +
                                Object("obj_checkpoint_start", 0, start) +
                                Object("obj_checkpoint_end", 0, finish) + road.more + "</road></level>");
        Levels::list.clear();
        Levels::list.emplace_back(std::make_unique<Level>())->FromXML(level.Root());
        Game::ResetEverything();
        Missions::GetCurrentMissionLevelObjective()->type = road.mode;
        FreeRandom::SetSeed(1);
    }

    static void Start(const TestRoad& road = {}) {
        MakeLevel(road);
        Game::camera.Reset();
        Game::BuildLevel();
        Game::InitSteadyCameraForLevel();
        Game::gameState = Game::gameState_Play;
        Game::pause = false;
        Game::levelTimer = 0;
        Game::InitLevelState(Game::levelState_LevelStart);
    }

    // The display of the race, which isn't there, lets it go.
    static void Tick(int ticks = 1) {
        for (int i = 0; i < ticks; ++i) {
            if (Game::levelTimer == countdown) LetGo();
            Game::UpdateGameplay();
        }
    }

    static void LetGo() {
        GameVars::canStart = true;
        GameVars::ClearRollingStart();
    }

    static GameObj& Bike() { return *GameVars::playerGO; }
    static GameObj& Rival(int number) { return *Game_Tollander::racerList[size_t(number)]; }

    // Gives the player the road: the rivals are far away.
    static GameObj& RideAlone(double speed = 2) {
        Tick(countdown);
        for (GameObj* rival : Game_Tollander::racerList)
            if (rival != GameVars::playerGO) rival->zpos = 20000;
        Bike().zvel = speed;
        return Bike();
    }

    // Lets the race go with the bike somewhere else, and what lies near it awake.
    static GameObj& PutBike(double x, double z, double speed) {
        LetGo();
        GameObj& bike = Bike();
        bike.xpos = x;
        bike.zpos = z;
        bike.ypos = bike.GetGroundY();
        bike.zvel = speed;
        bike.CheckLap();
        bike.UpdatePlayerNormalCamera();
        bike.PlayerUpdateCameraAfterCollision();
        GameRoad::UpdateGenerators(int(z) + 300);
        return bike;
    }

    static void StandAt(GameObj& vehicle, double x, double z) {
        vehicle.updateFunction = {};
        vehicle.xpos = x;
        vehicle.zpos = z;
        vehicle.ypos = vehicle.GetGroundY();
    }

private:
    static void LoadVehicles() {
        const XmlDocument vehicles(R"(<data><aicarbase speed="1"/>
            <aicar name="bike" scale="2" lanechange="2,5,6,2" aiclass="AiCarSportBikeRacer"/>
            <aicar name="car" clip="car" speed="0.4,0.6" lanechange="4,9,5,1" aiclass="AiCarTraffic"/>
            <aicar name="rally" clip="car" speed="0.5,0.7" aiclass="AiCarRallyCar"/>
            <aicar name="driverless" clip="car" aiclass="aicartraffic"/>
            <aicargroup name="mixed"><car type="car"/><car type="car"/><car type="rally"/></aicargroup>
            <aicargroup name="empty"/>
            <aicargroup name="unknown"><car type="sledge"/></aicargroup>
            <aicargroup name="driverless"><car type="driverless"/></aicargroup></data>)");
        AICarManager::DecodeXML(vehicles.Root());
    }

    // Beside the game's own, one for each kind, named after it, with two rectangles over each other.
    static void LoadObjects() {
        std::string text(DataFiles::GetText("Objects_Data.xml"));
        for (std::string kind : {"SmallObstacle", "Killer", "Cow", "Hump", "ApexJump", "Ramp", "BigRamp",
                                 "CarGroup", "CarWreck", "Breakable", "HorizCarEvent", "Checkpoint"})
            text.insert(
                text.rfind("</data>"),
                "<physobj name='" + kind + "' initfunction='InitRoadObject_" + kind +
                    "' hasphysics='false'><graphic clip='obj_inroad_barrier' frame='1' scale='1'/>"
                    "<collision points='-100,-30,100,0'/><collision points='-50,-30,50,0'/></physobj>");
        ExternalData::Load([] {});
        PhysObjs::objectDefs.InitFromXml(XmlDocument(text));
    }

    TemporaryFolder folder;
};

class Race : public testing::Test, public TestRace {
protected:
    static void SetUpTestSuite() { LoadData(); }
    void SetUp() override { Start(); }
    void TearDown() override { Stage::tilted.Send(0, 0, 0); }
};
