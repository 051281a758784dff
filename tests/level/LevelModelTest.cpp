/*
 * Checks how object definitions, lines and levels are read from XML, written back and used in
 * geometry. Most tests first call LoadLevelData, which replaces the static definitions and levels,
 * so pointers and references from before a second call must not be used after it. The texts
 * contain malformed values on purpose, because the expected results fix which of them are dropped,
 * cut or replaced by a default. Expected positions are compared with a small tolerance where they
 * come from calculations.
 */
#include <gtest/gtest.h>

#include <numbers>

#include "level/LevelData.h"
#include "objects/PhysObjs.h"

namespace {

constexpr const char* crate = R"(<data><physobj name="crate" inlibrary="true">
    <marker x="1.5" y="-2" type="spawn" radius="7.8" data="&quot;a&quot;"/>
    <graphic clip="crate" frame="2" pos="5"/><collision rectangle="-100,-30,100,0"/>
    <body name="box" pos="1,2,3" fixed="TRUE">
      <shape type="poly" col="1,15" rot="90" vertices="10,0, 0,10, -10,0" material="wood"/>
      <shape type="circle" sensor="2,x" pos="3,4" radius="5"/><shape type="poly" vertices="1,2,3"/>
    </body></physobj></data>)";

EdLine MakeLine(EdLine::Points points) {
    EdLine line;
    line.points = std::move(points);
    return line;
}

const EdLine::Points square{{0, 0}, {100, 0}, {100, 100}, {0, 100}};

void ExpectNear(Point found, Point wanted) {
    EXPECT_NEAR(found.x, wanted.x, 1e-9);
    EXPECT_NEAR(found.y, wanted.y, 1e-9);
}

}  // namespace

TEST(Definitions, HaveBodiesAndMarkers) {
    LoadLevelData(crate);
    const PhysObj& definition = *PhysObjs::objectDefs.FindByName("crate");
    EXPECT_EQ(definition.GetInstanceParamsAsString(), "editor_layer=1,game_layer=true,fixed=true");
    EXPECT_EQ(definition.graphics[0].offset, Point{}) << "a point has two numbers";
    const PhysObj_Body& body = *definition.BodyFromName("box");
    EXPECT_EQ(body.pos, Point{});
    // The turn by 90 degrees is applied while reading: the corner at 10, 0 becomes 0, 10.
    ExpectNear(body.shapes[0].poly_points[0], {0, 10});
    EXPECT_EQ(body.shapes[0].collisionMask, 15);
    EXPECT_EQ(body.shapes[1].sensorCategory, 2);
    EXPECT_EQ(body.shapes[1].circle_pos, (Point{3, 4}));
    // Three numbers do not make whole points, so the shape keeps none of them.
    EXPECT_TRUE(body.shapes[2].poly_points.empty());
    // The marker lies at x 1.5, and with radius 7 it reaches 8.5, so 8 hits and 9 misses. The
    // written 7.8 would have reached 9.3.
    EXPECT_TRUE(definition.markers.TestPickLocalSpace(8, -2));
    EXPECT_FALSE(definition.markers.TestPickLocalSpace(9, -2)) << "its radius is cut to 7";
}

TEST(Definitions, AreTheSameAfterASave) {
    LoadLevelData(crate);
    const std::string saved = PhysObjs::objectDefs.ToXML();
    // This is a copy, because loading again replaces the definitions that the reference would
    // point to.
    const PhysObj before = *PhysObjs::objectDefs.GetByIndex(0);
    LoadLevelData(saved);
    const PhysObj& after = *PhysObjs::objectDefs.GetByIndex(0);
    EXPECT_EQ(PhysObjs::objectDefs.ToXML(), saved);
    EXPECT_EQ(after.bodies[0].shapes[0].poly_points, before.bodies[0].shapes[0].poly_points)
        << "not turned again";
    EXPECT_EQ(after.simpleCollisions[0].rect, before.simpleCollisions[0].rect);
    EXPECT_EQ(after.markers.Get(0)->data, "\"a\"");
}

TEST(Definitions, TakeOneEditAndKeepTheRest) {
    LoadLevelData(crate);
    PhysObj& definition = *PhysObjs::objectDefs.GetByIndex(0);
    // The expected text is the definition's own XML with one attribute changed, so any other
    // difference made by the edit fails the test.
    std::string wanted = definition.ToXML();
    wanted.replace(wanted.find("frame=\"2\""), 9, "frame=\"3\"");
    definition.objParameters.SetParam("po_graphicframe", "3");
    definition.SetFromObjParameters();
    EXPECT_EQ(definition.ToXML(), wanted);
}

