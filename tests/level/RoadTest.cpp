/*
 * Builds roads from short lists of XML blocks and checks the segments, widths, heights and objects
 * that result, and the rows the renderer computes from them. Block writes one element, and Build
 * wraps the elements in a road with a fixed random seed and lets Road lay it out; the same Road
 * may be built again. Surfaces, verges and billboards are found by name, so tests that use them
 * load the catalogue first. Tests of the picture set the static tuning, call InitOnce before
 * Build, place camera and target, and read the rows after SetupRender.
 */
#include "EditorPackage/RoadEditor/Road.h"

#include <gtest/gtest.h>

#include <set>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/DataFiles.h"
#include "platform/Xml.h"

namespace {

// The settings go into a single-quoted attribute as they are, so they must not hold a single
// quote.
std::string Block(const std::string& kind, int z, int length, const std::string& settings) {
    return "<block btype='" + kind + "' z='" + std::to_string(z) + "' dist='" + std::to_string(length) +
           "' params='" + settings + "'/>";
}

// The fixed seed makes random placement repeatable. The layout lives only until Build returns,
// while the tests go on using the road.
void Build(Road& road, const std::string& blocks, int laps = 1) {
    const XmlDocument document("<road randseed='12345678'>" + blocks + "</road>");
    RoadLayout layout;
    layout.FromXML(document.Root());
    road.CreateRoadFromBlocks(layout, laps);
}

// A catalogue of one surface, one tree and a mixed group.
void LoadCatalogue() {
    // Order matters, because the tests expect indices: grass is 0 and dunes 1 among the verges,
    // gap is 0 and tarmac 1 among the surfaces.
    DataFiles::Replace(
        "Road_Data.xml",
        "<data><physicalsurfaces><physicalsurface name='sand' topspeedmod='0.5'/></physicalsurfaces>"
        "<edgesegments><edgesegment name='grass'/><edgesegment name='dunes' physsurface='sand'/>"
        "</edgesegments><roadsurfaces><roadsurface name='gap'/><roadsurface name='tarmac'>"
        "<pattern value='2' repeat='3'/><pattern value='1' repeat='1'/><pattern value='9' repeat='5'/>"
        "</roadsurface></roadsurfaces><billboardgroup name='woods'><bb name='oak'/><bb name='fir'/>"
        "</billboardgroup><billboard name='oak' scale='2'/><billboard name='fir'/>"
        "<billboard name='fence' iswall='true'/></data>");
    RoadData::LoadXMLOnce();
    RoadData::InitOnce();
}

}  // namespace

// With numbers of its own, whatever the tuning says.
class RoadPicture : public testing::Test {
protected:
    // These are static members, so a test that changes one, as numSegsToRender is changed below,
    // changes it for all code in the process.
    void SetUp() override {
        RoadData::roadWidthMultiplier = 0.1;
        RoadData::realZStep = 10;
        RoadData::numSegsToRender = 500;
    }
};

TEST(Road, TurnsByItsBends) {
    Road road;
    Build(road, Block("bend", 0, 300, "bend_curve=90"));
    ASSERT_EQ(road.roadSegs.size(), 300u);
    const RoadSeg& last = road.roadSegs.back();
    // Each of the 300 segments turns by 90 / 300 = 0.3 degrees and then steps 10 units. Since the
    // turn comes first, x sums the sines and z the cosines of 0.3 to 90 degrees, which leaves x
    // exactly one step ahead of z.
    EXPECT_NEAR(last.absrot, 90, 1e-9);
    EXPECT_NEAR(last.xpos, 1914.855, 1e-3);
    EXPECT_NEAR(last.zpos, 1904.855, 1e-3);
}

TEST(Road, HasPlacesWithoutAnyBend) {
    Road road;
    Build(road, Block("width", 0, 3, "width_width=1000,width_changeDist=0"));
    // The first segment already lies one step along, so index 2 is at 3 * 10 = 30.
    EXPECT_EQ(road.roadSegs[2].zpos, 30);
}

TEST(Road, WidensBeforeAWiderStretch) {
    Road road;
    Build(road, Block("width", 0, 1000, "width_width=300,width_changeDist=0") +
                    Block("width", 500, 500, "width_width=800,width_changeDist=100"));
    // The change is finished where the wider block starts: it runs from 400 to 500. Half-way, at
    // 450, the width is 300 + 500 / 2 = 550. Between segments it is interpolated, so 450.5 lies
    // between 550 and 555. Positions off either end take the width of the nearest segment.
    EXPECT_EQ(road.GetRoadWidth(399), 300);
    EXPECT_EQ(road.GetRoadWidth(450), 550);
    EXPECT_EQ(road.GetRoadWidth(450.5), 552.5);
    EXPECT_EQ(road.GetRoadWidth(5000), 800);
    EXPECT_EQ(road.GetRoadWidth(-3), 300);
}

