// What is seen of a race: weather, slipstream, maps and the HUD. To look at the pictures, name a folder for
// them in the environment variable PICTURES.
#include <cmath>
#include <cstdlib>

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "LoadedArt.h"
#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "core/SpeedDial.h"
#include "core/Utils.h"
#include "game/hud/HudController.h"
#include "level/EdLine.h"
#include "platform/Canvas.h"
#include "race/TestRace.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "road_racing/scripted/ScriptedRacer.h"
#include "road_racing/vehicles/Crashes.h"
#include "road_racing/vehicles/VehicleSprites.h"
#include "road_racing/weather/Weather.h"
#include "shell/EngineDebug.h"

namespace {

constexpr Rectangle everywhere = Defs::screenRect;

// The box must have whole coordinates and lie inside the picture, since the sum is divided by its
// area and not by the number of pixels read.
double Mean(const Bitmap& picture, const Rectangle& box, int channel = 1) {
    double sum = 0;
    for (int y = int(box.y); y < box.Bottom(); ++y)
        for (int x = int(box.x); x < box.Right(); ++x) sum += picture.At(x, y)[channel];
    return sum / (box.width * box.height);
}

// How many pixels differ clearly.
int CountChanged(const Bitmap& one, const Bitmap& other, const Rectangle& box = everywhere) {
    int changed = 0;
    for (int y = int(box.y); y < box.Bottom(); ++y)
        for (int x = int(box.x); x < box.Right(); ++x)
            changed += std::abs(one.At(x, y)[0] - other.At(x, y)[0]) +
                           std::abs(one.At(x, y)[1] - other.At(x, y)[1]) >
                       24;
    return changed;
}

// Both functions below take the place of those in LoadedArt, so they have to call them. The art is
// loaded once and shared by the whole suite, while each test starts a level of its own, which
// TearDown stops.
class RacePictures : public LoadedArt, public TestRace {
protected:
    static void SetUpTestSuite() {
        UIX::InitOnce();
        LoadedArt::SetUpTestSuite();
        UIX::CreateDisplayObjs();
        LoadData();
    }

    void TearDown() override {
        LoadedArt::TearDown();
        Game::StopLevel();
    }

    // On a stage of the game, for its scenery; well after the countdown.
    static void StartStage(int number, std::string_view mode = MissionType::RR_PRACTICE) {
        Levels::LoadAll();
        Game::ResetEverything();
        Levels::currentIndex = number - 1;
        Missions::GetCurrentMissionLevelObjective()->type = mode;
        FreeRandom::SetSeed(1);
        Game::StartLevel();
        Tick(8 * 60);
    }

    static void StartOnTestRoad(const TestRoad& road) {
        MakeLevel(road);
        Game::StartLevel();
        Tick(8 * 60);
    }

    // Lets the camera find the slope; outside of a frame nothing is drawn.
    static void Settle() {
        for (int i = 0; i < 60; ++i) GameRoad::Render();
    }

    // The overlay is drawn between the road and the HUD, and the shader is set again as the
    // overlay may have changed it. It is a plain function pointer, so lambdas given here can't
    // capture. No tick passes, so two pictures differ by what the test has changed in between.
    static Bitmap Road(void (*overlay)() = [] {}) {
        return Picture([overlay] {
            GameRoad::Render();
            overlay();
            gpu::SetCurrentShader("colormul");
            Game::hudController.Render();
        });
    }

    // Unlike Road, this goes through the game's own rendering, with the effects that it lays over
    // the picture.
    static Bitmap Frame() {
        Game::Render();
        return gpu::gpuContext->ReadBack();
    }

    // The picture is handed back, so a call can be wrapped around one in the middle of an
    // expression.
    static Bitmap Keep(const std::string& name, Bitmap picture) {
        if (const char* folder = std::getenv("PICTURES")) picture.SavePng(folder + ("/" + name + ".png"));
        return picture;
    }