TEST(BoundSettings, ReadAndWriteTheirOwnersFields) {
    struct Owner : ParameterOwner {
        Field GetField(std::string_view name) override { return name == "colour" ? Field(&colour) : &count; }
        std::array<double, 3> colour{1, 0.5, 3};
        int count = 4;
    } owner;
    ObjParameters settings;
    settings.Add("a", "", true, "colour", "vector3");
    settings.Add("b", "", true, "count");
    settings.CopyParamsToOriginalObject(owner);
    EXPECT_EQ(settings.ToStringAll(), "a=1,0.5,3,b=4");

    settings.SetParam("a", "7,8,9");
    // The setting is text and the field a whole number, so the fraction is cut off, not rounded.
    settings.SetParam("b", "5.9");
    for (ObjParameter edited : settings.list) settings.ParameterChanged(edited, owner);
    EXPECT_EQ(owner.colour[2], 9);
    EXPECT_EQ(owner.count, 5);
}

TEST(LevelFile, GivesObjectsLinesJointsAndTheMap) {
    LoadLevelData(crate, R"(<data><level>
        <objgroup><obj id="a" type="crate" x="3" xflip="TRUE" params="fixed=false,extra=1"/><obj type="gone"/></objgroup>
        <obj type="gone" params="only=this"/>
        <joints><joint type="weld" objid0="a" params="weld_soft=true,foo=1"/><joint type="odd" objid0="a"/></joints>
        <line id="hill" params="line_spline,foo=1"><points a="1,2, 3,4"/><points a="5,6,7"/></line>
        <map maxx="2"><mapdata a="1x"/><mapdata a="9"/></map></level></data>)");
    const Level& level = *Levels::GetLevel(0);
    // Three objects are written and two remain. The one of unknown type inside the group is
    // dropped, while the one outside is kept with only the settings from its own text.
    ASSERT_EQ(level.instances.size(), 2u) << "a grouped object needs its definition";
    EXPECT_EQ(level.instances[0]->objParameters.ToString(),
              "editor_layer=1,game_layer=true,fixed=false,extra=1");
    EXPECT_FALSE(level.instances[0]->isXFlipped);
    EXPECT_EQ(level.GetObjectByType("gone")->objParameters.ToString(), "only=this");
    // A joint gets its type's defaults and drops the unknown foo, whereas the object above keeps
    // its unknown extra.
    EXPECT_EQ(level.joints[0]->objParameters.ToString(),
              "collide_joined=false,weld_soft=true,weld_soft_frequency=0.5");
    EXPECT_EQ(level.joints[1]->obj0Name, "");
    // The second set of numbers is odd in count and adds no point at all, not even 5, 6.
    EXPECT_EQ(level.GetLineByName("hill")->points, (EdLine::Points{{1, 2}, {3, 4}}));
    EXPECT_TRUE(level.GetLineByName("hill")->IsSpline());
    // The text 1x gives two cells, 1 and 0, so a character that is no digit still takes its place
    // in the map.
    EXPECT_EQ(level.map, (std::vector{1, 0, 9}));
    EXPECT_EQ(level.mapCellW, 32);
}

TEST(Lines, AreCutIntoTrianglesAndAStrip) {
    LoadLevelData();
    EdLine line = MakeLine(square);
    line.DoTriangulation();
    EXPECT_EQ(line.triangleList.size(), 6u);
    EXPECT_DOUBLE_EQ(line.uvList[1].x, line.triangleList[1].x * 0.006);
    line.MakeLineTriangleList(3);
    EXPECT_EQ(line.lineTriangleList.size(), 33u);
    ExpectNear(line.lineTriangleList[1], {0, -3});

    // A corner clicked twice, and a last click on the first, add nothing.
    line = MakeLine({{0, 0}, {100, 0}, {100, 0}, {100, 100}, {0, 100}, {0, 0}});
    line.DoTriangulation();
    EXPECT_EQ(line.triangleList.size(), 3u * 2);
    line.objParameters.SetValueBoolean("line_spline", true);
    line.DoTriangulation();
    // A simple outline of n corners gives n - 2 triangles, so 14 of them stand for 16 points along
    // the curve.
    EXPECT_EQ(line.triangleList.size(), 3u * 14);

    // Nor do points along a side, though they lie beside it by rounding.
    line = MakeLine({{40, 40}, {230, 30}, {173.3, 86.7}, {116.7, 143.3}, {60, 200}});
    line.DoTriangulation();
    EXPECT_EQ(line.triangleList.size(), 3u);

    // With six points the samples of the curve end on the first one.
    line = MakeLine({{0, 0}, {50, -20}, {100, 0}, {100, 100}, {50, 120}, {0, 100}});
    line.objParameters.SetValueBoolean("line_spline", true);
    EXPECT_EQ(EdLine::GetCatmullRomPointsList(line.points).size(), 25u);
    line.DoTriangulation();
    // The 25 samples contain the first point twice. Without the repeat there are 24 corners and so
    // 22 triangles.
    EXPECT_EQ(line.triangleList.size(), 3u * 22);

    line.points.resize(3);
    line.DoTriangulation();
    EXPECT_EQ(line.triangleList.size(), 3u) << "too few for a curve, but solid ground is never invisible";
}

