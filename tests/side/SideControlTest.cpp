// The controller of a side-view level: its camera, its end, switches, clicks and paths.
#include <numbers>

#include "core/ScreenSize.h"
#include "game/walkthrough/WalkthroughControl.h"
#include "game/walkthrough/WalkthroughRecordings.h"
#include "platform/Stage.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"
#include "shell/MultiTouchHandler.h"
#include "side/SideScene.h"

namespace {

using SideControl = SideScene;

// Moves one object about as the player and reads the camera after each scroll update. The same
// object then serves as the end flag, which changes the right-hand limit from the backdrop's edge
// to a place beyond the end post.
TEST_F(SideControl, FollowsThePlayerOverTheBackdropAndOnToTheEndFlag) {
    Start("");
    DisplayObjFrame backdrop;
    backdrop.sourceRect = {0, 0, 2048, 1024};
    Game::backDOF = &backdrop;
    GameObj& player = GameObjects::AddObj(0, 0, 0);
    GameVars::playerGO = &player;
    const auto viewFrom = [&player](double x, double y) {
        player.xpos = x;
        player.ypos = y;
        Game::UpdateScroll();
        return Point{Game::camera.x, Game::camera.y};
    };
    // The view is 800 x 512 and keeps the player in its middle: 1000 - 400 = 600 and 600 - 256 =
    // 344. It stops at the backdrop's edges, 0, 0 on one side and 2048 - 800 = 1248, 1024 - 512 =
    // 512 on the other.
    EXPECT_EQ(viewFrom(100, 100), (Point{0, 0}));
    EXPECT_EQ(viewFrom(1000, 600), (Point{600, 344}));
    EXPECT_EQ(viewFrom(5000, 5000), (Point{1248, 512}));

    GameVars::endFlagGO = &player;
    GameVars::endpost_xpos = 6000;
    // Now 5000 - 400 = 4600 is allowed although the backdrop ends at 2048. The new limit is the
    // post plus half a view, 6000 + 400 = 6400.
    EXPECT_EQ(viewFrom(5000, 600).x, 4600);
    EXPECT_EQ(viewFrom(9000, 600).x, 6400);
}

TEST_F(SideControl, EndsTheLevelAtTheEndPostWhichTheNextLevelForgets) {
    Start(Obj("ball", "a", 0, 0));
    GameVars::playerGO = &Get("a");
    GameVars::endpost_xpos = 105;
    // 600 a second is 10 a tick, so the ball is at 100 after ten ticks, short of the post at 105,
    // and at 110 after the eleventh.
    Get("a").SetBodyLinearVelocity(0, 600, 0);
    Tick(10);
    EXPECT_EQ(Game::levelState, Game::levelState_Play);
    Tick();
    EXPECT_EQ(Game::levelState, Game::levelState_Complete);
    EXPECT_TRUE(GameVars::crossedLine);

    // The ball starts beyond the old post at 105. Were that place kept, this level would be over
    // at its first tick.
    Start(Obj("ball", "a", 500, 0));
    GameVars::playerGO = &Get("a");
    Tick();
    EXPECT_EQ(Game::levelState, Game::levelState_Play);
}

// The four listeners cover the ways to be tied to a switch: a by its name, b by a link, c by both,
// d by neither. Each adds its letter, so the text shows who was called, in which order and how
// often.
TEST_F(SideControl, FiresEachListenerOfASwitchOnce) {
    Start(Obj("box", "lever", 0, 0) + Obj("box", "", 100, 0));
    GameObj& lever = Get("lever");
    Text fired;
    const auto listen = [&fired](char letter, const char* name, GameObj* link) {
        GameObj& go = GameObjects::AddObj(0, 0, 0);
        go.switchName = name;
        go.logicLink0 = link;
        go.switchFunction = [&fired, letter] { fired += letter; };
    };
    listen('a', "lever", nullptr);
    listen('b', "", &lever);
    listen('c', "lever", &lever);
    listen('d', "", nullptr);
    Game::DoSwitch(lever);
    // c matches twice and still fires once.
    EXPECT_EQ(fired, "abc");
    Game::DoGameObjSwitch(lever);
    Game::DoSwitch(Get(""));
    // DoGameObjSwitch goes by the name and leaves out b, which has a link but no name. The switch
    // without an id adds nothing: its empty id must not match the empty names of b and d.
    EXPECT_EQ(fired, "abcac");
}

TEST_F(SideControl, HandsAPressToTheObjectNearThePointer) {
    // The screen is twice the size of the view, so the pointer's place is halved before the camera
    // is added. That is why the presses below are doubled.
    ScreenSize::Calculate(1600, 1024);
    Start(Obj("box", "door", 1100, 100, "fixed=true"));
    Game::camera.x = 1000;
    int clicks = 0;
    Get("door").onClickedFunction = [&clicks] { ++clicks; };
    // The door appears at 100, 100 in the view. Its reach is a square, not a circle: 199, 199 is
    // 99 away along each axis and hits, though the straight distance is 140. The near edge at -100
    // belongs to it, the far one at +100 does not.
    for (const auto& [x, y, hits] : {std::tuple{0, 0, 1}, {199, 199, 1}, {200, 100, 0}}) {
        clicks = 0;
        MouseControl::x = 2 * x;
        MouseControl::y = 2 * y;
        MouseControl::buttonPressed = true;
        // The second tick shows that one press makes one click and is not used again.
        Tick(2);
        EXPECT_EQ(clicks, hits) << x;
    }
}

TEST_F(SideControl, HandsAPressToTheNearestOfSeveral) {
    ScreenSize::Calculate(800, 512);
    Start(Obj("box", "a", 100, 100, "fixed=true") + Obj("box", "b", 180, 100, "fixed=true"));
    Text clicked;
    for (const char* id : {"a", "b"}) Get(id).onClickedFunction = [&clicked, id] { clicked += id; };
    // All four presses lie within 100 of both boxes, so distance alone decides. The border is
    // halfway between 100 and 180, at 140: 139 still goes to a, 141 to b.
    for (const double x : {90, 139, 141, 190}) {
        MouseControl::x = x;
        MouseControl::y = 150;
        MouseControl::buttonPressed = true;
        Tick();
    }
    EXPECT_EQ(clicked, "aabb");
}

TEST_F(SideControl, LeavesAPressOnAPadToTheFingerThere) {
    ScreenSize::Calculate(800, 512);
    Start(Obj("box", "door", 100, 100, "fixed=true"));
    MultiTouchHandler::Init();
    // The other pads are emptied so that the right one alone can claim the press.
    GameVars::touchRect_Accel = GameVars::touchRect_Decel = GameVars::touchRect_Left = {};
    GameVars::touchRect_Right = {50, 50, 100, 100};  // only a car has it
    int clicks = 0;
    Get("door").onClickedFunction = [&clicks] { ++clicks; };
    const auto press = [] {
        MouseControl::x = MouseControl::y = 100;
        MouseControl::buttonPressed = true;
        Tick(2);
    };
    // The finger must be down before the press arrives: the pad claims a press while a finger
    // rests there. Once it is lifted, the same press at the same place reaches the door.
    Stage::touchBegan.Send(1, 100, 100);
    press();
    EXPECT_EQ(clicks, 0);
    Stage::touchEnded.Send(1);
    press();
    EXPECT_EQ(clicks, 1) << "by the mouse";
    MultiTouchHandler::Exit();
}

// The distances from the bike are 400 to far, 250 to near and 110 to hidden. Hidden would win, but
// it lies left of the screen at x -10. The bike itself, at distance 0, has no click function and
// must not be chosen either.
TEST_F(SideControl, AKeyClicksTheNearestOnTheScreen) {
    KeyReader::InitOnce();
    Start(Obj("box", "far", 500, 100, "fixed=true") + Obj("box", "near", 350, 100, "fixed=true") +
          Obj("box", "hidden", -10, 100, "fixed=true") + Obj("box", "bike", 100, 100, "fixed=true"));
    Text clicked;
    for (const char* id : {"far", "near", "hidden"})
        Get(id).onClickedFunction = [&clicked, id] { clicked += id; };
    GameVars::playerGO = &Get("bike");
    Stage::keyDown.Send(KeyReader::KEY_Z);
    // The key reader takes in what was sent once per frame, so this has to come before the control
    // asks for it.
    KeyReader::UpdateOncePerFrame();
    Game::UpdateControl();
    EXPECT_EQ(clicked, "near");
}

TEST_F(SideControl, PlaysAWalkthroughBackAndThenLeavesThePointerToThePlayer) {
    ScreenSize::Calculate(1600, 1024);
    Start(Obj("box", "door", 1100, 100, "fixed=true"));
    Game::camera.x = 1000;
    int clicks = 0;
    Get("door").onClickedFunction = [&clicks] { ++clicks; };
    // The recording is found by the level's name, so it has to be in the list before InitForLevel
    // looks for it.
    WalkthroughRecording& recording = WalkthroughRecordings::list.emplace_back(Levels::GetCurrent()->name);
    for (const bool pressed : {false, true, false, false}) recording.Add(150, 120, pressed);
    Game::playbackWalkthrough = true;
    WalkthroughControl::InitForLevel();

    // The player presses while the recording is running. That press must be dropped, not kept for
    // later, or the count after the next five ticks would be 2.
    MouseControl::buttonPressed = true;
    Tick();
    EXPECT_EQ(clicks, 0);
    // Recorded places are relative to the view: 150 + 1000 for the camera.
    EXPECT_EQ(WalkthroughControl::walkthroughCursorGO->xpos, 1150);
    // Six ticks in all use up the four recorded points, of which the second is the press. From
    // then on the player's own presses count again.
    Tick(5);
    EXPECT_EQ(clicks, 1);
    MouseControl::buttonPressed = true;
    Tick();
    EXPECT_EQ(clicks, 2);

    // Without a recording of that name, playback switches itself off.
    Levels::GetCurrent()->name = "unrecorded";
    WalkthroughControl::InitForLevel();
    EXPECT_FALSE(Game::playbackWalkthrough);
}

// The text is read in threes: x, y, pressed. 10.9 is cut to 10, x becomes 0, a 2 does not count as
// pressed, and the incomplete last group 50,60 is dropped. The fourth number of a point is its
// index.
TEST(Walkthroughs, AreReadLenientlyAndReplacedInTheirPlace) {
    ExternalData::levelsXml = XmlDocument(R"(<data><recording level="a" poss="10.9,x,1,30,40,2,50,60"/>
        <recording level="b&amp;"/><recording level="a" poss="7,7,0"/></data>)");
    WalkthroughRecordings::InitOnce();
    WalkthroughRecording& first = *WalkthroughRecordings::GetByLevelName("a");
    EXPECT_FALSE(first.HasFinished());
    EXPECT_EQ(first.GetNextPoint(), (WalkthroughRecordingPoint{10, 0, true, 0}));
    // A recording counts as finished once its last point is the next one. That point can be
    // fetched again and again.
    EXPECT_TRUE(first.HasFinished());
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(first.GetNextPoint(), (WalkthroughRecordingPoint{30, 40, false, 1}));
    WalkthroughRecording& empty = *WalkthroughRecordings::GetByLevelName("b&");
    EXPECT_TRUE(empty.HasFinished());
    EXPECT_EQ(empty.GetNextPoint(), WalkthroughRecordingPoint{});

    WalkthroughRecording better("a");
    better.Add(1, 2, true);
    better.Add(3, 4, false);
    // The first recording of the name is replaced where it stands; the second "a" remains. A new
    // name goes to the end.
    WalkthroughRecordings::AddRecording(better);
    WalkthroughRecordings::AddRecording(WalkthroughRecording("c"));
    EXPECT_EQ(WalkthroughRecordings::ToXML(), R"(<recording level="a" poss="1,2,1,3,4,0" />
<recording level="b&amp;" poss="" />
<recording level="a" poss="7,7,0" />
<recording level="c" poss="" />
)");
}

TEST_F(SideControl, FindsAPointInALooseLineWhereverItHasFallen) {
    Start(Floor(300) + Line("poly_collide_loose_1", "0,0, 100,0, 100,100, 0,100", "loose"));
    Tick(90);
    Game::camera.y = 150;
    // The square has come to rest between y 200 and 300. With the camera at 150, the point 140
    // means 290, which is inside; -100 means 50, where the line was drawn at first.
    EXPECT_TRUE(Game::HitTestGOLine(Get("loose"), 50, 140));
    EXPECT_FALSE(Game::HitTestGOLine(Get("loose"), 50, -100));
}

TEST_F(SideControl, AnswersQuestionsAboutLinesAndTheMap) {
    Start(Line("poly_path", "0,0, 9,9", "twin") + Line("poly_path", "500,0, 9,9", "twin") +
          Line("poly_path", "100,0, 9,9", "near"));
    Level& level = *Levels::GetCurrent();
    level.lines[1]->type = level.lines[2]->type = 1;
    EXPECT_EQ(Game::GetLineIndexByName("twin"), 0);
    EXPECT_EQ(Game::GetLineIndexByName("none"), -1);
    EXPECT_EQ(Game::GetNumLinesByType(1), 2);
    EXPECT_EQ(Game::GetLineIndexByTypeIndex(1, 1), 2);
    EXPECT_EQ(Game::GetNearestPathLine(0, 0), 2);

    level.map = {1, 2, 3, 4};
    level.mapMinX = 2;
    level.mapMaxX = 3;
    level.mapMaxY = 1;
    // Cells are 16 wide and high. 33, 16 is column 2, row 1; with columns 2 to 3 that is entry 1 *
    // 2 + 0 = 2 of the map, a 3. 64 is column 4, beyond the map, and gives 0.
    EXPECT_EQ(Game::GetMapData(33, 16), 3);
    EXPECT_EQ(Game::GetMapData(64, 0), 0);
}

TEST_F(SideControl, StepsObjectsAlongALine) {
    Start(Line("poly_path", "0,0, 100,0, 100,300"));
    GameObj& go = GameObjects::AddObj(0, 0, 0);
    go.lineIndex = 0;
    // A quarter of the time is half of the first segment, though the second is three times as
    // long.
    EXPECT_AT(go.UpdateLine(0.25), 50, 0, 1e-9);  // every segment takes the same time
    // 0.25 + 0.9 is held at 1, the end of the line.
    EXPECT_AT(go.UpdateLine(0.9), 100, 300, 1e-9);
    EXPECT_NEAR(go.GetLineAngle(), std::numbers::pi / 2, 1e-9);

    go.pathEaseName = "power_in";
    go.pathEaseValue = 2;
    // The position goes back from 1 to 0.5, and easing with power 2 makes that 0.25 of the way.
    EXPECT_AT(go.UpdateLine(-0.5), 50, 0, 1e-9);

    go.lineLoop = true;
    go.lineIndex = -1;
    // Without a line there is no place to return, but the position moves on and wraps: 0.5 - 0.7 =
    // -0.2 becomes 0.8.
    EXPECT_EQ(go.UpdateLine(-0.7), Point{});
    EXPECT_NEAR(go.lineLinearPos, 0.8, 1e-9);
}

TEST_F(SideControl, KeepsTheTimeOfTheWidescreenBars) {
    Define(Plain("bars", "InitWidescreen"));
    Start(Obj("bars", "bars", 0, 0));
    // The object's y serves as the height of the bars. They grow for 30 ticks, stay for 420 and
    // shrink for 30. Halfway through each move the height is 100 * 0.5 * 0.5 = 25.
    for (const auto& [ticks, height] :
         {std::pair{15, 25}, {15, 100}, {420, 100}, {15, 25}, {15, 0}, {99, 0}}) {
        Tick(ticks);
        EXPECT_EQ(Place("bars").y, height);
    }
}

}  // namespace