    // The same view before and after three seconds of that weather.
    static std::pair<Bitmap, Bitmap> RideInto(const std::string& weather, int stage, double z = 900) {
        constexpr double speed = 2.3;
        StartStage(stage);
        // One zone over the whole road takes the place of the stage's own. InitForLevel has to
        // come after it, as it reads the zones.
        GameRoad::road.infoZones = {{{0, 10000}, weather, 1}};
        Weather::InitForLevel();
        PutBike(0, z, 0);
        Tick();
        Settle();
        const Bitmap before = Road();
        // The ride ends where it began to be looked at: for z = 900 it starts 181 steps of 2.3
        // before, near 484. The bike is put in its place in each tick, so neither bumps nor a loss
        // of speed can shift the second view. A z below about 420 would start before the road.
        for (int tick = -180; tick <= 0; ++tick) {
            PutBike(0, z + (tick - 1) * speed, speed);
            Bike().state = playerState_Ride;
            Tick();
            Weather::Update();
        }
        PutBike(0, z, 0);
        Settle();
        return {before, Keep(weather, Road(Weather::RenderOverlay))};
    }
};

}  // namespace

TEST_F(RacePictures, RainAndATunnelDarkenTheWholePicture) {
    for (auto [weather, stage, z] : {std::tuple{"rain", 5, 900}, {"tunnel", 4, 4900}}) {
        const auto [before, after] = RideInto(weather, stage, z);
        // One box touches the upper edge and the other the lower right corner of the 800 by 512
        // pixels, so a shade that doesn't reach the borders is noticed.
        for (const Rectangle& corner : {Rectangle{200, 0, 60, 40}, {740, 504, 60, 8}})
            EXPECT_NEAR(Mean(after, corner) / Mean(before, corner), 0.7, 0.08) << weather;
    }
}

TEST_F(RacePictures, SnowWindAndSprayAreSeen) {
    for (auto [weather, stage] : {std::pair{"snow", 12}, {"wind", 2}, {"spray_left", 3}, {"roaddebris", 1}}) {
        const auto [before, after] = RideInto(weather, stage);
        EXPECT_GT(CountChanged(before, after), 500) << weather;
    }
}

TEST_F(RacePictures, ASlipstreamShowsAndFillsTheTankRightBehindARival) {
    StartStage(1, MissionType::RR_HEADTOHEAD);
    GameObj& bike = PutBike(0, 400, 0);
    // The rival far aside has to come first: the tank isn't emptied in between, and after the
    // draft it would no longer be at 0.
    for (auto [aside, isDrafting] : {std::pair{700, false}, {60, true}}) {
        StandAt(Rival(0), aside, bike.zpos + 12);
        Settle();
        const Bitmap before = Frame();
        for (int tick = 0; tick < 20; ++tick) bike.PlayerCalculateDrafting();
        EXPECT_EQ(bike.turboChargeLevel > 0, isDrafting);
        EXPECT_EQ(CountChanged(before, Keep("drafting", Frame())) > 3000, isDrafting);
    }
}

TEST_F(RacePictures, AMapHangsFromItsCorner) {
    // It is static so that the lambdas below can use it without capturing it, as Road needs plain
    // functions.
    static constexpr Point corner{210, 110};  // clear of the HUD
    StartStage(2, MissionType::RR_TIMETRIAL);
    // Amid the rivals of a time trial there is something to show on each of the maps.
    PutBike(0, Rival(3).zpos + 8, 0);
    Tick();
    Settle();
    GameRoad::InitTopDownMiniMap();
    const Bitmap plain = Road();
    const std::pair<const char*, void (*)()> maps[] = {
        {"minimap", [] { GameRoad::RenderTopDownMiniMap(corner); }},
        {"minimap1", [] { GameRoad::RenderTopDownMiniMap1(corner); }},
        {"radar", [] { GameRoad::RenderMiniMap(corner); }}};
    for (const auto& [name, render] : maps) {
        const Bitmap picture = Keep(name, Road(render));
        const int all = CountChanged(plain, picture);
        EXPECT_GT(all, 2000) << name;
        // The corner is the upper right one: nearly all that changes lies to the left of it and
        // below, with 10 pixels to spare.
        EXPECT_GT(CountChanged(plain, picture, {0, corner.y - 10, corner.x + 10, 400}), 0.98 * all) << name;
    }
}

