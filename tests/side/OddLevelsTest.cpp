// Whatever a level holds, nobody is lost in it.
#include "side/SideScene.h"

namespace {

// Puts a rider on flat ground, adds contents that strain the physics, and ticks on while the rider
// stays above the ground line and all bodies keep finite numbers. The count of ticks reached is
// the result: it falls short at the first bad state, so a failure also tells when it came.
class OddLevels : public SideScene {
protected:
    static bool AllIsWell() {
        // Y grows downwards and the ground lies at 0, so a ball of radius 10 rests with its middle
        // near -10; at 0 it has sunk in.
        return Place("rider").y < 0 &&
               std::ranges::all_of(PhysicsBase::GetPhysicsSpace()->GetBodies(), [](const auto& body) {
                   return IsFinite(body->GetPosition()) && std::isfinite(body->GetAngle());
               });
    }
};

TEST_F(OddLevels, KeepEveryBodyAndWhoeverStandsOnTheGround) {
    const Text pivot = "rev_enablelimit=true,rev_lowerangle=-23,rev_upperangle=-20";
    struct {
        Text name, contents;
    } levels[] = {
        {"a pivot and a rod that contradict each other far away",
         Obj("ball", "a", 4440, 0) + Joint("rev", "", "a", {1391, 77}, {}, pivot) +
             Joint("dist", "a", "", {2830, 11}, {1627, 69})},
        {"a lift that comes down to the ground",
         Obj("path_lift", "lift", -8000, -300, "path_line=way,path_speed=2,path_endmode=bounce,fixed=true") +
             Line("poly_path", "-8000,-300, -8000,0", "way")},
    };
    for (const auto& [name, contents] : levels) {
        SCOPED_TRACE(name);
        // The rider lies at x -8000, right where the lift comes down.
        Start(Line("poly_surface_1", "-9000,0, 9000,0, 9100,0", "ground") + Obj("ball", "rider", -8000, -10) +
              contents);
        constexpr int ticks = 900;
        int tick = 0;
        for (; tick < ticks && AllIsWell(); ++tick) Tick();
        EXPECT_EQ(tick, ticks);
    }
}

}  // namespace
