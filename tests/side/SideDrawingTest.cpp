// How the objects of a side-view level get into its picture.
#include "render/TexturePackage/DisplayObj.h"
#include "shell/EngineDebug.h"
#include "side/SideScene.h"

namespace {

// Reads pictures back as the corners of their triangles and compares them with what the game's
// objects hold. The constructor loads the art before a test calls Start, and defines a sprite
// without a body, which physics leaves alone. A quad is two triangles, so six corners make one
// sprite, and the average of its corners is its middle. Other tests count the triangle lists that
// are alive, to find those that outlive their level.
class SideDrawing : public SideScene {
protected:
    SideDrawing() {
        LoadArt();
        Define(Plain("ball_line_sprite"));
    }

    // A round dot about its origin.
    static GameObj& AddDot(double x, double y) {
        return *Game::AddGameObjectAt("ball_line_sprite", x, y, 0, 1);
    }

    static Point Middle(const std::vector<GpuVertex>& corners) {
        Point sum;
        for (const GpuVertex& corner : corners) sum = sum + Point{corner.x, corner.y};
        return sum / double(corners.size());
    }
    static int CountLists() {
        int alive = 0;
        // Tries a range of list numbers far larger than a test needs; a number without a list
        // gives null.
        for (int i = 0; i < 10000; ++i) alive += gpu::GetTriangleList(i) != nullptr;
        return alive;
    }
    size_t CountQuads() { return Drawn().size() / 6; }
};

// Each object draws by adding its letter to a text, which then spells the order of drawing. The
// objects are added out of order, with a static one among them and two depths far outside the
// usual range.
TEST_F(SideDrawing, GoesFromFarToNearByWholeDepths) {
    Start("");
    GameObjects::ClearAll();
    Text order;
    const auto add = [&order](GameObj& go, char letter) {
        go.renderFunction = [&order, letter] { order += letter; };
    };
    add(GameObjects::AddObj(0, 0, 75.00), 'a');
    add(GameObjects::AddObj(0, 0, 80), 'b');
    add(GameObjects::AddObj(0, 0, 75.01), 'c');
    add(GameObjects::AddStaticObj(0, 0, 75.5), 's');
    add(GameObjects::AddObj(0, 0, 45300), 'F');
    add(GameObjects::AddObj(0, 0, -10000), 'N');
    add(GameObjects::AddObj(-200, 0, 1000), 'e');
    add(GameObjects::AddObj(-200.01, 0, 1000), 'X');
    GameObjects::Render();
    // X is missing: at depth 1000 an object at x -200 is still drawn, and one at -200.01 is not.
    EXPECT_EQ(order, "FebscaN");

    // So many objects at one depth must neither be dropped nor push the others out of their order.
    for (int i = 0; i < 1500; ++i) add(GameObjects::AddObj(0, 0, 0), '.');
    order.clear();
    GameObjects::Render();
    EXPECT_EQ(order, "Febsca" + Text(1500, '.') + "N");
}

TEST_F(SideDrawing, PlacesSpritesByCameraAndDepth) {
    Start("");
    GameObjects::ClearAll();
    GameObj& dot = AddDot(1000.5, 100);
    Game::camera.x = 800.4;
    EXPECT_AT(Middle(Drawn()), 201, 100, 0.6);
    dot.camZ = 400;
    // A camZ of 400 halves the distance from the middle of the view at 400, 256: 400 - 199 / 2 =
    // 300.5 and 256 - 156 / 2 = 178.
    EXPECT_AT(Middle(Drawn()), 300.5, 178, 0.6);
    // The sprite has no such frame, so nothing is drawn.
    dot.frame = 7;
    EXPECT_EQ(CountQuads(), 0u);
}

// A plate that reaches from its origin to 16, 60: its picture and its body have the same middle.
TEST_F(SideDrawing, ShowsWhatHasABodyWhereItsBodyIs) {
    // The origin is a corner of the plate, not its middle. A picture turned, scaled or mirrored
    // about another point than its body therefore ends up visibly beside it.
    const auto plate = [](const Text& name, const Text& attributes, const Text& pos, const Text& shape) {
        return "<physobj" + (" name=\"" + name + "\" ") + attributes +
               R"(><graphic clip="wall_plate" frame="1"/><body pos=")" + pos + "\"><shape " + shape +
               R"( type="poly" col="1,15" material="heavy" vertices="0,0, 16,0, 16,60, 0,60"/></body></physobj>)";
    };
    Define(plate("plain", "", "0,0", "") + plate("still", "staticobj=\"true\"", "0,0", "") +
           plate("shadowed", "staticobj=\"true\" initfunction=\"InitShadowObj\"", "0,0", "") +
           plate("shifted", "", "0,0", "shiftcom=\"true\""));
    // Loose and fixed bodies, static pictures, shadows and a shifted centre of mass place their
    // picture in different ways, so each is tried with all scales, angles and both mirrorings.
    for (const auto& [type, params] : {std::pair{"plain", ""},
                                       {"still", ""},
                                       {"still", "fixed=true"},
                                       {"shadowed", ""},
                                       {"shadowed", "fixed=true"},
                                       {"shifted", ""}}) {
        for (double scale : {0.5, 1.0, 3.0}) {
            for (double degrees : {0.0, 40.0}) {
                for (bool mirrored : {false, true}) {
                    SCOPED_TRACE(Text(type) + " " + params + " " + NumberToText(scale) + " " +
                                 NumberToText(degrees) + (mirrored ? " mirrored" : ""));
                    Start("");
                    GameObjects::ClearAll();
                    const GameObj& go = *PhysicsBase::AddPhysObjAt(type, 300, 200, degrees, scale, params, "",
                                                                   false, mirrored);
                    const RigidBody& body = go.GetBody();
                    // The plate was added after Start had combined the static objects, so they
                    // have to be combined again.
                    Game::MakeCombinedStaticsByTexturePage();
                    for (int ticks : {1, 30}) {  // by then what is loose has fallen far
                        for (int i = 0; i < ticks; ++i) Game::UpdatePhysics();
                        std::vector<GpuVertex> corners = Drawn();
                        corners.erase(corners.begin(), corners.end() - 6);  // a shadow comes first
                        const Point middle = body.GetWorldCentreOfMass();
                        // The tolerance grows with the scale, because an offset of a pixel within
                        // the sprite is enlarged with it.
                        EXPECT_AT(Middle(corners), middle.x, middle.y, 1 + scale);
                    }
                }
            }
        }
    }
}