TEST_F(RacePictures, APickupTintsThePictureInItsHueForNineTicks) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE, .more = Object("obj_pickup_turbo", 0, 3000)});
    // The bike is 1 short of the turbo and moves 2 a tick, so the very next tick takes it.
    PutBike(0, 2999, 2);
    Settle();
    // A piece of plain sky at the top, where the ride itself changes little between the pictures.
    const Rectangle sky{300, 0, 100, 20};
    const Bitmap before = Frame();
    Tick();
    const Bitmap tinted = Keep("pickup", Frame());
    EXPECT_GT(Mean(tinted, sky, 0), Mean(before, sky, 0) + 5);
    EXPECT_LT(Mean(tinted, sky, 2), Mean(before, sky, 2) - 5);
    // The tick of the pickup sets the timer to 9. Eight more leave 1, and one more ends the tint.
    Tick(8);
    EXPECT_EQ(Game::hudController.gotPickupTimer, 1);
    Tick();
    EXPECT_NEAR(Mean(Frame(), sky, 2), Mean(before, sky, 2), 2);
}

TEST_F(RacePictures, ABarIsCutOffAtItsLevel) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    Game::hudController.pageInst->AddDynamicInstanceFromXML(
        R"(<instance component="Component_Hud_Health" pos="200,200,0" scale="1,1" alpha="1"/>)", "health");
    // The bar is added to the page first, as this looks for it there.
    Game::hudController.InitHealthBar();
    // Both bars are driven through a pointer to their value. The other value stays as it is
    // meanwhile, so the change comes from one bar.
    for (double* value : {&Bike().turboChargeLevel, &Bike().health}) {
        const auto show = [value](double level) {
            *value = level;
            return Picture([] { Game::hudController.Render(); });
        };
        const Bitmap empty = show(0);
        const int full = CountChanged(empty, show(0.999));
        EXPECT_GT(full, 500);
        // Half a level must show about half the pixels of a full bar, within an eighth of them. So
        // the bar is cut and not merely faded or shrunk in both directions.
        EXPECT_NEAR(CountChanged(empty, show(0.5)), full / 2, full / 8);
    }
}

TEST_F(RacePictures, ABarOnACanvasIsCutOffToo) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    Game::usedebug = true;
    const auto show = [](double level) {
        Bike().turboChargeLevel = level;
        Canvas canvas;
        // While this lives, sprites go to the canvas instead of the screen. It is declared after
        // the canvas and so is gone before it.
        const SpritesOnCanvas redirection(canvas);
        Game::hudController.Render();
        return canvas.Rasterise(800, 512);
    };
    const Bitmap empty = show(0);
    const int full = CountChanged(empty, Keep("canvas", show(0.999)));
    EXPECT_GT(full, 500);
    EXPECT_NEAR(CountChanged(empty, show(0.5)), full / 2, full / 8);
    Game::usedebug = false;
}

