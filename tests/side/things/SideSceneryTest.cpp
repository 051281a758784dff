/*
 * Checks what decorates a level or informs the player: cars, birds, signs, hints, messages and the
 * backdrop. Most tests run a small scene tick by tick and read the state of a thing, such as its
 * frame, scale, place or visibility. The last two run no scene; they load all the levels of the
 * game and search their placed objects, lines and joints. One of these measures the gap between a
 * decoration and the ground, with the helpers of the class below.
 */
#include <cmath>
#include <limits>
#include <set>

#include "level/EdJoint.h"
#include "level/EdLine.h"
#include "level/EdObj.h"
#include "modes2d/things/Messages.h"
#include "modes2d/things/pickups/ScorePopups.h"
#include "modes2d/things/scenery/SceneryCar.h"
#include "objects/InitFunctions.h"
#include "objects/PhysObjs.h"
#include "objects/aids/HelpTexts.h"
#include "side/things/ThingScene.h"

class SideScenery : public ThingScene {
protected:
    // The lowest that is painted of a placed object.
    static Point GetFoot(const EdObj& placed) {
        const PhysObj_Graphic& graphic = placed.GetDefinition()->graphics.front();
        const DisplayObjFrame& picture =
            *GraphicObjects::GetDisplayObjByName(graphic.graphicName)->GetFrame(graphic.frame);
        // The lower edge of the picture, measured from the object's origin. An offset of -40, a
        // height of 50 and a modifier of 0.5 give 5, and an object placed at scale 2 then ends 10
        // below its place. Rotation is left out, so callers must skip turned objects.
        const double bottom = (picture.yoffset + picture.sourceRect.height) * picture.modifierOneOverScale;
        return {placed.x, placed.y + bottom * placed.scale};
    }

    // Down to the nearest ground; below 0 for what reaches into it.
    static double GetGapToGround(const Level& level, Point foot) {
        // Stays infinite where no ground lies above or below the foot, which the caller has to
        // check for.
        double nearest = std::numeric_limits<double>::infinity();
        for (const auto& line : level.lines) {
            const Text material = line->objParameters.GetValueString("line_material");
            if (!material.starts_with("poly_surface") && !material.starts_with("poly_collide")) continue;
            for (size_t i = 0; i + 1 < line->points.size(); ++i) {
                const Point from = line->points[i], to = line->points[i + 1];
                // Only pieces that run from left to right count. This also drops upright ones,
                // which would divide by zero below, and a point shared by two pieces is counted
                // for just one of them.
                if (from.x > foot.x || to.x <= foot.x) continue;
                // On a piece from (0, 300) to (100, 320), a foot at x 25 is a quarter along, so
                // the ground there is at 305.
                const double y = std::lerp(from.y, to.y, (foot.x - from.x) / (to.x - from.x));
                // Compared without the sign but stored with it: for a foot at 300, ground at 297
                // beats ground at 305 and yields -3.
                if (std::abs(y - foot.y) < std::abs(nearest)) nearest = y - foot.y;
            }
        }
        return nearest;
    }
};

TEST_F(SideScenery, OnlyASlamWrecksACarAndOnlyOnce) {
    StartRiding(Obj("scenerycar2", "car", 0, 268));
    EXPECT_EQ(Get("car").frame, 0);
    // The second round repeats the slam on the wreck, and the cash must still be 50.
    for (int slam = 0; slam < 2; ++slam) {
        // The move is given as the distance from the bike to the car, and 400 upwards to leave
        // room for a slam.
        Move({Get("car").xpos - Bike().xpos, -400});
        ASSERT_GT(TicksUntil([] { return Player().canSlam; }), 0);
        Tap(jump);
        Tick(40);
        EXPECT_EQ(Get("car").frame, 1);
        EXPECT_EQ(GameVars::levelCash, 50);
        EXPECT_GT(Player().extraTopSpeedTimerMax, 0);
    }
}

TEST_F(SideScenery, ARivalWrecksACarWithoutAReward) {
    StartRiding(Obj("scenerycar2", "car", 1000, 268));
    SceneryCarHitByAI(Get("car"));
    SceneryCarHitByAI(Get("car"));
    EXPECT_EQ(Get("car").frame, 1);
    // The 25 pieces are the total after both calls, so hitting a wreck again adds none.
    EXPECT_EQ(Particles::CountActive(), 25);
    EXPECT_EQ(GameVars::levelCash, 0);
}

