// What stands and drives on the stages is fair: it can be seen in time, and there is a way past it.
#include <algorithm>
#include <cmath>
#include <set>

#include "objects/PhysObj.h"
#include "objects/PhysObjs.h"
#include "programs/riders/Sight.h"
#include "render/TexturePackage/DisplayObj.h"
#include "stages/ShippedStages.h"

namespace {

using StageLife = ShippedStages;

// Follows the type name to its definition and returns the name of the function that sets such an
// object up. An unknown type fails the test but doesn't end it: ASSERT can't be used in a function
// that returns a value.
std::string GetBehaviour(const EdObj& thing) {
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(thing.typeName);
    EXPECT_TRUE(definition) << "there is no object \"" << thing.typeName << "\"";
    return definition ? definition->initFunctionName : "";
}

// Goes by the end of the function's name, so a new kind of danger is only checked if its function
// is named in the same way.
bool IsDeadly(const EdObj& thing) {
    const std::string behaviour = GetBehaviour(thing);
    return behaviour.ends_with("Killer") || behaviour.ends_with("Cow") || behaviour.ends_with("CarWreck");
}

// Across the road: where a bike runs into it.
std::pair<double, double> GetReach(const EdObj& thing) {
    // The box grows by half a bike on both sides, so the bike itself can be treated as a point. A
    // thing at x 100 with a box from -20 to 20 reaches from 65 to 135. The type must be known and
    // have a collision box and a graphic.
    constexpr double halfBike = 15;
    const PhysObj& definition = *PhysObjs::objectDefs.FindByName(thing.typeName);
    const Rectangle box = definition.simpleCollisions[0].GetScaledRect(definition.graphics[0].scale);
    return {thing.x + box.x - halfBike, thing.x + box.Right() + halfBike};
}

bool StandsOnTheRoad(const EdObj& thing) {
    return !std::set<std::string>{"obj_checkpoint_start", "obj_checkpoint_end", "obj_bird_flock",
                                  "obj_crossing_car"}
                .contains(thing.typeName);
}

// Looks through the segments from "from" up to but not including "to". Both index roadSegs
// directly, so the range has to lie within the road and may not start below 0.
bool HasWarning(int from, int to) {
    for (int z = from; z < to; ++z)
        for (const RoadObj& obj : GameRoad::road.roadSegs[size_t(z)].objs)
            if (obj.billboard->name.starts_with("sign_")) return true;
    return false;
}

// Of a vehicle's picture in world units: its width, and its height above the road.
Point GetSize(const std::string& sprite, int frame, double typeScale) {
    // The offset of the picture is negative upwards, hence the minus for the height.
    const DisplayObjFrame& picture = *GraphicObjects::GetDisplayObjByName(sprite)->GetFrame(frame);
    const double scale = picture.modifierOneOverScale * typeScale *
                         Vars::GetVarAsNumber("vehicle_global_scale") * RoadData::globalScale;
    return {picture.sourceRect.width * scale, -picture.yoffset * scale};
}

}  // namespace

TEST_F(StageLife, NothingStandsBehindACrestOrInASharpBend) {
    // In segments, like z.
    constexpr int aSecond = 145;
    constexpr double sharp = 0.35;
    for (int stage = 0; stage < stages; ++stage) {
        for (const auto& thing : BuildRoad(stage).GetObjects()) {
            if (!StandsOnTheRoad(*thing)) continue;
            SCOPED_TRACE(testing::Message()
                         << thing->typeName << " of stage " << stage + 1 << " at " << thing->z);
            // Looks from 145, 140 and so on down to 5 segments before the thing. It has to be in
            // view from each of these places, so a dip that hides it for a moment fails too.
            for (int before = aSecond; before > 0; before -= 5)
                ASSERT_TRUE(Sight::IsInView(thing->z - before, thing->z, 1)) << "hidden from " << before;
            EXPECT_LT(std::abs(GameRoad::road.GetRoadChangeX(thing->z)), sharp);
        }
    }
}

TEST_F(StageLife, WhatEndsInACrashIsAnnouncedAndLeavesAWayPast) {
    constexpr int longestWarning = 1000, shortestWarning = 150, sameRow = 60;
    constexpr double wideEnough = 300;
    // Counted so that the test can't pass without having checked a single danger.
    int dangers = 0;
    for (int stage = 0; stage < stages; ++stage) {
        const auto& things = BuildRoad(stage).GetObjects();
        for (const auto& thing : things) {
            if (!IsDeadly(*thing)) continue;
            ++dangers;
            SCOPED_TRACE(testing::Message()
                         << thing->typeName << " of stage " << stage + 1 << " at " << thing->z);
            // For a danger at 3000 the sign has to stand between 2000 and 2849: early enough to
            // react, late enough to be remembered.
            EXPECT_TRUE(HasWarning(int(thing->z) - longestWarning, int(thing->z) - shortestWarning));

            // The entry at 1000 has no width. It closes the row on the right, so that the gap
            // behind the last danger is measured as well.
            std::vector<std::pair<double, double>> row{{1000, 1000}};
            // The danger itself is in the row too, at distance 0.
            for (const auto& other : things)
                if (IsDeadly(*other) && std::abs(other->z - thing->z) < sameRow)
                    row.push_back(GetReach(*other));
            std::ranges::sort(row);
            // Goes from left to right, with free as the right end of what is blocked so far. One
            // danger that reaches from -100 to 200 leaves gaps of 900 and 800, so widest is 900.
            double widest = 0, free = -1000;
            for (auto [left, right] : row) {
                widest = std::max(widest, left - free);
                // The maximum matters where reaches overlap: after one up to 300, another up to 50
                // must not move free back.
                free = std::max(free, right);
            }
            EXPECT_GE(widest, wideEnough);
        }
    }
    EXPECT_GT(dangers, 0);
}