TEST_F(RacePictures, TheProfileOfTheRoadRisesWithItsHills) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    GameRoad::road.absHeightHelpers.resize(4);
    // The four points rise evenly: 25 up at 1000, 50 at 2000, up to 100 at 4000. Up is negative.
    // The counter moves on in the second line, after both have used it.
    for (int i = 1; RoadHeightHelper & height : GameRoad::road.absHeightHelpers) {
        height.z1 = 1000 * i;
        height.z1y = -25 * i++;
    }
    const Bitmap plain = Picture([] {});
    Game::usedebug = true;
    const Bitmap profile = Keep("profile", Picture(GameRoad::RenderRoadHeightSpline));
    Game::usedebug = false;
    // In the narrow strip around x = 400 something must be drawn at these two heights, and nothing
    // between them.
    for (double y : {170, 270}) EXPECT_GT(CountChanged(plain, profile, {390, y - 4, 20, 8}), 10) << y;
    EXPECT_EQ(CountChanged(plain, profile, {390, 180, 20, 80}), 0);
}

TEST_F(RacePictures, TheGarageShowsObjectsAndOutlinesAlone) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    GameObjects::ClearAll();
    // ClearAll has taken the bike away too, so the pointer to it must not stay.
    GameVars::playerGO = nullptr;
    Game::camera.Reset();
    GameObjects::AddObj(400, 300, 0).dobj = GraphicObjects::GetDisplayObjByName("Pickups");
    Levels::GetCurrent()
        ->lines.emplace_back(std::make_unique<EdLine>())
        ->SetPointArray({{600, 50}, {700, 50}});
    Game::usedebug = true;
    EngineDebug::debugMode = EngineDebug::mode_Outlines;
    const Bitmap garage = Keep("garage", Picture([] {
                                   // The ground is white at first, so the black expected on the
                                   // left proves that the garage clears the picture itself.
                                   Utils::FillRectangle(everywhere, 0xFFFFFFFF);
                                   GameRoad::Render_Garage();
                               }));
    EXPECT_EQ(Mean(garage, {0, 0, 200, 512}), 0);
    EXPECT_GT(Mean(garage, {300, 150, 300, 200}), 1);
    EXPECT_GT(Mean(garage, {600, 45, 100, 10}), 10);
    Game::usedebug = false;
    EngineDebug::debugMode = 0;
}

TEST_F(RacePictures, ARivalHasTheMarksAndWheelsOfItsPictures) {
    // The external objects are set up before the level, so that the rivals can take their marks
    // from them.
    GameVars::InitExternalObjects();
    StartOnTestRoad({.mode = MissionType::RR_HEADTOHEAD});
    GameObj& rival = Rival(0);
    // It must stop here if the count is wrong, since mark 19 is read next.
    ASSERT_EQ(rival.exhaust_markers.size(), 87u);
    const WheelMarker& upright = rival.exhaust_markers[19];
    EXPECT_GT(upright.GetPoint(0).x, 0);
    EXPECT_EQ(upright.GetPoint(0, true).x, -upright.GetPoint(0).x);

    ScriptedRacer racer(rival);
    for (int season : {0, 1, 2})
        for (bool isSeen : {true, true, false}) {
            GameVars::selectedSeason = season;
            racer.UpdateAIRacerWheels();
            EXPECT_EQ(rival.dobj2 != nullptr, isSeen) << season;
        }
}

TEST_F(RacePictures, AGhostIsSeenButNotFelt) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    const GameObj& bike = PutBike(0, 1000, 0);
    Tick();
    Settle();
    const Bitmap alone = Road();
    // The ghost is put right beside the bike, to the right of the middle, where the changed pixels
    // are looked for. The bike must stay at 0, though a solid rider so near might push it.
    InitGhostPlayer(GameObjects::AddObj(120, 0, bike.zpos));
    Tick();
    EXPECT_GT(CountChanged(alone, Road(), {460, 380, 150, 132}), 300);
    EXPECT_EQ(bike.xpos, 0);
}