// Render draws an object without asking TestClip. So the test can sweep the camera across it and
// look for places where TestClip would leave it out although one of its corners lies within the
// width of the view. Drawing something that is out of sight is no failure here.
TEST_F(SideDrawing, LeavesOutOnlyWhatIsOutOfSight) {
    Start(Obj("helptext", "text", 0, 100, "helptext_text=WHO RIDES HERE SEES ALL OF THIS TEXT") +
          Obj("helptext", "turned", 0, 100, "helptext_text=X", 90) +
          Obj("broken_hydrant", "hydrant", 0, 100, "fixed=true", 90) +
          Line("poly_ceiling_1", "-900,100, 0,90, 2000,100", "ceiling"));
    // Gives the help texts time to be typed out, since their width depends on the letters shown.
    Tick(600);
    // Comes after the ticks, so that none of them moves it.
    Game::AddGameObjectAt("wall_plate", 0, 100, 0, 1, "", "plate");
    const auto isSeenAtEdges = [&](const Text& id, double camZ, double scale) {
        GameObj& go = Get(id);
        go.camZ = camZ;
        go.scale = scale;
        for (Game::camera.x = -4000; Game::camera.x < 4000; Game::camera.x += 7) {
            const bool isLeftOut = go.TestClip();
            for (const GpuVertex& corner : Drawn([&] { go.Render(); }))
                if (isLeftOut && corner.x > 0 && corner.x < Defs::displayarea_w) return false;
        }
        return true;
    };
    EXPECT_TRUE(isSeenAtEdges("plate", 0, 1));
    EXPECT_TRUE(isSeenAtEdges("plate", 300, 1));
    EXPECT_TRUE(isSeenAtEdges("plate", -50, 1));
    EXPECT_TRUE(isSeenAtEdges("plate", 0, 20));
    EXPECT_TRUE(isSeenAtEdges("text", 0, 1));
    EXPECT_TRUE(isSeenAtEdges("turned", 0, 1));
    EXPECT_TRUE(isSeenAtEdges("hydrant", 0, 8));
    EXPECT_TRUE(isSeenAtEdges("ceiling", 0, 1));
}

TEST_F(SideDrawing, LeavesNoOpacityBehindInTheTint) {
    Start("");
    GameObj& dot = AddDot(100, 100);
    dot.alpha = 0.5;
    Drawn();
    // Opacity goes into the tint for drawing. If it stayed there, the next picture would start
    // from a tint that is already faded.
    EXPECT_EQ(dot.ct, ColorTransform{});
}

