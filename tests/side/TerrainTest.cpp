// How the lines of a side-view level look, and what they do to those that touch them.
#include <numbers>

#include "physics/terrain/Backdrop.h"
#include "physics/terrain/GameObjPolyRenderer.h"
#include "physics/terrain/Grass.h"
#include "physics/terrain/LineDrawing.h"
#include "physics/terrain/LineSurfaces.h"
#include "physics/terrain/SurfaceShapes.h"
#include "physics/terrain/TerrainLines.h"
#include "side/SideScene.h"

namespace {

// Starts a level around one line and measures what a draw call sends out, by the box round its
// triangles or by their area.
class Terrain : public SideScene {
protected:
    Terrain() { LoadArt(); }

    // A solid line with the id "line", whose material names this init function.
    static GameObj& StartWith(const Text& initFunction, const Text& points) {
        // The copy leaves poly_collide_1 itself unchanged. It has to be in the list before Start,
        // because the line asks for its material by the name own.
        PolyMaterial material = *PolyMaterials::GetByName("poly_collide_1");
        material.name = "own";
        material.initFunctionName = initFunction;
        PolyMaterials::list.push_back(material);
        Start(Line("own", points, "line"));
        return Get("line");
    }

    static const SurfaceShapes& Shapes() { return *Get("line").kind.Find<SurfaceShapes>(); }

    // Adds up half the cross product of two sides for every three corners. The absolute value
    // makes the winding irrelevant, but triangles that overlap count twice. (0,0), (200,0),
    // (0,100) give 200 * 100 / 2 = 10000.
    static double GetArea(std::span<const GpuVertex> corners) {
        double area = 0;
        for (size_t i = 0; i + 2 < corners.size(); i += 3) {
            const GpuVertex &a = corners[i], &b = corners[i + 1], &c = corners[i + 2];
            area += std::abs((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y)) / 2;
        }
        return area;
    }

