// Each stage is a road of its own that can be finished and drawn.
#include <algorithm>
#include <cmath>
#include <vector>

#include "EditorPackage/RoadEditor/RoadBlock_SplineHeight.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "objects/Camera.h"
#include "platform/Stage.h"
#include "road_racing/player/PlayerStates.h"
#include "stages/ShippedStages.h"

namespace {

// Builds roads, rides them and draws them directly, without traffic or a whole race around them.
class StageRoads : public ShippedStages {
protected:
    // A player alone on the road, with the start behind.
    static GameObj& StartRide(int stage) {
        // Both values have to be set before BuildLevel, which makes the level from them.
        Levels::currentIndex = stage;
        GameVars::isPractice = true;
        Game::BuildLevel();
        GameVars::canStart = true;
        GameVars::ClearRollingStart();
        return *GameVars::playerGO;
    }

    static void DrawFrom(double z) {
        RoadRender& renderer = *GameRoad::road.GetRenderer();
        // Negative, as y grows downwards: added to the height of the road, it lifts the eyes above
        // it.
        const double eyes = Vars::GetVarAsNumber("normal_camera_yoffset");
        gpu::StartRender();
        renderer.SetCameraPos(0, GameRoad::road.GetRoadAbsHeight(z) + eyes, z);
        // Looks at a point 5 segments ahead and just as high above the road, so the view tilts
        // with the slope.
        renderer.SetTargetPos(0, GameRoad::road.GetRoadAbsHeight(z + 5) + eyes, z + 5);
        renderer.SetupRender();
        renderer.Render();
        gpu::EndRender();
    }

    // Of the strips of that height: how many there are, and the topmost row. Those of the road are 2 pixels
    // high, those of the verges 1.
    struct Strips {
        int count = 0;
        // Stays at 512 when there is no such strip.
        double top = 512;
    };
    static Strips FindStrips(double height) {
        Strips strips;
        // Reads what the latest frame has sent to the device, so DrawFrom has to come first.
        for (const auto& draw : device->draws) {
            if (draw.alphaBlending) continue;
            // A strip is two triangles with six corners. The first three already touch its upper
            // and its lower edge, so they are enough to tell its height.
            for (size_t i = 0; i + 5 < draw.corners.size(); i += 6) {
                // Given a list, minmax returns copies, so low and high don't refer to the list
                // that is gone after this line.
                const auto [low, high] =
                    std::minmax({draw.corners[i].y, draw.corners[i + 1].y, draw.corners[i + 2].y});
                // The corners have been through the projection, so heights are compared with some
                // slack.
                if (std::abs(double(high - low) - height) > 0.01) continue;
                ++strips.count;
                strips.top = std::min(strips.top, double(low));
            }
        }
        return strips;
    }
};

}  // namespace

TEST_F(StageRoads, AreRoadsOfTheirOwnWithRoomBehindTheFinish) {
    ASSERT_GE(Levels::list.size(), size_t(stages));
    std::vector<std::vector<RoadSeg>> roads;
    for (int stage = 0; stage < stages; ++stage) {
        const RoadLayout& layout = BuildRoad(stage);
        // The layout says where the finish line really stands; the constant finish isn't used for
        // it.
        const auto line = std::ranges::find(layout.GetObjects(), "obj_checkpoint_end", &EdObj::typeName);
        ASSERT_NE(line, layout.GetObjects().end()) << "stage " << stage + 1;
        EXPECT_GE(GameRoad::road.GetLapLength(), (*line)->z + 1000) << "stage " << stage + 1;

        // Some distance along, each road has turned and climbed in its own way.
        for (size_t other = 0; other < roads.size(); ++other) {
            // Takes 80 samples from 1000 to 8900. Two roads are alike at a sample when both
            // direction and height nearly agree, and that may happen at fewer than a quarter of
            // them.
            int alike = 0;
            for (size_t z = 1000; z < 9000; z += 100) {
                const RoadSeg &here = GameRoad::road.roadSegs[z], &there = roads[other][z];
                alike += std::abs(here.absrot - there.absrot) < 5 && std::abs(here.ypos - there.ypos) < 50;
            }
            EXPECT_LT(alike, 20) << "stages " << stage + 1 << " and " << other + 1;
        }
        // A copy, since the next BuildRoad replaces the segments. Added after the comparison, so
        // that no road is compared with itself.
        roads.push_back(GameRoad::road.roadSegs);
    }
}

