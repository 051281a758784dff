// Wheels find a hold on walls, so a bike that keeps jumping at one climbs it.
#include "side/things/ThingScene.h"

class ShutGates : public ThingScene {
protected:
    static void StartShippedLevel(const Text& name, Point place) {
        Levels::LoadAll();
        while (Levels::GetCurrent()->name != name) ++Levels::currentIndex;
        for (const auto& placed : Levels::GetCurrent()->instances) {
            if (placed->typeName != "player_marker") continue;
            placed->x = place.x;
            placed->y = place.y;
        }
        GameObjects::ClearAll();
        Restart();
        GameVars::canStart = true;
    }

    static double FurthestWithAJumpEvery(int beat) {
        constexpr int seconds = 20;
        double furthest = 0;
        Hold(up);
        for (int tick = 0; tick < seconds * 60; tick += beat) {
            Tap(jump);
            for (int i = 1; i < beat; ++i) {
                Tick();
                furthest = std::max(furthest, Bike().xpos);
            }
        }
        Release(up);
        return furthest;
    }
};

TEST_F(ShutGates, AreNotClimbedByWhoKeepsJumpingAtThem) {
    struct Gate {
        const char* level;
        Point start;
        double x;
    };
    for (const Gate& gate : {Gate{"farm", {4180, 1220}, 4370}, Gate{"quarry", {6560, 1190}, 6850},
                             Gate{"clockwork", {4000, 1200}, 4586}}) {
        for (const int beat : {20, 26, 34}) {
            StartShippedLevel(gate.level, gate.start);
            EXPECT_LT(FurthestWithAJumpEvery(beat), gate.x + 20) << gate.level << ", every " << beat;
        }
    }
}