TEST_F(RacePictures, TheSpeedometersNeedleIsTrueUpToTheFastestBikesNitro) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    // The levels must be raised and the variables updated before the loop takes its greatest
    // speeds from CarData.
    CarData::GetPlayerInfo().SetMaxLevels();
    CarData::UpdateVars();
    constexpr double kilometresAnHour = 100;  // for each segment a tick
    const UIX_Instance& needle = *Game::hudController.pageInst->Child("needle");
    for (auto [speed, nitro] : {std::pair{0.0, 0.0}, {2, 0}, {CarData::maxSpeed, CarData::turboMaxVel}}) {
        Bike().zvel = speed;
        Bike().turboVel = nitro;
        Game::hudController.Update();
        // The needle shows speed and nitro together: 2 segments a tick without nitro are 200
        // kilometres an hour.
        EXPECT_NEAR(needle.rot, SpeedDial::GetAngle((speed + nitro) * kilometresAnHour), 0.01);
        EXPECT_LT(needle.rot, SpeedDial::sweep) << "beyond the last mark";
    }
}

TEST_F(RacePictures, ThePlaceAtTheLineStaysWhenARivalRollsPast) {
    StartOnTestRoad({.mode = MissionType::RR_HEADTOHEAD});
    const UIX_Instance& place = *Game::hudController.pageInst->Child("place.position");
    PutBike(0, finish - 1, 2);
    StandAt(Rival(0), 500, finish - 50);
    // The bike crosses the line in the first of these ticks, while the rival is still 50 short of
    // it.
    Tick(2);
    Rival(0).zpos = finish + 500;
    Tick();
    // Places count from 0: by the road the player is now second, but the HUD keeps the first place
    // he had at the line.
    EXPECT_EQ(Game_Tollander::GetCurrentPlayerPosition(), 1);
    EXPECT_EQ(place.frame, 0);
}

TEST_F(RacePictures, InstrumentsThatNoRaceShowsWork) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    const Bitmap plain = Road();
    // The time is given in ticks. These are 61.5 seconds, one minute and 1.5 seconds, and the half
    // is dropped from the seconds.
    Game::hudController.SetTime(61 * 60 + 30);
    EXPECT_EQ(Game::hudController.pageInst->Child("place.time2")->GetText(), "01");
    GameVars::bombTimer = 170;
    const Bitmap picture = Keep("instruments", Road([] { Game::hudController.RenderBombTimer(); }));
    EXPECT_GT(CountChanged(plain, picture, {0, 80, 160, 50}), 500);
    EXPECT_GT(CountChanged(plain, picture, {170, 50, 500, 100}), 5000);
}

TEST_F(RacePictures, ARivalThatBurnsStaysAsASmokingWreck) {
    StartOnTestRoad({.mode = MissionType::RR_HEADTOHEAD});
    GameObj& rival = Rival(0);
    PutBike(rival.xpos - 400, rival.zpos - 12, 0);
    InitAIRacerExplode(rival);
    // From now on a tick runs the explosion alone for him. The lambda holds a reference, so the
    // rival has to stay where he is in memory.
    rival.updateFunction = [&rival] { UpdateAIRacerExplode(rival); };
    Tick(60);
    EXPECT_EQ(rival.state, playerState_Respawn);
    Settle();
    const Bitmap wreck = Keep("wreck", Road());
    // What disappears with him is the wreck, so this measures how much of it was seen.
    rival.visible = false;
    EXPECT_GT(CountChanged(wreck, Road()), 1000);
}

TEST_F(RacePictures, AKneeOnTheRoadThrowsSparks) {
    StartStage(1, MissionType::RR_TIMETRIAL);
    GameObj& bike = PutBike(0, 400, 0);
    for (auto [rival, x, ahead] : {std::tuple{0, -250, 0.5}, {1, 300, 6.0}, {2, -100, 20.0}, {3, 100, 45.0}})
        StandAt(Rival(rival), x, bike.zpos + ahead);
    bike.xvel = CarData::maxTurnVel;
    // The timer is held at 0, and there is no tick between the two pictures. So the sparks are all
    // that can differ.
    GameVars::raceTimer = 0;
    Settle();
    const Bitmap before = Road();
    bike.isGainingTurboFromKnees = true;
    const Bitmap after = Keep("sparks", Road());
    // The bike leans to the right, so the sparks belong right of the middle, and the left of the
    // picture must stay as it was.
    EXPECT_GT(CountChanged(before, after, {420, 380, 250, 132}), 300);
    EXPECT_EQ(CountChanged(before, after, {0, 0, 380, 512}), 0);
}

