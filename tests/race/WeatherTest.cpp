// Weather builds up in its zone, and leaves nothing behind.
#include <algorithm>

#include "race/TestRace.h"
#include "road_racing/weather/Weather.h"
#include "road_racing/weather/WeatherParticles.h"

namespace {

class Weathers : public Race {
protected:
    static std::string Zone(const std::string& type, int z, int length) {
        return Block("weather", z, length, "weather_type=" + type + ",weather_strength=1");
    }

    static void StartIn(const std::string& zones) {
        Start({.mode = MissionType::RR_PRACTICE, .more = Hill() + zones});
    }

    static void StayAt(double z, int ticks) {
        PutBike(0, z, 0);
        for (int i = 0; i < ticks; ++i) {
            Tick();
            Weather::Update();
        }
    }

    static long Streaks() {
        return std::ranges::count(Weather::objList[0].rainPieces, true, &WeatherRainPiece::active);
    }
};

}  // namespace

TEST_F(Weathers, ARaceFollowsTheZonesButShowsNothing) {
    StartIn(Zone("rain", 2000, 1000));
    const int objects = GameObjects::CountActive();
    PutBike(0, 3000, 0);
    Tick(50);
    EXPECT_TRUE(Weather::active);
    EXPECT_EQ(Weather::type, "rain");
    EXPECT_EQ(Weather::objList[0].level, 0);
    EXPECT_EQ(GameObjects::CountActive(), objects);
}

TEST_F(Weathers, EachKindComesNearTheRoadAndGoesBehindItsZone) {
    for (const char* type : {"rain", "snow", "wind", "spray_left", "spray_right", "roaddebris"}) {
        SCOPED_TRACE(type);
        StartIn(Zone(type, 4000, 1000));
        const int objects = GameObjects::CountActive();
        StayAt(4500, 110);
        Weather::Update();
        EXPECT_EQ(Weather::objList[0].level, 1);
        EXPECT_GT(GameObjects::CountActive(), objects);
        for (const auto& go : GameObjects::objs) {
            if (!go->active || !go->is3DObject) continue;
            EXPECT_NEAR(go->ypos, go->GetGroundY() - 1000, 1200);
        }
        StayAt(6000, 110);
        EXPECT_EQ(Weather::objList[0].level, 0);
        EXPECT_EQ(Streaks(), 0);
        StayAt(7000, 110);
        EXPECT_EQ(GameObjects::CountActive(), objects);
    }
}

TEST_F(Weathers, ATunnelDarkensAndKeepsTheRainOut) {
    StartIn(Zone("rain", 2000, 3000) + Zone("tunnel", 3000, 500));
    StayAt(2500, 50);
    const double rain = Weather::objList[0].level;
    StayAt(3200, 110);
    EXPECT_EQ(Weather::objList[0].level, rain);
    EXPECT_EQ(Weather::objList[1].level, 1);
    EXPECT_EQ(Streaks(), 0);
    StayAt(4000, 110);
    EXPECT_EQ(Weather::objList[1].level, 0);
    EXPECT_EQ(Streaks(), 15);
}

TEST_F(Weathers, AFastBikeFindsDirtEveryTenSegments) {
    StartIn("");
    GameObj& bike = Bike();
    const int objects = GameObjects::CountActive();
    bike.zvel = 0.9;
    bike.zpos += 100;
    UpdateDebrisGenerator(bike);
    EXPECT_EQ(GameObjects::CountActive(), objects);
    bike.zvel = 1;
    UpdateDebrisGenerator(bike);
    EXPECT_EQ(GameObjects::CountActive(), objects + 10);
}