TEST(Road, AnswersWithoutSegments) {
    Road road;
    // An empty road must not be indexed; it answers with the default width, 300.
    EXPECT_EQ(road.GetRoadWidth(10), 300);
    EXPECT_EQ(road.GetWeatherZone(0), nullptr);
}

TEST(Road, ClimbsToItsHeightPoints) {
    Road road;
    // The numbers come in threes, separated by "+". The first is a share of the block's length and
    // the second a height: 0.5 of 2000 puts the height 100 at segment 1000. The slope is not at
    // its full at once, as the angles at segments 1 and 20 show.
    Build(road, Block("splineheight", 0, 2000, "splineheight_data=0+0+10+0.5+100+10+0.7+100+10+1+100+10"));
    EXPECT_NEAR(road.roadSegs[1].absAngDegrees, 0.444, 1e-3);
    EXPECT_NEAR(road.roadSegs[20].absAngDegrees, 5.75, 0.02);
    EXPECT_NEAR(road.roadSegs[1000].ypos, 100, 0.01);
    // The second point has letters for its place and height. The road comes out flat, and the
    // heights of the previous build must be gone too.
    Build(road, Block("splineheight", 0, 10, "splineheight_data=0+0+10+a+b+10+0.7+100+10+1+100+10"));
    EXPECT_EQ(road.roadSegs[9].ypos, 0) << "points that are no numbers must not spoil the road";

    // Too steep for its length: right before a point, that would lie straight above.
    Build(road, Block("splineheight", 0, 100, "splineheight_data=0+0+90+0.3+2000+90+0.6+-2000+90+1+0+90"));
    // The points reach 2000 up and down, so the bound leaves 100 for the curve to overshoot.
    for (const RoadSeg& segment : road.roadSegs) EXPECT_LT(std::abs(segment.ypos), 2100);
}

TEST(Road, LaysSurfacesAndVergesFromTheCatalogue) {
    LoadCatalogue();
    Road road;
    Build(road, Block("surface", 1, 10, "surface_type=tarmac") +
                    Block("edge", 0, 5, "edge_side=left,edge_type=dunes"));
    std::vector<int> surfaces;
    for (int z = 0; z < 6; ++z) surfaces.push_back(road.GetRoadSurfaceIndex(z));
    // The pattern is counted from the start of the road, not of the block: it reads 2 2 2 1 9 9
    // for z 0 to 5. Segment 0 lies before the block and keeps 0. Value 2 gives index 1 and value 1
    // gives index 0; 9 matches no surface and ends up as 1.
    EXPECT_EQ(surfaces, (std::vector{0, 1, 1, 0, 1, 1}));
    EXPECT_EQ(road.GetRoadEdgeIndexL(4), 1);
    EXPECT_EQ(road.GetRoadEdgeIndexR(4), 0);
}

TEST(Road, LooksTheSameOnEveryRide) {
    LoadCatalogue();
    const std::string trees =
        Block("width", 0, 500, "width_width=1000,width_changeDist=0") +
        Block("splineheight", 0, 500, "splineheight_data=0+0+10+0.5+50+10+0.7+50+10+1+50+10") +
        Block("billboard", 0, 400, "bb_side=right,bb_freq=100,bb_scale=1,bb_x0=0,bb_x1=100,bb_type=oak");
    for (int ride = 0; ride < 2; ++ride) {
        Road road;
        Build(road, trees);
        // A frequency of 100 over 400 segments plants at 0, 100, 200 and 300. The base is the
        // road's width, 1000, plus a random share of the range 0 to 100. These values belong to
        // the seed in Build and change with any added or reordered random draw.
        const double expected[] = {1062.183, 1000.291, 1076.204, 1068.342};
        for (size_t i = 0; i < 4; ++i) {
            const RoadSeg& segment = road.roadSegs[i * 100];
            ASSERT_EQ(segment.objs.size(), 1u);
            EXPECT_NEAR(segment.objs[0].xpos, expected[i], 1e-3);
            EXPECT_EQ(segment.objs[0].ypos, segment.ypos) << "it stands on the ground";
        }
    }
}

