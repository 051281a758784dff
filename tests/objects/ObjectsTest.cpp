// The pools, and what becomes of the objects in them.
#include <gtest/gtest.h>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "platform/Xml.h"
#include "render/TexturePackage/DisplayObj.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

class ObjectPool : public testing::Test {
protected:
    // Three slots are few enough for a test to fill the pool and see what happens beyond it.
    void SetUp() override { GameObjects::InitOnce(3); }
};

TEST_F(ObjectPool, TakesTheFirstFreeSlotAndGrowsWhenFull) {
    GameObj* taken[5];
    for (GameObj*& go : taken) go = &GameObjects::AddObj(1, 2, 3);
    EXPECT_EQ(GameObjects::objs.size(), 5u);
    // Removal takes two steps: RemoveObject marks the object and KillObjects frees the slot. The
    // next AddObj then takes slot 1, the first free one, instead of growing the list.
    taken[1]->RemoveObject();
    GameObjects::KillObjects();
    EXPECT_EQ(&GameObjects::AddObj(4, 5, 6), taken[1]);
    EXPECT_EQ(GameObjects::lastGenIndex, 1);
    EXPECT_FALSE(taken[1]->killed);
    EXPECT_EQ(taken[1]->zpos, 6);
    EXPECT_EQ(GameObjects::objs[4].get(), taken[4]) << "objects must keep their address";
}

TEST_F(ObjectPool, GivesTheNextUserNothingOfTheLast) {
    GameObj& first = GameObjects::AddObj(0, 0, 0);
    first.ct.alphaMultiplier = 0.5;
    first.onHitFunction = [](GameObj*) {};
    first.roadRenderFunction = [](RoadObj&, const RoadDrawSegNew&, RoadRender&) {};
    first.collisionData.emplace_back();
    first.scale = 3;
    GameObjects::ClearAll();
    GameObj& second = GameObjects::AddObj(0, 0, 0);
    // Both names refer to one slot, so whatever AddObj failed to reset would show in the checks
    // below. A field added to GameObj needs the same reset.
    ASSERT_EQ(&first, &second);
    EXPECT_EQ(second.ct, ColorTransform());
    EXPECT_FALSE(second.onHitFunction || second.roadRenderFunction);
    EXPECT_TRUE(second.collisionData.empty());
    EXPECT_EQ(second.scale, 1);
}

// An object that dies still acts in that tick; its remove slot and what is queued come after everybody's
// update.
TEST_F(ObjectPool, RunsATickInItsOrder) {
    std::string order;
    // These two take slots 0 and 1 of three, and are updated in that order.
    GameObj &dying = GameObjects::AddObj(0, 0, 0), &witness = GameObjects::AddObj(0, 0, 0);
    dying.updateFunction = [&] {
        order += "dies ";
        GameObjects::AddToAddList([&] {
            order += "queued ";
            // By the time the queue runs, slot 0 has been freed, so the new object gets the dying
            // one's place.
            EXPECT_EQ(&GameObjects::AddObj(0, 0, 0), &dying);
        });
        // Removing twice must call the remove function once.
        for (int i = 0; i < 2; ++i) dying.RemoveObject([&] { order += "removed "; });
        dying.updateFunction = {};  // a behaviour may end while it runs
    };
    witness.updateFunction = [&] {
        order += dying.active ? "sees it " : "misses it ";
        // This takes slot 2, which the running update has yet to reach. The one after it makes the
        // pool grow during the loop, and both still act in the same tick, so Update must not rely
        // on the size or storage it started with.
        GameObjects::AddObj(0, 0, 0).updateFunction = [&] { order += "new one "; };
        GameObjects::AddObj(0, 0, 0).updateFunction = [&] { order += "one beyond the pool "; };
        witness.updateFunction = {};
    };
    GameObjects::ClearAddList();
    GameObjects::Update();
    // Killing comes before the queue so that queued additions find the freed slots.
    GameObjects::KillObjects();
    GameObjects::DoAddList();
    EXPECT_EQ(order, "dies sees it new one one beyond the pool removed queued ");
}