TEST_F(RacePictures, ACarThatIsPassedCloselyShowsItsSide) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    AICarManager::InitOnce();
    const GameObj& bike = PutBike(0, 1000, 0);
    GameObj& car = GameObjects::AddObj(0, 0, 0);
    ASSERT_TRUE(car.InitAIVehicle(AICarManager::GetCarTypeByName("car")));
    StandAt(car, -Vars::GetVarAsNumber("col_maxd"), bike.zpos + 0.5);
    Settle();
    // The picture isn't compared, but it has to be drawn: the car's view is chosen just before it
    // is rendered.
    Keep("passing", Road());
    EXPECT_GT(car.frame, 0);
    EXPECT_TRUE(car.xflip);
}

// The road turns out of sight, and back into it further up.
TEST_F(RacePictures, WindmillsTurnOnBehindTheFinish) {
    const std::string mills = "bb_type=grassland_5,bb_side=right,bb_freq=20,bb_scale=1,bb_zmaxmod=100";
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE, .more = Block("billboard", finish, 400, mills)});
    PutBike(0, finish - 5, 2);
    // The bike needs a few ticks to cross the line, and 60 are the most it gets. The level is over
    // from then on, and the mills must still turn.
    for (int i = 0; i < 60 && Game::levelState == Game::levelState_Play; ++i) Tick();
    ASSERT_NE(Game::levelState, Game::levelState_Play);

    // From one place, so that nothing else moves.
    const auto look = [] {
        // The renderer is aimed directly, past the game's camera, which would go on following the
        // bike.
        RoadRender& renderer = *GameRoad::road.GetRenderer();
        renderer.SetCameraPos(0, -100, finish + 100);
        renderer.SetTargetPos(0, -100, finish + 105);
        renderer.SetupRender();
        renderer.Render();
    };
    const Bitmap before = Picture(look);
    Tick(2);
    EXPECT_GT(CountChanged(before, Picture(look)), 50);
}

// Two rivals stand at its ends, and it is looked at above their heads.
TEST_F(RacePictures, ARectangleIsShownAsWideAsABikeMeetsIt) {
    constexpr double reach = 500, z = 1015;
    StartOnTestRoad({.mode = MissionType::RR_TIMETRIAL});
    PutBike(0, z - 15, 0);
    StandAt(Rival(0), -reach, z);
    StandAt(Rival(1), reach, z);
    BillboardDef wall;
    wall.collisions.resize(1);
    wall.collisions[0].rect = {-reach, -1000, 2 * reach, 1000};
    std::vector<RoadObj>& things = GameRoad::road.roadSegs[size_t(z)].objs;
    // The road keeps a pointer to the local wall, so the list is cleared below before the wall
    // goes out of scope.
    things.push_back({.zpos = z, .scale = 1, .zmaxmod = 100, .billboard = &wall});
    Settle();
    // The wall is on the road already, so the second picture differs by its collision rectangle
    // alone.
    const Bitmap before = Road();
    RoadData::renderCollision = true;
    const Bitmap after = Keep("rectangle", Road());
    RoadData::renderCollision = false;
    things.clear();

    // Drawing has left the rivals' places on the screen here. Single pixels 3 to either side of
    // them tell whether the rectangle ends where they stand.
    const double left = Rival(0).screenPosOutput.x, right = Rival(1).screenPosOutput.x, row = 230;
    for (auto [x, isCovered] :
         {std::pair{left - 3, false}, {left + 3, true}, {right - 3, true}, {right + 3, false}})
        EXPECT_EQ(CountChanged(before, after, {x, row, 1, 1}) > 0, isCovered) << x;
}