// What riders have learnt by heart: how far each road climbs and turns in all, in units of height and
// degrees.
TEST_F(StageRoads, KeepTheirHillsAndBends) {
    // The climb comes first, then the turn. Whoever changes a road on purpose has to enter its new
    // sums here.
    constexpr std::pair<double, double> shapes[stages] = {
        {7253, 968},   {7829, 1084}, {6721, 1285},  {8626, 1297}, {5268, 1119},  {8937, 1413},
        {10831, 1585}, {8708, 1681}, {11528, 1459}, {9394, 1658}, {10568, 1717}, {12764, 1954}};
    for (int stage = 0; stage < stages; ++stage) {
        BuildRoad(stage);
        double climb = 0, turn = 0;
        for (size_t z = 1; z < GameRoad::road.roadSegs.size(); ++z) {
            const RoadSeg &before = GameRoad::road.roadSegs[z - 1], &here = GameRoad::road.roadSegs[z];
            // Ups and downs both add to the sum: a hill of 100 with the way down again counts 200.
            // Bends to the left and right likewise don't cancel out.
            climb += std::abs(here.ypos - before.ypos);
            turn += std::abs(here.absrot - before.absrot);
        }
        EXPECT_NEAR(climb, shapes[stage].first, 1) << "stage " << stage + 1;
        EXPECT_NEAR(turn, shapes[stage].second, 1) << "stage " << stage + 1;
    }
}

TEST_F(StageRoads, DontHangOnARoundingError) {
    for (int stage = 0; stage < stages; ++stage) {
        // Taken from the list, because BuildRoad gives a layout that can't be changed.
        RoadLayout& layout = *Levels::list[size_t(stage)]->roadLayout;
        BuildRoad(stage);
        const std::vector<RoadSeg> shipped = GameRoad::road.roadSegs;
        // Shifts each point of the hills by a billionth. A road that then differs visibly has a
        // step somewhere that depends on the last digits, and could look different on another
        // machine.
        for (const auto& block : layout.GetBlocks())
            if (auto* hills = dynamic_cast<RoadBlock_SplineHeight*>(block.get()))
                for (auto& point : hills->points) point.y += 1e-9;
        // Builds from the shifted points, while shipped holds the road from before.
        GameRoad::road.InitForLevel();
        double difference = 0;
        for (size_t z = 0; z < shipped.size(); ++z)
            difference = std::max(difference, std::abs(shipped[z].ypos - GameRoad::road.roadSegs[z].ypos));
        EXPECT_LT(difference, 0.01) << "stage " << stage + 1;
    }
}

// Full throttle all the way, by somebody who sees a bend when it is there.
TEST_F(StageRoads, CanBeRiddenAtFullSpeed) {
    // Held for all the stages and let go at the end, because the key's state outlives the test.
    Stage::keyDown.Send(KeyReader::KEY_UP);
    for (int stage = 0; stage < stages; ++stage) {
        const GameObj& player = StartRide(stage);
        int ticks = 0, jump = 0, longestJump = 0;
        // The time limit ends the ride of a bike that is stuck; the check of zpos after the loop
        // then fails.
        for (; player.zpos < finish && ticks < 72 * fps; ++ticks) {
            // Steers by the push at the present place only, with no look ahead: it cancels the
            // push and takes back 3 percent of the distance from the middle.
            const double push = player.GetCarRoadPush_Player(player.zvel);
            Stage::stickMoved.Send(std::clamp((push - player.xpos * 0.03) / CarData::maxTurnVel, -1.0, 1.0),
                                   0);
            KeyReader::UpdateOncePerFrame();
            player.updateFunction();
            // Counts ticks in the air without a break, so several short hops don't add up to a
            // long one.
            jump = player.isInAir ? jump + 1 : 0;
            longestJump = std::max(longestJump, jump);
            // The road's width is counted from its middle, so xpos may lie between minus and plus
            // this value.
            ASSERT_LT(std::abs(player.xpos), GameRoad::road.GetRoadWidth(player.zpos))
                << "stage " << stage + 1 << " at " << player.zpos;
        }
        EXPECT_GE(player.zpos, finish) << "stage " << stage + 1;
        EXPECT_LT(longestJump, fps) << "stage " << stage + 1 << ": the bike flies off a crest";
    }
    Stage::keyUp.Send(KeyReader::KEY_UP);
}