TEST_F(SideDrawing, CombinesStaticObjectsInListsThatEndWithTheLevel) {
    Define(
        R"(<physobj name="pebble" staticobj="true"><graphic clip="ball_line_sprite" frame="1"/></physobj>)");
    Start(Obj("pebble", "", 100, 50) + Obj("pebble", "", 5000, 50) + Obj("pebble", "", 300, 50));
    const int lists = CountLists();
    // Each start builds the lists anew. A single one left behind per start would raise the count
    // by 100.
    for (int i = 0; i < 100; ++i) Restart();
    EXPECT_EQ(CountLists(), lists);
    EXPECT_EQ(GameObjects::CountStaticActive(), 1);
    // The three pebbles take places 0 to 2, and the object that combines them follows at 3. It
    // holds three quads, 18 corners, whose middle is (100 + 5000 + 300) / 3 = 1800.
    const std::vector<GpuVertex> corners = Drawn([] { GameObjects::staticObjs[3]->Render(); });
    EXPECT_EQ(corners.size(), 18u);
    EXPECT_AT(Middle(corners), 1800, 50, 0.6);
    EXPECT_AT(Middle({corners.end() - 6, corners.end()}), 100, 50, 0.6);  // the first lies in front
}

// Bodies have the depth of their layer. What has none retreats behind it, by the place in the list.
TEST_F(SideDrawing, KeepsEverythingOnItsLayer) {
    Define(
        R"(<physobj name="pebble" staticobj="true"><graphic clip="ball_line_sprite" frame="1"/></physobj>)");
    Text level;
    for (int i = 0; i < 700; ++i) level += Obj("ball_line_sprite", "", 100, 50, "game_layer=Collidables");
    for (const char* layer : {"Scenery_Behind", "Player", "Scenery_Behind", "Scenery_Infront"})
        level += Obj("pebble", "", double(level.size()) / 1000, 50, Text("game_layer=") + layer);
    Start(level);
    std::map<int, int> lists;
    for (const auto& go : GameObjects::staticObjs)
        if (go->active) ++lists[ToInt(go->zpos)];
    // Four pebbles give three lists, because the two on the same layer share one. The whole part
    // of the depth tells the layer; the small retreat by place in the list is cut off.
    EXPECT_EQ(lists, (std::map<int, int>{{69, 1}, {74, 1}, {104, 1}}));
    const auto [nearest, farthest] =
        std::ranges::minmax(GameObjects::GetGameObjListByFlag("visible"), {}, &GameObj::zpos);
    EXPECT_EQ(nearest->zpos, 75);
    // All 700 retreats together must stay below 5, or the last objects would reach the next whole
    // depths and get behind other layers.
    EXPECT_LT(farthest->zpos, 80);
}

TEST_F(SideDrawing, KeepsNoListOfAnEarlierStartsGround) {
    Start("");
    // The count without any ground is the measure for the end: the last, empty start must come
    // back to exactly this number.
    const int without = CountLists();
    Text ground = Line("poly_surface_1", "0,300, 400,320, 800,300");
    for (const char* material :
         {"poly_surfacepoly_1", "poly_collide_1", "poly_collide_loose_1", "poly_collide_water"})
        ground += Line(material, "0,0, 100,0, 100,100, 0,100");
    Start(ground);
    const int lists = CountLists();
    EXPECT_GT(lists, without);
    for (int i = 0; i < 100; ++i) Restart();
    EXPECT_EQ(CountLists(), lists);
    Start("");
    EXPECT_EQ(CountLists(), without);
}

