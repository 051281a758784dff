// The lines of a level as solid ground, and how things move on it.
#include "side/SideScene.h"

namespace {

using Ground = SideScene;

TEST_F(Ground, IsSolidToItsLastPoint) {
    Start(Line("poly_surface_1", "0,100, 100,100") + Obj("ball", "a", 95, 0) + Obj("ball", "b", 115, 0));
    Tick(120);
    EXPECT_AT(Place("a"), 95, 90, 0.5);
    EXPECT_GT(Place("b").y, 400);
}

// Riding into a cliff of any height, nobody gets under the ground behind it.
TEST_F(Ground, StandsUprightAsACliff) {
    for (const char* points : {"0,500, 300,500, 300,420, 600,420", "0,500, 300,500, 300.1,100, 600,100",
                               "0,500, 300,500, 300,470, 300,400, 310,400, 310,500, 600,500",
                               "0,500, 300,500, 290,400, 600,400"}) {
        Start(Line("poly_surface_1", points) + Obj("ball", "a", 250, 485));
        for (int tick = 0; tick < 120; ++tick) {
            Get("a").SetBodyLinearVelocity(0, 400, Get("a").GetBodyLinearVelocity(0).y);
            Tick();
        }
        EXPECT_AT(Place("a"), 290, 490, 1) << points;
    }
}

TEST_F(Ground, GetsTheBodyThatItsMaterialAsksFor) {
    struct Case {
        const char *material, *points, *params;
        size_t objects, bodies, shapes;
    };
    const char* square = "0,0, 100,0, 100,100, 0,100";
    for (const Case& line : {
             Case{"poly_collide_1", square, "", 1, 1, 2},
             Case{"poly_collide_1", "0,0, 50,0, 50,0, 100,0, 100,100, 0,100, 0,0", "", 1, 1, 2},
             Case{"poly_collide_1", square, "line_spline=true", 1, 1, 14},
             Case{"poly_collide_1", "0,0, 100,0", "", 0, 0, 0},
             Case{"poly_surface_1", "0,0, 50,0, 40,10, 90,10", "", 1, 1, 2},
             Case{"poly_surface_1", "0,0, 50,0, 100,9, 150,0", "line_spline=true", 1, 1, 12},
             Case{"poly_surface_1", "0,0, 50,0", "", 1, 1, 1},
             Case{"poly_surface_1", "50,0, 0,0", "", 0, 0, 0},
             Case{"poly_surface_1", "50,0", "", 0, 0, 0},
             Case{"poly_decor_1", square, "", 1, 0, 0},
             Case{"poly_path", square, "", 0, 0, 0},
             Case{"no_such_material", square, "", 0, 0, 0},
         }) {
        SCOPED_TRACE(Text(line.material) + " " + line.points);
        Start(Line(line.material, line.points, "line", line.params));
        EXPECT_EQ(GameObjects::GetGameObjListByFlag("isPolyObject").size(), line.objects);
        ASSERT_EQ(CountBodies(), line.bodies);
        if (line.bodies == 0) continue;
        EXPECT_EQ(Get("line").GetBody().GetShapes().size(), line.shapes);
    }
}

TEST_F(Ground, OfACeilingLiesAboveItsLine) {
    Start(Line("poly_ceiling_1", "0,100, 100,100, 200,100") + Obj("ball", "a", 50, 0));
    Tick(60);
    EXPECT_NEAR(Place("a").y, 70, 0.5);
}

TEST_F(Ground, ThatIsLooseFallsAndItsObjectFollows) {
    Start(Floor(300) + Line("poly_collide_loose_1", "0,0, 100,0, 100,100, 0,100", "loose"));
    EXPECT_AT(Place("loose"), 50, 50, 0);
    Tick(90);
    EXPECT_AT(Place("loose"), 50, 250, 1);
}

TEST_F(Ground, DrawnWronglyIsReportedAndSparesItsNeighbours) {
    for (const auto& [points, fault] : {std::pair{"200,100, 200,150, 300,150, 300,100", "clockwise"},
                                        {"200,100, 400,100, 250,150, 300,150", "Simple"}}) {
        const Text reports = Reports([&] {
            Start(Line("poly_collide_1", "0,100, 100,100, 100,150, 0,150") + Line("poly_collide_1", points) +
                  Line("poly_collide_1", "500,100, 600,100, 600,150, 500,150") + Obj("box", "a", 50, 0) +
                  Obj("box", "b", 250, 0) + Obj("box", "c", 550, 0));
        });
        const size_t report = reports.find("ERROR poly isn't " + Text(fault) + "\npoints 200 100  ");
        EXPECT_NE(report, Text::npos) << reports;
        EXPECT_EQ(reports.rfind("ERROR poly"), report);
        Tick(90);
        EXPECT_NEAR(Place("a").y, 80, 1);
        EXPECT_GT(Place("b").y, 400);
        EXPECT_NEAR(Place("c").y, 80, 1);
    }
}

TEST_F(Ground, LetsACrateSlideOnIceAndStopsItInMud) {
    Define(Body("crate", Box(60, 40)));
    const auto slide = [](const Text& material) {
        Start(Floor(100, material) + Obj("crate", "a", 0, 79.5));
        Tick(5);
        Get("a").SetBodyLinearVelocity(0, 300, 0);
        Tick(400);
        return Place("a").x;
    };
    EXPECT_GT(slide("poly_collide_ice"), 400);
    EXPECT_LT(slide("poly_collide_mud"), 60);
}

TEST_F(Ground, HasNoSeamsToStumbleOver) {
    Define(Body("sledge", Box(40, 20, "smooth")));
    Text points = "-100,100";
    for (int x = 0; x < 1000; x += 13) points += ", " + std::to_string(x) + ",100";
    Start(Line("poly_surface_1", points) + Obj("sledge", "a", -50, 89.5));
    Tick(5);
    Get("a").SetBodyLinearVelocity(0, 30, 0);
    Tick(600);
    EXPECT_AT(Place("a"), 250, 90, 1);
}

TEST_F(Ground, LetsNothingThroughAtAnySpeed) {
    for (const char* type : {"ball", "box"}) {
        for (double height = 0; height < 50; height += 7) {
            Start(Line("poly_surface_1", "-500,300, -3,300, 500,300, 600,300") +
                  Obj(type, "a", 0, height, "", height));
            Get("a").SetBodyLinearVelocity(0, 0, 3000);
            Tick(30);
            EXPECT_LT(Place("a").y, 300) << type << " from " << height;
        }
    }
}

TEST_F(Ground, IsFoundByLookingDown) {
    Start(Floor(300) + Line("poly_collide_water", "0,100, 200,100, 200,200, 0,200"));
    GameObj& go = GameObjects::AddObj(50, 0, 0);
    EXPECT_NEAR(go.RaycastGetPosBelow(), 300, 0.01);
    EXPECT_FALSE(go.RaycastBelow(false));
    EXPECT_TRUE(go.RaycastBelow(true));
    EXPECT_NEAR(go.ypos, 300, 0.01);

    go.ypos = 330;
    for (double x : {-900, 4000, 8900}) {
        go.xpos = x;
        EXPECT_TRUE(std::isnan(go.RaycastGetPosBelow())) << "from inside, at " << x;
    }
    EXPECT_TRUE(go.RaycastBelow(false));
    EXPECT_NEAR(go.ypos, 300, 0.01);
}

}  // namespace