TEST(Lines, AreFollowedToTheirEnd) {
    EdLine bent = MakeLine({{0, 0}, {10, 0}, {10, 30}});
    // Despite its name, SegmentRatio goes by length: half of 40 is 20, which is 10 into the second
    // side. EqualSpacing gives each side the same share, so 0.5 is the corner and 0.75 the middle
    // of the second side.
    ExpectNear(bent.GetInterpolatedPoint_SegmentRatio(0.5, false), {10, 10});
    ExpectNear(bent.GetInterpolatedPoint_EqualSpacing(0.5, false), {10, 0});
    ExpectNear(bent.GetInterpolatedPoint_EqualSpacing(0.75, false, true), {10, 15});  // too few for a curve
    // Of four steps, 0.875 is 3.5, half-way through a step that begins at the last point. Points
    // beyond the end repeat the last one, so only the point before it, at x 100, pulls, with a
    // weight of -1/16: that gives -6.25.
    ExpectNear(MakeLine(square).GetPointOnCatmullRom(0.875, false), {-6.25, 100});
    // The first side has no length, and the result must still be its point and not a division by
    // zero.
    ExpectNear(MakeLine({{5, 5}, {5, 5}, {15, 5}}).GetInterpolatedPoint_SegmentRatio(0, false), {5, 5});

    EdLine steps;
    for (int i = 0; i < 30; ++i) {
        steps.AddPoint(i * 0.7 + 1, i % 3);
        // The lengths are sums with rounding errors, so ratio 1 is tried after each added point.
        // It must land on the last point and not run past it.
        if (i > 0) ExpectNear(steps.GetInterpolatedPoint_SegmentRatio(1, false), steps.points.back());
    }
}

TEST(Lines, KnowWhatIsInside) {
    const EdLine::Points diamond{{50, 0}, {100, 50}, {50, 100}, {0, 50}}, stroke{{0, 0}, {100, 0}};
    // A point on the left side is inside and one on the right side outside. Two points enclose
    // nothing, so a stroke is hit by distance instead: 1.5 counts and 2 does not. An empty line
    // contains nothing.
    for (const auto& [points, x, y, inside] : {std::tuple{square, 0.0, 50.0, true},
                                               {square, 100, 50, false},
                                               {diamond, 50, 50, true},
                                               {diamond, 10, 10, false},
                                               {stroke, 50, 1.5, true},
                                               {stroke, 50, 2, false},
                                               {{}, 0, 0, false}})
        EXPECT_EQ(MakeLine(points).PointInPoly(x, y), inside) << x << ", " << y;
}

TEST(Entities, AreCopiedTurnedAndMirrored) {
    const auto obj = Levels::CreateLevelObjInstanceAt("crate", 300, 0, 30, 1);
    obj->id = "a";
    obj->prev_id = "b";
    EXPECT_EQ(obj->Clone()->id, "a");
    EXPECT_EQ(obj->Clone()->prev_id, "");
    EXPECT_EQ(obj->Duplicate()->id, "");
    // Mirroring in a width of 1000 moves x from 300 to 700 and turns 30 degrees into -30. The
    // quarter turn about 600, 0 then takes the object to 600, 100 and its angle to 60.
    obj->XFlip(1000);
    obj->RotateBy(600, 0, std::numbers::pi / 2);
    ExpectNear(obj->GetCentreHandle(), {600, 100});
    EXPECT_NEAR(obj->rot, 60, 1e-9);

    EdLine line = MakeLine({{10, 0}, {20, 5}});
    // Mirroring also reverses the order of the points, so the former second one, now at x 80,
    // comes first. SetY moves the middle of the line, which was at 2.5, to 0.
    line.XFlip(100);
    line.SetY(0);
    EXPECT_EQ(line.points, (EdLine::Points{{80, 2.5}, {90, -2.5}}));
}