TEST_F(SideScenery, OnlyABallKnocksAParrotOffItsPerch) {
    Define(Body("shot", Circle(10, "heavy", R"(col="0,0" sensor="8,8")")));
    for (auto [collisionType, birds, feathers] : {std::tuple{"normal", 1, 0}, {"football", 0, 6}}) {
        Start(Obj("parrot", "bird", 300, 200) + Obj("shot", "shot", 300, 100));
        // Both rows drop the same shot, so the type set here is all that can decide whether the
        // bird stays.
        Get("shot").collisionType = collisionType;
        // The bird sits at 200, so by 220 the shot has passed its middle and the meeting has taken
        // place.
        TicksUntil([] { return Get("shot").ypos > 220; });
        EXPECT_EQ(CountOfDefinition("parrot"), birds);
        EXPECT_EQ(Particles::CountActive(), feathers);
    }
}

TEST_F(SideScenery, ABeachBallTurnsItsPictureOnlyWhileItMoves) {
    LoadArt();
    Start(Floor(300));
    const GameObj& ball = Add("beach_ball", 0, 200);
    EXPECT_GT(TicksUntil([&] { return ball.frame >= 1; }), 1);
    // The picture also turns slowly while the ball has barely begun to fall, so the height is
    // asked for as well.
    EXPECT_GT(TicksUntil([&] { return ball.ypos > 250 && ball.frameVel < 0.001; }, 3000), 0);
}

TEST_F(SideScenery, TheOutOfTimeSignShrinksOntoTheScreenAndStays) {
    Start(Obj("out_of_time", "sign", 3000, 0));
    Tick(20);
    EXPECT_NEAR(Get("sign").scale, 3, 1e-9);
    Tick(100);
    EXPECT_EQ(Get("sign").scale, 1);
    EXPECT_AT(Place("sign"), 400, 128, 0);
}

TEST_F(SideScenery, AParrotFlapsInBothWaysUntilABallComesNear) {
    LoadArt();
    Start(Obj("parrot", "bird", 300, 200));
    GameObj& bird = Get("bird");
    std::set<int> frames;
    for (int tick = 0; tick < 6000 && frames.size() < 12; ++tick) {
        Tick();
        // The frame can lie between two pictures, so only its whole part is collected.
        frames.insert(int(bird.frame));
    }
    EXPECT_EQ(frames.size(), 12u);
    EXPECT_AT(Place("bird"), 300, 200, 0);

    // The bird finds the ball through this global pointer. Until it is set here, the bird must not
    // have left its perch at all.
    GameVars::footballGO = &GameObjects::AddObj(390, 200, 0);
    Tick(100);
    EXPECT_GT(bird.xpos, 350);
    EXPECT_LT(bird.ypos, 150);
}

TEST_F(SideScenery, AFlyingBirdCrossesTheWholeLevelAndHides) {
    Start(Line("poly_collide_1", "100,300,700,300,700,400,100,400") + Obj("parrot_flying", "bird", 0, 100));
    const GameObj& bird = Get("bird");
    EXPECT_GE(TicksUntil([&] { return bird.visible; }), 50);
    const double from = bird.xpos;
    ASSERT_GT(TicksUntil([&] { return !bird.visible; }), 0);
    // The ground reaches from 100 to 700, which makes 600. The bird may cross from either side, so
    // only the size of the way counts.
    EXPECT_NEAR(std::abs(bird.xpos - from), 600, 3);
    EXPECT_NEAR(bird.ypos, 100, 30);
}

TEST_F(SideScenery, AHintRidesAlongForItsDistance) {
    StartRiding(Obj("help_jump", "hint", 500, 0, "help_distance=600") + Obj("endflag", "", 8000, 300));
    EXPECT_EQ(Get("hint").xpos, 500);
    Hold(up);
    TicksUntil([] { return Bike().xpos > 900; });
    EXPECT_NEAR(Get("hint").xpos, Game::camera.x + 400, 20);
    // Placed at 500 with a distance of 600, the hint is done at 1100. Past that it has to stay
    // where it is while the bike rides on.
    TicksUntil([] { return Bike().xpos > 1120; });
    const double rest = Get("hint").xpos;
    Tick(30);
    EXPECT_EQ(Get("hint").xpos, rest);
}

TEST_F(SideScenery, TheLevelInfoChoosesTheBackdropAndLeaves) {
    Start(Obj("LevelInfo", "info", 0, 0, "level_background=3"));
    // The levels count backdrops from 1 and the game from 0, so 3 becomes 2.
    EXPECT_EQ(Game::currentBackground, 2);
    EXPECT_FALSE(GameObjects::GetGameObjById("info"));
    Start("");
    EXPECT_EQ(Game::currentBackground, 0) << "not that of the level before";
}