TEST_F(ObjectPool, KeepsWhatIsQueuedUntilItIsCleared) {
    int calls = 0;
    GameObjects::ClearAddList();
    GameObjects::AddToAddList([&] {
        // An entry added while the queue runs is run in the same pass: 1 + 10 = 11. DoAddList
        // doesn't empty the queue, so the second pass runs both again, 11 + 1 + 10 = 22, and this
        // time nothing more is queued.
        if (++calls == 1) GameObjects::AddToAddList([&] { calls += 10; });
    });
    GameObjects::DoAddList();
    EXPECT_EQ(calls, 11);
    GameObjects::DoAddList();
    EXPECT_EQ(calls, 22);
    GameObjects::ClearAddList();
    GameObjects::DoAddList();
    EXPECT_EQ(calls, 22);
}

TEST_F(ObjectPool, FindsOnlyWhoIsThere) {
    for (const char* name : {"ai", "player", "ai", "player"}) GameObjects::AddObj(0, 0, 0).name = name;
    // Lookup by name passes over inactive objects, so the second "player", at index 3, is found.
    GameObjects::objs[1]->active = false;
    EXPECT_EQ(GameObjects::GetGameObjByName("player"), GameObjects::objs[3].get());
    EXPECT_EQ(GameObjects::GetGameObjVectorByName("ai").size(), 2u);
    EXPECT_EQ(GameObjects::GetGameObjByName("Player"), nullptr);
    EXPECT_EQ(GameObjects::CountActive(), 3);
}

TEST(GameObject, StepsThroughItsFrames) {
    DisplayObj sprite;
    sprite.frames.resize(10);
    GameObj go;
    go.dobj = &sprite;
    // Frames wrap by the length, 10, and keep their fraction: 9 + 2.5 = 11.5 becomes 1.5, and 0 -
    // 1 becomes 9.
    for (auto [frame, speed, next] : {std::array{9.0, 1.0, 0.0}, {0.0, -1.0, 9.0}, {9.0, 2.5, 1.5}}) {
        go.frame = frame, go.frameVel = speed;
        go.CycleAnimation();
        EXPECT_EQ(go.frame, next) << frame;
    }
    go.frame = 8, go.frameVel = 1;
    // The step from 8 to 9 is not the end yet. The next call would pass the last frame, so it
    // returns true and holds 9.
    EXPECT_FALSE(go.PlayAnimation());
    EXPECT_TRUE(go.PlayAnimation());
    EXPECT_EQ(go.frame, 9);
}

TEST(GameObject, TakesItsBehaviourByName) {
    GameObj go;
    go.CallInitFunction("GameObj_InitInvisible");
    EXPECT_FALSE(go.visible);
    go.visible = true;
    // Names are matched with their case. An empty name or one without a behaviour leaves the
    // object as it was.
    for (const char* name : {"", "gameobj_initinvisible", "InitNobody", "InitGameObjLine_Death"})
        go.CallInitFunction(name);
    EXPECT_TRUE(go.visible);
    EXPECT_FALSE(go.updateFunction);
}

// A barrier is put half-way to the right edge, and goes when the rider has passed it.
TEST_F(ObjectPool, PlacesABarrierOnTheRoadUntilItIsPassed) {
    RoadLayout layout;
    const XmlDocument road("<road><block btype='width' dist='100' params='width_width=800'/></road>");
    layout.FromXML(road.Root());
    // The road must be built before the init function runs, which takes the barrier's place from
    // the road's width: 800 / 2 = 400, whatever x it was added with.
    GameRoad::road.CreateRoadFromBlocks(layout);
    PhysObj definition;
    definition.graphics.emplace_back().scale = 4;

    GameObj& barrier = GameObjects::AddObj(500, 0, 50);
    // The definition must be set first, because the scale of 4 comes from its graphic.
    barrier.physobj = &definition;
    barrier.CallInitFunction("InitRoadObject_InRoadBarrier");
    EXPECT_EQ(barrier.xpos, 400);
    EXPECT_EQ(barrier.scale, 4);
    EXPECT_TRUE(barrier.is3DObject);
    // The barrier is at z 50 and stays for a few units after the camera has passed: 9 beyond it is
    // still there, 11 beyond it is gone.
    for (auto [cameraZ, isThere] : {std::pair{59.0, true}, {61.0, false}}) {
        Game::camera.z = cameraZ;
        GameObjects::Update();
        GameObjects::KillObjects();
        EXPECT_EQ(barrier.active, isThere) << cameraZ;
    }
}