TEST_F(SideDrawing, TypesAHelpTextOnceItsDelayIsOver) {
    Define(Plain("hint", "GameObj_InitHelpText",
                 R"(<parameter name="helptext_text" def="ABCDEFGHIJKLMNOPQRST"/>
                    <parameter name="helptext_initialdelay" def="1.5"/>
                    <parameter name="helptext_color" def="00ff00"/>)"));
    Start(Obj("hint", "hint", 400, 200));
    const auto letters = [this] { return Drawn([] { Get("hint").Render(); }).size() / 6; };
    // The delay of 1.5 seconds is 90 ticks, and the first letter comes with the ninetieth. After
    // that there is one every 5 ticks: at tick 150 there are (150 - 90) / 5 + 1 = 13.
    Tick(89);
    EXPECT_EQ(letters(), 0u);
    Tick();
    EXPECT_EQ(letters(), 1u);
    Tick(5);
    EXPECT_EQ(letters(), 2u);
    Tick(55);
    EXPECT_EQ(letters(), 13u);
    // Long after the end of the text the count stays at its 20 letters.
    Tick(600);
    EXPECT_EQ(letters(), 20u);
    EXPECT_EQ(Get("hint").ct, (ColorTransform{0, 1, 0}));
}

TEST_F(SideDrawing, ShowsHelpForPlayOrForAWalkthroughButNeverBoth) {
    Define(Plain("a", "GameObj_InitHelpText") + Plain("b", "GameObj_InitHelpTextW_WithMarker") +
           Plain("c", "InitWalkthroughObject"));
    for (bool walkthrough : {false, true}) {
        // Has to be set before Start, which builds the objects that depend on it.
        Game::doWalkthrough = walkthrough;
        Start(Obj("a", "", 0, 0) + Obj("b", "", 0, 0) + Obj("c", "", 0, 0));
        Tick();
        // In play, a shows its text and the other two nothing. In a walkthrough it is the reverse:
        // b and c each leave a walkthrough object, and no text remains.
        EXPECT_EQ(GameObjects::CountByName("text"), walkthrough ? 0 : 1);
        EXPECT_EQ(GameObjects::CountByName("walkthrough"), walkthrough ? 2 : 0);
    }
}

TEST_F(SideDrawing, HoldsAHelpObjectUntilItsSwitchIsPressed) {
    Define(Plain("Walkthrough_click", "GameObj_InitHelpObject",
                 R"(<parameter name="helptext_initialdelay" def="1"/>)"));
    Start(Obj("Walkthrough_click", "help", 0, 0) + Obj("box", "lever", 0, 0) +
          Joint("switch", "help", "lever"));
    const GameObj& help = Get("help");
    // Longer than the delay of 60 ticks, so a delay that ran from the start of the level would be
    // over by now. It has to begin with the switch: 59 ticks after the press the object is still
    // hidden.
    Tick(100);
    Game::DoGameObjSwitch(Get("lever"));
    Tick(59);
    EXPECT_FALSE(help.visible);
    Tick(100);
    // A second press takes the object to its last frame at the next tick and leaves it visible.
    Game::DoGameObjSwitch(Get("lever"));
    Tick();
    EXPECT_TRUE(help.visible);
    EXPECT_EQ(help.frame, help.dobj->GetNumFrames() - 1);
}

TEST_F(SideDrawing, RainsWhereverTheCameraIs) {
    Start("");
    // Leaves the rain as the one thing drawn, so that all quads are its own.
    GameObjects::ClearAll();
    Game::AddGameObjectAt("rain", 0, 0, 0, 1);
    // The rain was placed at 0, 0 and would be far out of view if it stayed there.
    Game::camera.x = 5000;
    EXPECT_EQ(CountQuads(), 20u);
    EXPECT_TRUE(Defs::screenRect.Contains(Middle(Drawn())));
}

TEST_F(SideDrawing, OutlinesBodiesForDevelopers) {
    Start(Obj("ball", "a", 100, 100));
    Game::usedebug = true;
    // The developer switch alone draws nothing; a mode must be chosen too.
    EXPECT_TRUE(Drawn(EngineDebug::RenderPhysicsBodies).empty());
    EngineDebug::debugMode = EngineDebug::mode_Bodies;
    Game::camera.x = 30;
    EXPECT_AT(Middle(Drawn(EngineDebug::RenderPhysicsBodies)), 70, 100, 0.1);
}

TEST_F(SideDrawing, DotsTheFlightOfABall) {
    Start(Obj("ball", "a", 100, 400));
    Game::ballpath_mass = Get("a").GetBodyMass(0);
    Game::ballpath_dx = 60;
    Game::ballpath_dy = -150;
    Game::ballpath_doit = true;
    // The path is worked out from the ball's mass and the push, before the ball itself has moved.
    EXPECT_EQ(Drawn([] { Game::RenderBallPath(100, 400); }).size(), 12u * 6);
    Get("a").ApplyImpulse(60, -150);
    // The first position is the start, so the last one is reached a tick earlier than their number
    // suggests. The real ball, pushed the same way, must then be there.
    Tick(Game::numPositions - 1);
    EXPECT_LT(Length(Place("a") - Game::positions.back()), 0.01);
}

}  // namespace