    // The box round the drawn corners in whole pixels, or an empty one when nothing was drawn.
    // Gaps inside it don't show, so it can't replace the area.
    template <class Draw>
    Rectangle Covered(Draw draw) {
        const std::vector<GpuVertex> corners = Drawn(draw);
        if (corners.empty()) return {};
        const auto [left, right] = std::ranges::minmax(corners, {}, &GpuVertex::x);
        const auto [top, bottom] = std::ranges::minmax(corners, {}, &GpuVertex::y);
        return {std::round(left.x), std::round(top.y), std::round(right.x - left.x),
                std::round(bottom.y - top.y)};
    }
};

TEST_F(Terrain, TheStripFollowsOnlyWhatRunsToTheRight) {
    // The upright piece at x 512 gets no strip, hence two quads of six indices against three in
    // indices1. The strip begins 34 above the line, at 100 - 34 = 66.
    Start(Line("poly_surface_1", "0,100,512,100,512,150,600,150", "line"));
    EXPECT_EQ(Shapes().indices.size(), 2 * 6u);
    EXPECT_EQ(Shapes().indices1.size(), 3 * 6u);
    EXPECT_EQ(Shapes().vertices[0], (Point{0, 66}));
    EXPECT_EQ(Shapes().uvtData[2], (Point{1, 0.98}));
    EXPECT_EQ(Covered(Game::RenderSideView), (Rectangle{0, 66, 600, 984}));
}

// Straight, curved, or turning back: looking down, one meets it in the middle of its strip.
TEST_F(Terrain, GroundIsSolidWhereItIsDrawn) {
    for (const char* spline : {"line_spline=false", "line_spline=true"}) {
        for (const char* points : {"0,300, 400,300", "0,300, 100,200, 200,300, 300,150, 400,300",
                                   "0,300, 10,310, 390,200, 400,300", "0,300, 200,300, 200,350, 400,350",
                                   "0,300, 200,300, 180,350, 400,350, 400,350"}) {
            Start(Line("poly_surface_1", points, "line", spline));
            const std::vector<Point>& top = Shapes().surfacePointsList0;
            for (size_t i = 0; i + 1 < top.size(); ++i) {
                // Upright pieces and those that run back to the left have no strip to look down
                // on.
                if (top[i + 1].x - top[i].x < 1) continue;
                const Point middle = PointBetween(top[i], top[i + 1], 0.5);
                // The list holds the upper edge of the strip. For a line at 300 that is 266, and
                // the ray has to stop at 266 + 34 = 300.
                EXPECT_NEAR(GameObjects::AddObj(middle.x, -100, 0).RaycastGetPosBelow(), middle.y + 34, 0.1)
                    << points << " " << spline << " at " << middle.x;
            }
        }
    }
}

TEST_F(Terrain, ACurvedPolygonIsSolidWhereItIsDrawn) {
    for (const char* material : {"poly_collide_1", "poly_surfacepoly_1", "poly_collide_loose_1"}) {
        Start(Line(material, "100,100,300,100,300,300,100,300", "line", "line_spline=true"));
        // Without this the loose polygon would fall during the tick.
        Get("line").GetBody().gravityScale = 0;
        for (double angle : {0.0, 0.7}) {
            // Bodies that aren't dynamic stay unturned in both rounds. The loose one turns by 0.7,
            // and its picture and its body have to turn together.
            if (Get("line").GetBody().IsDynamic()) Get("line").SetBodyAngle(0, angle);
            Tick();
            const Rectangle seen = Covered([] { Get("line").Render(); });
            const auto isSolidAt = [](double x) {
                return !std::isnan(GameObjects::AddObj(x, -100, 0).RaycastGetPosBelow());
            };
            EXPECT_TRUE(isSolidAt(seen.x + 5) && isSolidAt(seen.Right() - 5)) << material;
            EXPECT_FALSE(isSolidAt(seen.x - 1) || isSolidAt(seen.Right() + 1)) << material;
        }
    }
}

// Straight, arched or with upright ends, it hangs no earth into the way below it. A step stays closed, though
// its corner was clicked twice.
TEST_F(Terrain, ACeilingIsSolidWhereItIsDrawn) {
    // The strip lies 20 high on top of the line, measured upright, so an arch has the same 200 *
    // 20 as a straight line, and upright ends add nothing. In the last case the left half grows
    // from 20 high to 120 at the step, (20 + 120) / 2 = 70 on average.
    for (auto [points, top, height, area] :
         {std::tuple{"100,200, 300,200", 180, 20, 200 * 20},
          {"100,200, 200,100, 300,200", 80, 120, 200 * 20},
          {"100,280, 100,240, 100,200, 300,200, 300,280", 180, 20, 200 * 20},
          {"100,200, 200,200, 200,200, 200,100, 300,100", 80, 120, 100 * 70 + 100 * 20}}) {
        Start(Line("poly_ceiling_1", points, "line"));
        EXPECT_EQ(Covered([] { Get("line").Render(); }), (Rectangle{100, double(top), 200, double(height)}));
        EXPECT_NEAR(GetArea(Drawn([] { Get("line").Render(); })), area, 1);
        EXPECT_NEAR(GameObjects::AddObj(200, 0, 0).RaycastGetPosBelow(), top, 0.1);
    }
}

// However thin it is and wherever its outline begins: all its earth, and then the strip, which hangs nowhere
// out below.
TEST_F(Terrain, APlatformIsDrawnWhole) {
    // The strip reaches from 34 above the top edge to 30 below it, or less where the earth is
    // thinner: 34 + 10 = 44 for the slab. The triangle is 200 wide at the top and 100 wide 30
    // further down, which makes 150 * 30. In the last outline the middle 100 are 10 thick and the
    // outer 100 have the full 64.
    for (auto [points, earth, strip] :
         {std::tuple{"0,100, 200,100, 200,200, 0,200", 200 * 100, 200 * 64},
          {"200,100, 200,200, 0,200, 0,100, 0,100, 200,100", 200 * 100, 200 * 64},
          {"0,100, 200,100, 200,110, 0,110", 200 * 10, 200 * 44},
          {"0,100, 200,100, 100,160", 100 * 60, 200 * 34 + 150 * 30},
          {"0,100, 200,100, 200,200, 110,200, 90,150, 0,150", 15000, 200 * 64},
          {"0,100, 200,100, 200,200, 150,200, 150,110, 50,110, 50,200, 0,200", 11000, 100 * 64 + 100 * 44}}) {
        Start(Line("poly_surfacepoly_1", points, "line"));
        for (const auto draw : {+[](GameObj& go) { go.Render(); },
                                &GameObjPolyRenderer::RenderPhysicsLineObject_SurfacePoly_PointsList}) {
            const std::vector<GpuVertex> corners = Drawn([draw] { draw(Get("line")); });
            // The strip comes last in the drawing, with one corner for each index; what precedes
            // it is earth. The assertion also keeps the subtraction below from wrapping round.
            const size_t ofStrip = Shapes().indices.size();
            ASSERT_GT(corners.size(), ofStrip) << points;
            EXPECT_NEAR(GetArea(std::span(corners).first(corners.size() - ofStrip)), earth, 1) << points;
            EXPECT_NEAR(GetArea(std::span(corners).last(ofStrip)), strip, 1) << points;
        }
    }
}

TEST_F(Terrain, ThePreviewGoesOnToTheLastPoint) {
    Start("");
    GameObj go;
    go.dobj = GraphicObjects::GetDisplayObjByName("Fill");
    go.dobj3 = GraphicObjects::GetDisplayObjByName("SurfaceTextures");
    std::vector<Point> points;
    // 151 points up to x 750. With 2 as the last argument below, the strip begins 68 above the
    // line, twice the usual 34: 300 - 68 = 232.
    for (int i = 0; i <= 150; ++i) points.push_back({i * 5.0, 300.0 + i % 2});
    ASSERT_TRUE(GameObjPolyRenderer::PreRenderPhysicsLineObject_Surface_PointsList_FromEditor(go, points, 2));
    EXPECT_EQ(Covered([&] { GameObjPolyRenderer::RenderPhysicsLineObject_Surface_PointsList(go); }),
              (Rectangle{0, 232, 750, 280}));
}

TEST_F(Terrain, APolygonIsDrawnWhileItTouchesTheView) {
    // The view is 800 wide, so the polygon shares just an edge with it, and that counts. With the
    // camera at -1 it starts at 801.
    Start(Line("poly_collide_1", "800,0,900,0,900,100,800,100"));
    EXPECT_FALSE(Drawn().empty());
    Game::camera.x = -1;
    EXPECT_TRUE(Drawn().empty());
}

TEST_F(Terrain, ALoosePolygonIsDrawnWhereItHasFallen) {
    Start(Floor(400) + Line("poly_collide_loose_1", "100,0,160,0,160,40,100,40", "line"));
    Tick(120);
    const Rectangle seen = Covered([] { Get("line").Render(); });
    EXPECT_NEAR(seen.x, 100, 1);
    EXPECT_NEAR(seen.Bottom(), 400, 1);
}

TEST_F(Terrain, DeadlyEdgesHaveTheSameSpikesInEveryPicture) {
    StartWith("InitPhysObj_Death", "100,100,120,100,120,106.9,100,106.9");
    const std::vector<GpuVertex> first = Drawn(), second = Drawn();
    // Fill and spikes make 6 + 24 = 30 corners; the upright edges, 6.9 long, get no spikes. Equal
    // x values mean that drawing doesn't place the spikes anew.
    ASSERT_EQ(first.size(), 2 * 3 + 4 * 6u);  // two spikes on each long edge
    EXPECT_TRUE(std::ranges::equal(first, second, {}, &GpuVertex::x, &GpuVertex::x));
}

TEST_F(Terrain, APlainLineTurnsWithItsObjectAndItsFillDoesNot) {
    GameObj& line = StartWith("InitGameObjLine_Null", "100,100,300,100,300,140,100,140");
    // A box of 200 by 40 round (200, 120) becomes 40 by 200 round the same centre: x from 180 to
    // 220, y from 20 to 220. The u of the fill still follows the x on the screen.
    line.dir = std::numbers::pi / 2;
    EXPECT_EQ(Covered(Game::RenderSideView), (Rectangle{180, 20, 40, 200}));
    for (const GpuVertex& corner : Drawn()) EXPECT_NEAR(corner.u, corner.x / 512, 1e-4);
}

TEST_F(Terrain, OtherLooksCoverTheirSideOfTheLine) {
    GameObj& line = StartWith("InitGameObjLine_Null", "0,200,300,200,600,220,900,200,1500,400");
    line.xpos = line.ypos = 0;
    PreRenderPhysicsLineObject_Ceiling_PointsList(line);
    // The last piece, from 900 to 1500, is left out, so the box ends at 900 and at 220, the lowest
    // point before it.
    EXPECT_EQ(Covered([&] { RenderPhysicsLineObject_Ceiling_PointsList(line); }),
              (Rectangle{0, 0, 900, 220}));
    EXPECT_EQ(Covered([&] { RenderPhysicsLineObject_Surface_PointsList(line); }).Bottom(), 512);
    EXPECT_NEAR(Covered([&] { RenderPhysicsLineObject_Surface_PointsList_Minimap(line); }).width, 150, 1);
    PreRenderPhysicsLineObject_Surface(line);
    EXPECT_EQ(Covered([&] { RenderPhysicsLineObject_Surface(line); }), (Rectangle{0, 200, 1500, 800}));
    PreRenderPhysicsLineObject_Surface_MultiPartAAAAA(line);
    EXPECT_EQ(Covered([&] { RenderPhysicsLineObject_Surface_MultiPart(line); }).width, 900);
}

TEST_F(Terrain, WindPushesOnlyTheBike) {
    GameObj& wind = StartWith("InitGameObjLine_Wind", "500,0,600,0,600,100,500,100");
    GameObj& ball = *PhysicsBase::AddPhysObjAt("ball", 0, 0, 0, 1);
    // Called directly and without a tick, so gravity adds no speed. The ball is the same both
    // times, and its name alone decides.
    wind.onHitPersistFunction(&ball);
    EXPECT_AT(ball.GetBodyLinearVelocity(0), 0, 0, 1e-6);
    ball.name = "player_wheel";
    wind.onHitPersistFunction(&ball);
    EXPECT_AT(ball.GetBodyLinearVelocity(0), Vars::GetVarAsNumber("windforce"), 0, 1e-4);
}

TEST_F(Terrain, LinesTellTheirSurfaceTheirAreaAndTheirPlace) {
    Start(Line("poly_collide_water", "0,300,100,120,50,480", "pond") +
          Line("poly_scrollarea", "0,0,100,50", "area"));
    EXPECT_EQ(Get("pond").kind.Find<WaterLine>()->waterHighestPoint, 120);
    EXPECT_EQ(Game::boundingRectangle, (Rectangle{0, 0, 100, 50}));
    EXPECT_EQ(GetLineIndexByName("area"), 1);
    EXPECT_EQ(GetLineIndexByName("nothing"), -1);
}

TEST_F(Terrain, TheBackdropCoversTheViewAllTheWay) {
    Start("");
    InitBackground(GameObjects::AddObj(0, 0, backdropDepth));
    for (double x : {300, 1900, 20470}) {
        Game::camera.x = x;
        Game::camera.y = 40;
        // The picture may reach past the view on both sides. Vertically it moves with the camera,
        // so a camera at 40 puts its top at -40.
        const Rectangle seen = Covered(Game::RenderSideView);
        EXPECT_TRUE(seen.x <= 0 && seen.Right() >= 800 && seen.y == -40) << x;
    }
}

TEST_F(Terrain, GrassGrowsOnGentleSlopesToTheRight) {
    // Tufts stand 6 apart along x, short of the end: 0 to 54 make 10 for a width of 60, and 61 has
    // room for one more at 60. At a width of 100, a drop of 69 still bears 17, while 70 is too
    // steep.
    for (auto [end, tufts] : std::initializer_list<std::pair<Point, size_t>>{
             {{60, 0}, 10}, {{61, 0}, 11}, {{100, 69}, 17}, {{100, 70}, 0}, {{-60, 0}, 0}}) {
        Grass::InitForLevel();
        Grass::AddLine({0, 0}, end, "terrainSpikes");
        EXPECT_EQ(Grass::list.size(), tufts) << end.x << ", " << end.y;
    }
}

}  // namespace