TEST(RoadObject, KeepsToOneSideWhereTheRoadIsSplit) {
    GameVars::FinalRoadSplitZ = 1000;
    GameObj vehicle;
    // Before the split nothing moves. From 1000 on, x is pushed out to at least 200 on its own
    // side, where 0 counts as right; 250 is far enough out and stays.
    for (auto [z, x, wanted] :
         {std::array{999.0, 0.0, 0.0}, {1000, 0, 200}, {1000, -0.5, -200}, {2000, 250, 250}}) {
        vehicle.xpos = x, vehicle.zpos = z;
        vehicle.UpdateRoadBarrier();
        EXPECT_EQ(vehicle.xpos, wanted) << x;
    }
}

TEST(ObjectDefinitions, AreReadAsTheyStand) {
    const XmlDocument document(R"(<data>
        <physobj name="cone" initfunction="InitCone" inlibrary="True" alwaysactive="true">
          <parameter name="game_layer" def="Player"/><parameter name="game_layer" def="Hud"/>
          <graphic clip="cone" frame="3" scale="2"/><graphic clip="shade"/>
          <collision points="-25,-200, 25,0"/><collision type="1" rectangle="-100,-30,200,30"/><collision/>
        </physobj>
        <physobj name="cone" initfunction="InitOther"/></data>)");
    PhysObjs library;
    library.InitFromXml(document);
    const PhysObj* cone = library.FindByName("cone");
    ASSERT_TRUE(cone);
    // Two definitions share this name, and the first one wins.
    EXPECT_EQ(cone->initFunctionName, "InitCone");
    EXPECT_TRUE(cone->alwaysActive);
    EXPECT_FALSE(cone->displayInLibrary) << "only \"true\" is true";
    // Frames count from 1 in the file and from 0 in memory. A graphic without a frame gets -1,
    // which keeps it apart from the first frame.
    EXPECT_EQ(cone->graphics[0].frame, 2);
    EXPECT_EQ(cone->graphics[1].frame, -1);
    // Of the two game_layer entries the first is kept, and editor_layer is added though the XML
    // doesn't have it.
    EXPECT_EQ(cone->GetInstanceParamsAsString(), "game_layer=Player,editor_layer=1");
    // Points are corners and both count: from -25 to 25 makes a width of 51, from -200 to 0 a
    // height of 201. The rectangle form below already holds a size and is taken as it is.
    EXPECT_EQ(cone->simpleCollisions[0].rect, (Rectangle{-25, -200, 51, 201}));
    // Doubled, the rectangle runs from -50 to 52; mirrored, it runs from -52 to 50, so its left
    // edge becomes -52.
    EXPECT_EQ(cone->simpleCollisions[0].GetScaledRect(2, true), (Rectangle{-52, -400, 102, 402}));
    EXPECT_EQ(cone->simpleCollisions[1].rect, (Rectangle{-100, -30, 200, 30}));
    EXPECT_EQ(cone->simpleCollisions[2].rect, (Rectangle{0, 0, 10, 10}));
    EXPECT_EQ(library.FindByName("Cone"), nullptr);
}

TEST(GameCamera, DrawsTheDeepTowardTheMiddle) {
    Camera camera;
    camera.z = 100;
    // The point is 400 deeper than the camera, which halves its distance from the middle (400,
    // 256): 400 + 400 / 2 = 600 and 256 - 256 / 2 = 128. At the camera's own depth the scale is 1.
    EXPECT_EQ(camera.PerspectiveTransform(800, 0, 500), 0.5);
    EXPECT_EQ(camera.transformX, 600);
    EXPECT_EQ(camera.transformY, 128);
    EXPECT_EQ(camera.PerspectiveTransform(10, 20, 100), 1);
}