TEST(Road, PlantsGroupsInTurnAndOnAlternatingSides) {
    LoadCatalogue();
    Road road;
    // The second block has a negative frequency and must plant nothing, or there would be two
    // objects on these segments. The first starts on the left, at minus the default width of 300.
    Build(road,
          Block("billboard", 0, 40, "bb_side=alternate,bb_freq=10,bb_grouporder=sequential,bb_type=woods") +
              Block("billboard", 0, 40, "bb_side=right,bb_freq=-10,bb_type=woods"));
    const char* names[] = {"oak", "fir", "oak", "fir"};
    for (size_t i = 0; i < 4; ++i) {
        const auto& objs = road.roadSegs[i * 10].objs;
        ASSERT_EQ(objs.size(), 1u);
        EXPECT_EQ(objs[0].billboard->name, names[i]);
        EXPECT_EQ(objs[0].xpos, i % 2 ? 300 : -300);
    }
}

TEST(Road, LiftsItsBillboardsOnceHoweverManyBlocksPlantThem) {
    LoadCatalogue();
    const std::string oak = Block("billboard", 250, 1, "bb_side=right,bb_freq=1,bb_type=oak");
    Road road;
    Build(road,
          Block("splineheight", 0, 500, "splineheight_data=0+0+10+0.5+50+10+0.7+50+10+1+50+10") + oak + oak);
    ASSERT_EQ(road.GetRoadObjects(250).size(), 2u);
    // The ground is 50 high at segment 250. If the lift ran once per block, the first oak would
    // stand at about 100.
    for (const RoadObj& obj : road.GetRoadObjects(250)) EXPECT_NEAR(obj.ypos, 50, 1);
}

TEST(Road, LosesItsWallsAlone) {
    LoadCatalogue();
    Road road;
    Build(road, Block("billboard", 0, 1, "bb_side=right,bb_freq=1,bb_type=fence") +
                    Block("billboard", 0, 1, "bb_side=right,bb_freq=1,bb_type=oak") +
                    Block("solidedge", 0, 1, "solidedge_side=both"));
    ASSERT_EQ(road.GetRoadObjects(0).size(), 2u);
    ASSERT_NE(road.GetSolidEdge(0), 0);
    road.RemoveWalls();
    // The fence goes because the catalogue marks it as a wall, and the solid edge goes with it.
    // The oak on the same segment must stay.
    ASSERT_EQ(road.GetRoadObjects(0).size(), 1u);
    EXPECT_EQ(road.GetRoadObjects(0)[0].billboard->name, "oak");
    EXPECT_EQ(road.GetSolidEdge(0), 0);
}

TEST_F(RoadPicture, PlacesARowForEverySegment) {
    Road road;
    road.InitOnce();
    Build(road, Block("width", 0, 700, "width_width=1000,width_changeDist=0"));
    RoadRender& renderer = *road.GetRenderer();
    // Positions along the road are given in segments, while x and y are in units. Smaller y is
    // higher, so -38 is above the road.
    renderer.SetCameraPos(0, -38, 10);
    renderer.SetTargetPos(0, -38, 15);
    renderer.SetupRender();
    const auto records = renderer.GetDrawSegs();
    // Row 10 is ten segments ahead of the camera, about 100 units. The road is drawn 1000 * 0.1 =
    // 100 wide, so half of it is 50, which comes to 276 on either side of the middle at 400.
    const double half = records[10].rs->GetRenderHalfWidth() * records[10].perspectiveTransformScale;
    EXPECT_NEAR(records[10].perspectiveTransformedPos.y, 465.8, 0.05);
    EXPECT_NEAR(records[10].perspectiveTransformedPos.x - half, 124.0, 0.05);
    EXPECT_NEAR(records[10].perspectiveTransformedPos.x + half, 676.0, 0.05);
    EXPECT_NEAR(records[50].perspectiveTransformedPos.y, 298.1, 0.05);
}

TEST_F(RoadPicture, EndsAtACrest) {
    Road road;
    road.InitOnce();
    Build(road, Block("splineheight", 0, 2000, "splineheight_data=0+0+10+0.25+-100+10+0.5+0+10+1+0+10"));
    RoadRender& renderer = *road.GetRenderer();
    // Up is negative, so the camera is 38 above the ground at segment 400, looking at the top of
    // the hill at segment 500.
    const double height = road.GetRoadAbsHeight(400) - 38;
    renderer.SetCameraPos(0, height, 400);
    renderer.SetTargetPos(0, height, 405);
    renderer.SetupRender();
    const auto records = renderer.GetDrawSegs();
    std::set<double> crests;
    // highestY is the line below which a row is hidden. Rows up to the crest share a value beyond
    // the bottom of the picture, and those behind it share the crest's own.
    for (const RoadDrawSegNew& record : records) crests.insert(record.highestY);
    EXPECT_EQ(crests.size(), 2u) << "one crest, and the rows before it";
    EXPECT_GT(records[130].highestY, 512) << "a tree before the crest is whole";
    EXPECT_GT(records[140].highestY, 512) << "and so is one on it";
    EXPECT_NEAR(records[160].highestY, 262.2, 0.05) << "one behind it ends there";
}