// The camera looks up after him, until the road below him is behind it.
TEST_F(RacePictures, WhoIsThrownHighIsStillSeen) {
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE});
    GameObj& bike = PutBike(0, 1000, 0);
    bike.isInAir = true;
    // Up is negative, so this lifts the bike by 1000. Settle then gives the camera time to look up
    // after it, without a tick that would let it fall.
    bike.ypos -= 1000;
    bike.yvel = -10;
    Settle();
    const Bitmap flight = Keep("flight", Road());
    bike.visible = false;
    EXPECT_GT(CountChanged(flight, Road()), 5000);
}

// A can, a post of the finish, and the sign over a rival, each just before the camera passes it.
TEST_F(RacePictures, WhatHasBeenPassedDoesntFillThePicture) {
    constexpr double back = 4.8;  // segments from the bike, of 5 to the camera
    StartOnTestRoad({.mode = MissionType::RR_HEADTOHEAD});
    const GameObj& bike = PutBike(halfWidth, 1000.9, 0);
    GameVars::raceTimer = 0;  // the sign blinks
    Settle();
    const Bitmap before = Road();
    // Both things are made at z = 0, far behind the bike, and brought forward one at a time in the
    // loop.
    GameObj& can = *GameRoad::AddRoadGameObjectAt("obj_pickup_turbo_air", GameRoad::placedEdge, 0, 0);
    GameObj& finishLine = *GameRoad::AddRoadGameObjectAt("obj_checkpoint_end", 0, 0, 0);
    Rival(0).xpos = bike.xpos;
    for (auto [name, thing] : {std::pair{"can", &can}, {"finish", &finishLine}, {"rival", &Rival(0)}}) {
        thing->zpos = bike.zpos - back;
        // Each thing is only 0.2 segments in front of the camera. It may cover 20000 of the 409600
        // pixels, about a twentieth, and is hidden afterwards so as not to count for the next.
        EXPECT_LT(CountChanged(before, Keep(name, Road())), 20000) << name;
        thing->visible = false;
    }
}

TEST_F(RacePictures, TheSkyIsSeenToTheTopOnTheSteepestClimb) {
    const std::string wall = "splineheight_data=0+0+100+0.3+-99999+100+0.6+-199999+100+1+-333333+100";
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE, .more = Block("splineheight", 0, 10000, wall)});
    PutBike(0, 1000, 0);
    Settle();
    const Bitmap climb = Keep("climb", Picture(GameRoad::Render));
    // This stops at the first black column, rather than reporting up to 800 of them.
    for (int x = 0; x < 800; ++x) ASSERT_GT(climb.At(x, 0)[2], 0) << "black at " << x;
}

TEST_F(RacePictures, NoGroundFloatsAboveTheBackdrop) {
    const std::string turns =
        Block("bend", 2510, 80, "bend_curve=70") + Block("bend", 2620, 150, "bend_curve=-150");
    StartOnTestRoad({.mode = MissionType::RR_PRACTICE, .more = Hill() + turns});
    GameVars::currentBackgroundFrame = 0;
    for (double x : {-1500, 0, 1500})
        for (double z = 2440; z < 2700; z += 40) {
            PutBike(x, z, 0);
            Settle();
            // The HUD is left out, as it might lie over the column that is read.
            const Bitmap picture = Picture(GameRoad::Render);
            // Down the column at x = 5, the first loop passes the rows above the ground, where the
            // second channel is 0. The next follows the ground, and it must reach the bottom row:
            // another 0 below would be a gap.
            int row = 0;
            while (row < 512 && picture.At(5, row)[1] == 0) ++row;
            while (row < 512 && picture.At(5, row)[1] != 0) ++row;
            ASSERT_EQ(row, 512) << "a gap at x " << x << ", z " << z;
        }
}