// Full throttle alone wins no race: it takes leaning to stay on the road.
TEST_F(StageRoads, ThrowOffWhoeverNeverLeans) {
    constexpr int leastBesideTheRoad = 4 * fps;
    Stage::stickMoved.Send(0, 0);
    Stage::keyDown.Send(KeyReader::KEY_UP);
    for (int stage = 0; stage < stages; ++stage) {
        GameObj& player = StartRide(stage);
        // Starts from a rival's place beside the middle, not from the middle itself.
        player.xpos = Vars::GetVarAsInt("airacer_start_x0") + Vars::GetVarAsInt("airacer_start_odd_xoffset");
        int besideTheRoad = 0;
        for (int ticks = 0; player.zpos < finish && ticks < 150 * fps; ++ticks) {
            KeyReader::UpdateOncePerFrame();
            player.updateFunction();
            // Adds 1 for each tick off the edge or in a spin. A bike that a wall throws back is
            // spinning and not off the edge, so both are needed.
            besideTheRoad += player.IsOffEdge(player.zpos) || player.state == playerState_Spin;  // off a wall
        }
        EXPECT_GT(besideTheRoad, leastBesideTheRoad) << "stage " << stage + 1;
    }
    Stage::keyUp.Send(KeyReader::KEY_UP);
}

// Gates stand over the road, on either side of it.
TEST_F(StageRoads, KeepTheRoadFree) {
    constexpr double halfBike = 15;
    for (int stage = 0; stage < stages; ++stage) {
        BuildRoad(stage);
        for (const RoadSeg& segment : GameRoad::road.roadSegs) {
            // The width reaches from the middle to one edge. With 600, nothing solid may stand
            // within 615 of the middle.
            const double edge = segment.width + halfBike;
            for (const RoadObj& obj : segment.objs) {
                for (const SimpleCollision& collision : obj.billboard->collisions) {
                    // The box is turned over together with the picture; without xflip, the wrong
                    // side of a mirrored object would be tested.
                    const Rectangle box =
                        collision.GetScaledRect(obj.billboard->origScale * obj.scale, obj.xflip);
                    // Each box has to be wholly on one side. A gate passes because its boxes are
                    // tested one by one, not as one box across the road.
                    EXPECT_TRUE(obj.xpos + box.x > edge || obj.xpos + box.Right() < -edge)
                        << obj.billboard->name << " of stage " << stage + 1 << " at " << obj.zpos;
                }
            }
        }
    }
}

TEST_F(StageRoads, DrawNoRowTwiceUnderAnOpenSky) {
    constexpr double sky = 120;  // rows that no hill may hide
    for (int stage = 0; stage < stages; ++stage) {
        BuildRoad(stage);
        for (int z = 100; z < 9400; z += 75) {
            DrawFrom(z);
            const Strips road = FindStrips(2), verges = FindStrips(1);
            // Guards the limits below, which an empty picture would pass as well.
            ASSERT_GT(road.count, 100) << "stage " << stage + 1 << " at " << z;
            // 512 strips of 2 pixels and 1024 of 1 pixel both make 1024 pixels of height. More
            // than that means that some row has been drawn twice.
            ASSERT_LE(road.count, 512) << "stage " << stage + 1 << " at " << z;
            ASSERT_LE(verges.count, 1024) << "stage " << stage + 1 << " at " << z;
            ASSERT_GT(verges.top, sky)
                << "stage " << stage + 1 << " at " << z << ": the ground fills the sky";
        }
    }
}

TEST_F(StageRoads, ShowEveryVehicleFromBothSides) {
    // A division by zero in the projection gives an infinite or undefined number, which would
    // spread through the picture unnoticed.
    const auto isNumber = [](const GpuVertex& v) {
        return std::isfinite(v.x) && std::isfinite(v.y) && std::isfinite(v.u) && std::isfinite(v.v);
    };
    const GameObj& bike = StartRide(0);
    const double z = bike.zpos + 20;
    Game::camera.z = bike.zpos;
    for (const AICarType& type : AICarManager::list) {
        // From far on the left to far on the right in 19 steps, so that the views from both sides
        // are drawn as well as the one from behind.
        for (double x = -900; x <= 900; x += 100) {
            GameObj& vehicle = GameObjects::AddObj(x, GameRoad::road.GetRoadAbsHeight(z), z);
            vehicle.InitAIVehicle(&type);
            // Set again after the vehicle has been initialized, so that it stands at x whatever
            // that did to its place.
            vehicle.xpos = x;
            DrawFrom(bike.zpos);
            for (const auto& draw : device->draws)
                ASSERT_TRUE(std::ranges::all_of(draw.corners, isNumber)) << type.name << " at " << x;
            // Retired before the next one is added, so that the pictures don't fill up with
            // vehicles.
            vehicle.active = false;
        }
    }
}