TEST_F(SideScenery, WhatIsShortLivedRemovesItselfOnTime) {
    LoadArt();
    Start("");
    for (auto [init, ticks] : std::initializer_list<std::pair<void (*)(GameObj&), int>>{
             {[](GameObj& go) { InitTextMessage(go, "hello"); }, 50},
             {[](GameObj& go) { InitScoreOverlay(go, 1); }, 45},
             {[](GameObj& go) { InitMessage(go, 1); }, 48},
             {[](GameObj& go) { InitScoreText(go, "jump", 5); }, 30},
             {[](GameObj& go) { go.CallInitFunction("InitSmokePuff"); }, 45}}) {
        GameObj& go = GameObjects::AddObj(100, 100, 0);
        init(go);
        EXPECT_EQ(TicksUntil([&] { return !go.active; }), ticks);
    }
}

TEST_F(SideScenery, AHelpSpringsOpenAfterItsDelay) {
    GameObj& help = GameObjects::AddObj(0, 0, 0);
    // The update is called directly, without a running scene, so each call counts as one tick of
    // this delay.
    help.timer = 10;
    double largest = 0;
    for (int tick = 1; tick < 140; ++tick) {
        GameObj_UpdateHelpText_SpringIn(help);
        EXPECT_EQ(help.visible, tick >= 10);
        largest = std::max(largest, help.scale);
    }
    // It has to swing past its full size before it settles at 1; growing straight to 1 would fail
    // here.
    EXPECT_GT(largest, 1.05);
    EXPECT_NEAR(help.scale, 1, 0.01);
}

TEST_F(SideScenery, NeverHangsInTheAir) {
    constexpr double mostSeen = 10;
    LoadArt();
    Levels::LoadAll();
    int count = 0;
    for (const auto& level : Levels::list) {
        for (const auto& placed : level->instances) {
            const bool stands = placed->typeName.starts_with("deco_") || placed->typeName == "signal_lamp";
            // Turned objects are skipped because the foot is worked out without rotation.
            if (!stands || placed->rot != 0 || !placed->objParameters.GetValueBoolean("take_surface_pos"))
                continue;
            const double gap = GetGapToGround(*level, GetFoot(*placed));
            if (std::isinf(gap)) continue;  // on a thing
            ++count;
            EXPECT_LE(gap, mostSeen) << placed->typeName << " at " << placed->x << " in " << level->name;
        }
    }
    // Makes sure that the filters above have not skipped nearly everything, which would let the
    // test pass without checking much.
    EXPECT_GT(count, 500);
}

// Whatever the editor offers can be seen at work in one of the game's levels.
TEST_F(SideScenery, TheLevelsTogetherUseEveryInitFunctionOnOffer) {
    Levels::LoadAll();
    // The empty name counts as used from the start, so whatever has no init function passes.
    std::set<Text> used{""};
    for (const auto& level : Levels::list) {
        for (const auto& placed : level->instances) {
            used.insert(placed->GetDefinition()->initFunctionName);
            // A spawner names what it makes in a parameter, joined by plus signs, so those objects
            // count as used although they are not placed themselves.
            if (placed->typeName != "spawner") continue;
            for (const Text& name :
                 Utils::Split(placed->objParameters.GetValueString("spawner_spawnobject"), '+'))
                used.insert(PhysObjs::objectDefs.FindByName(name)->initFunctionName);
        }
        for (const auto& line : level->lines) used.insert(line->GetCurrentPolyMaterial()->initFunctionName);
        for (const auto& joint : level->joints)
            used.insert(joint->objParameters.GetValueString("joint_initfunction"));
    }

    for (const auto& definition : PhysObjs::objectDefs.list)
        EXPECT_TRUE(!definition->displayInLibrary || used.contains(definition->initFunctionName))
            << definition->name;
    for (const PolyMaterial& material : PolyMaterials::list) {
        const Text& init = material.initFunctionName;
        // Only names that belong to a known line function are asked for; a material with any other
        // name passes.
        EXPECT_TRUE(!LineInitFunctions::Find(init) || used.contains(init)) << material.name;
    }
    for (const auto& [init, function] : JointInitFunctions::All())
        EXPECT_TRUE(init == "InitGameObjJoint_Null" || used.contains(Text(init))) << init;
}