TEST_F(ObjectPool, KeepsAKindsStateUntilItsSlotIsTakenAgain) {
    struct Vane {
        std::string wind;
    };
    GameObj& go = GameObjects::AddObj(0, 0, 0);
    Vane& vane = go.kind.Add(Vane{"from the cold side of the mountains"});
    // The counter lives inside the stored function. It reaches 2 only if Update calls that
    // function itself and not a fresh copy.
    go.updateFunction = [&go, ticks = 0]() mutable { go.state = ++ticks; };
    go.Update();
    go.Update();
    EXPECT_EQ(go.state, 2);
    EXPECT_EQ(go.kind.Find<Vane>(), &vane);
    EXPECT_EQ(go.kind.Find<int>(), nullptr);

    // The remove function reads the state through a reference, so it must outlive the removal. The
    // right side of the assignment is evaluated first, so the text is copied before AddObj takes
    // the slot and clears its state.
    go.RemoveObject([&vane] { GameObjects::AddObj(0, 0, 0).name = vane.wind.substr(9, 4); });
    GameObjects::KillObjects();
    EXPECT_EQ(go.name, "cold");
    EXPECT_EQ(go.kind.Find<Vane>(), nullptr);
}

TEST_F(ObjectPool, FillsFromItsEndWithoutGrowing) {
    for (int slot : {2, 1, 0}) EXPECT_EQ(GameObjects::AddObjAtEnd(0, 0, 0).listIndex, slot);
    // With every slot taken the caller still gets an object, but an inactive one, and lastGenIndex
    // is -1. Unlike AddObj, this never grows the pool.
    EXPECT_FALSE(GameObjects::AddObjAtEnd(0, 0, 0).active);
    EXPECT_EQ(GameObjects::lastGenIndex, -1);
    EXPECT_EQ(GameObjects::objs.size(), 3u);
}

TEST_F(ObjectPool, FindsByDistanceInWholeUnitsByFlagAndByNames) {
    for (double x : {10.7, 10.3, 9.9}) GameObjects::AddObj(x, 0, 0).name = "coin";
    // Distances are cut to whole units: 9.9 counts as 9, the others as 10. Once that coin is
    // renamed, 10.7 and 10.3 tie, and the earlier one in the pool wins.
    EXPECT_EQ(GameObjects::GetNearestGameObjByName("coin", 0, 0)->xpos, 9.9);
    GameObj& ball = *GameObjects::GetGOByIndex(2);
    ball.name = "ball";
    ball.colFlag_isBall = true;
    EXPECT_EQ(GameObjects::GetNearestGameObjByName("coin", 0, 0)->xpos, 10.7);
    EXPECT_EQ(GameObjects::GetGameObjListByFlag("colFlag_isBall"), std::vector{&ball});
    // A name listed twice is collected twice: one ball, two coins and the ball again make 4.
    EXPECT_EQ(GameObjects::GetGameObjListByNameList("ball,coin,ball").size(), 4u);
}

TEST(GameObject, LoopsOrBouncesBetweenTwoLabels) {
    DisplayObj sprite;
    sprite.frames.resize(10);
    sprite.labels = {{"flap", 3}, {"flap_end", 6}};
    GameObj go;
    go.dobj = &sprite;
    for (const auto& [bounces, wanted] : {std::pair{false, "456456456"}, {true, "456654334"}}) {
        // The end is found under the label with "_end" added. A loop goes from 6 on to 4, while a
        // bounce shows both ends twice: 4 5 6 6 5 4 3 3 4.
        go.SetAnimRangeSingle("flap", true, bounces);
        std::string shown;
        for (int tick = 0; tick < 9; ++tick) {
            go.CycleAnimationEx();
            shown += NumberToText(go.frame);
        }
        EXPECT_EQ(shown, wanted);
    }
}

TEST(GameCamera, LooksAheadOfWhatItFollowsWithinItsBounds) {
    Camera camera;
    camera.ResetBounds();
    camera.UpdatePosition(1000, 1000, {1, 1});
    // Centring 1000 in a view 800 wide would give 600; the other 80 are the look ahead. In the
    // next update a higher speed moves the camera by just 4.5, not in one jump.
    EXPECT_EQ(camera.x, 680);
    camera.UpdatePosition(1000, 1000, {3, 0});
    EXPECT_EQ(camera.x, 684.5);
    camera.Reset();
    camera.maxX = camera.maxY = 1200;
    camera.UpdatePosition(1000, 100, {});
    // The right bound allows 1200 - 800 = 400, less than the 600 that would centre the target. For
    // y, 100 - 256 is negative and is held at 0.
    EXPECT_EQ(camera.x, 400);
    EXPECT_EQ(camera.y, 0);
}