TEST(Road, IsBuiltWhateverNumbersItsBlocksHold) {
    LoadCatalogue();
    const std::string straight = Block("width", 0, 100, "width_width=800,width_changeDist=0");
    const std::string oaks = "bb_type=oak,bb_side=left,bb_zrand=0,";
    Road road;
    // The bend that isn't a number leaves the road straight, and such a width leaves the 800
    // before it in force.
    Build(road,
          straight + Block("bend", 0, 100, "bend_curve=abc") + Block("width", 0, 100, "width_width=abc"));
    EXPECT_EQ(road.roadSegs.back().xpos, 0);
    EXPECT_EQ(road.GetRoadWidth(50), 800);

    // The block starts at 10, so adding the largest int to find the next place would overflow. One
    // oak is planted and the search ends.
    Build(road, straight + Block("billboard", 10, 90, oaks + "bb_freq=2147483647"));
    EXPECT_EQ(road.GetRoadObjects(10).size(), 1u);
    // The block ends at 0 and gives no segments, yet its offset points at places from 100 on.
    // Planting must check against the road's real length.
    Build(road, Block("billboard", -100, 100, oaks + "bb_freq=10,bb_zoffset=200"));
    EXPECT_TRUE(road.roadSegs.empty());
    // The length is cut to longestLap before segments are made for it.
    Build(road, Block("bend", 0, 2000000000, "bend_curve=0"));
    EXPECT_EQ(road.GetLapLength(), Road::longestLap);
}

TEST_F(RoadPicture, ReachesAsFarAsItIsTunedAndTurnsByAnOffset) {
    Road road;
    road.InitOnce();
    Build(road, Block("bend", 0, 6000, "bend_curve=0"));
    // The road has 6000 segments, more than the rows expected, so its end does not limit the
    // count.
    RoadData::numSegsToRender = 5000;
    RoadRender& renderer = *road.GetRenderer();
    renderer.SetTargetPos(0, 0, 10);
    renderer.SetRotAdditionalOffset(0, 10, 0);
    renderer.SetupRender();
    ASSERT_EQ(renderer.GetDrawSegs().size(), 5010u);
    // On a straight road the farthest row is next to the vanishing point. Turning by 10 degrees
    // moves that by 554.26 * tan 10, about 97.7, from the middle at 400.
    EXPECT_NEAR(renderer.GetDrawSegs().back().perspectiveTransformedPos.x, 400 + 554.26 * 0.17633,
                0.1);  // the tangent of 10 degrees
}

TEST_F(RoadPicture, IsSeenFromTheRoadsEndByACameraBeyondIt) {
    Road road;
    road.InitOnce();
    Build(road, Block("bend", 0, 600, "bend_curve=0"));
    road.roadSegs.resize(513);  // the last has a round number, next to which small steps get lost
    RoadRender& renderer = *road.GetRenderer();
    // The last index is 512, so a camera at 700 would be 188 segments past the end. It is held at
    // the end, and the one row left lies within a step of it.
    renderer.SetCameraPos(0, -38, 700);
    renderer.SetTargetPos(0, -38, 100);
    renderer.SetupRender();
    ASSERT_EQ(renderer.GetDrawSegs().size(), 1u);
    EXPECT_LE(std::abs(renderer.GetDrawSegs().front().perspectiveTransformedPos.z), RoadData::realZStep);
}

TEST_F(RoadPicture, RollsFurtherWithEveryFrame) {
    Road road;
    road.InitOnce();
    Build(road, Block("bend", 0, 600, "bend_curve=0"));
    RoadRender& renderer = *road.GetRenderer();
    renderer.SetCameraPos(0, -38, 0);
    renderer.SetTargetPos(0, -38, 5);
    // The offset is added again in each SetupRender. Unrolled, row 10 is at (400, 465.8), 209.8
    // below the middle (400, 256). A roll of 90 degrees puts it that far to the left, at 190.2,
    // and 180 degrees puts it above, at 46.2.
    renderer.SetRotAdditionalOffset(0, 0, 90);
    for (Point expected : {Point{190.2, 256}, Point{400, 46.2}}) {
        renderer.SetupRender();
        const RoadVector centre = renderer.GetDrawSegs()[10].perspectiveTransformedPos;
        EXPECT_NEAR(centre.x, expected.x, 0.05);
        EXPECT_NEAR(centre.y, expected.y, 0.05);
    }
}