// Where the road rises after it, it throws nobody.
TEST_F(StageLife, EveryRampThrowsABikeOverACar) {
    constexpr double car = 15;
    CarData::UpdateVars();
    for (int stage = 0; stage < stages; ++stage) {
        for (const auto& thing : BuildRoad(stage).GetObjects()) {
            if (!GetBehaviour(*thing).ends_with("Ramp")) continue;
            // Put on the road right at the ramp, so that the jump doesn't depend on how a rider
            // gets there.
            GameObj& bike = GameObjects::AddObj(0, GameRoad::road.GetRoadAbsHeight(thing->z), thing->z);
            bike.zvel = CarData::maxSpeed;
            bike.Car_StartJump(1);
            double highest = 0;
            // Only the way ahead and the fall are worked out here, without steering or traffic.
            // UpdateCarYvel has to clear isInAir for the loop to end.
            while (bike.isInAir) {
                bike.zpos += bike.zvel;
                bike.UpdateCarYvel();
                // y grows downwards, so the height is the ground's y minus the bike's. The ground
                // is taken under the bike's present place.
                highest = std::max(highest, bike.GetGroundY() - bike.ypos);
            }
            EXPECT_GT(highest, car) << "stage " << stage + 1 << " at " << thing->z;
            bike.active = false;
        }
    }
}

TEST_F(StageLife, EveryStageHasNitroAndNoCashAndAllButTheLastSomethingNew) {
    // Kept over all stages: types of objects and groups of traffic share this set, and a stage
    // brings something new when the set has grown by its end.
    std::set<std::string> known;
    for (int stage = 0; stage < stages; ++stage) {
        const size_t knownBefore = known.size();
        const RoadLayout& layout = BuildRoad(stage);
        int nitros = 0;
        for (const auto& thing : layout.GetObjects()) {
            known.insert(thing->typeName);
            nitros += thing->typeName.starts_with("obj_pickup_turbo");
            EXPECT_FALSE(thing->typeName.starts_with("obj_pickup_cash")) << "stage " << stage + 1;
        }
        for (const auto& block : layout.GetBlocks())
            if (block->type == "aizone") known.insert(block->objParameters.GetValueString("ai_group"));
        EXPECT_GE(nitros, 3) << "stage " << stage + 1;
        EXPECT_TRUE(known.size() > knownBefore || stage == stages - 1) << "stage " << stage + 1;
    }
}

// On a level straight, for a new bike at full speed.
TEST_F(StageLife, AVehicleInThePlayersLaneShowsOverHisHelmetInTime) {
    // The warning is 90 ticks. Distances are in segments.
    constexpr double warning = 1.5 * fps, cameraDistance = 5, pixelsAtTheBike = 5.5, leastPixels = 7;
    CarData::UpdateVars();
    const double eye = -Vars::GetVarAsNumber("normal_camera_yoffset"),
                 helmet = GetSize("player_base", 7, 1).y;
    // The next line divides by the difference, and its result only makes sense for an eye above
    // the helmet.
    ASSERT_GT(eye, helmet);
    // The line of sight over the helmet meets the road at cameraDistance * eye / (eye - helmet)
    // from the camera. With an eye at 100 and a helmet at 60 that is 12.5, so the road is hidden
    // up to 7.5 segments ahead of the bike.
    const double hiddenRoad = cameraDistance * eye / (eye - helmet) - cameraDistance;
    for (const auto& type : AICarManager::list) {
        if (type.clipBaseName.empty()) continue;
        // Speeds of a type are shares of the player's top speed. At 0.6 the bike gains 0.4 of its
        // speed each tick, so 90 ticks before they meet the gap is what the bike rides in 36
        // ticks. The fastest vehicle gives the smallest gap, the slowest the widest.
        const double leastGap = warning * CarData::maxSpeed * (1 - type.speedMax);
        const double widestGap = warning * CarData::maxSpeed * (1 - type.speedMin);
        const double width = GetSize(type.clipBaseName + "_base", 0, type.scale).x;
        EXPECT_GT(leastGap, 2 * hiddenRoad) << type.name << " is behind the rider down to its wheels";
        // Sizes shrink with the distance from the camera. With a gap of 95 the vehicle is 100 away
        // instead of 5, so a width of 40 shows as 40 * 5.5 / 20 = 11 pixels.
        EXPECT_GT(width * pixelsAtTheBike * cameraDistance / (cameraDistance + widestGap), leastPixels)
            << type.name;
    }
}
