// Where traffic comes from: while the player rides through one of the road's traffic zones, vehicles appear
// far ahead, one for each stretch of road.
#pragma once
#include <string>
#include <vector>

class AIGeneratorZone {
public:
    void InitForLevel();
    void Update(double playerZ);  // one stretch a tick at most

    // A vehicle of the zone's group, some way beyond z. There is none when the data lacks its type or driver.
    void AddCar(double z) const;

    int maxCars = 0;  // it adds none while so many are about, from whatever zone
    std::string carGroupName;
    double density = 0;  // the length of a stretch, in segments
    double z0 = 0, z1 = 0;
    int currentGenZpos = 0;  // where the last stretch ends
};

class AIGenerator {
public:
    // When a level starts: finds the zones of its road, and then begins them with no vehicle about.
    static void Init();
    static void InitForLevel();

    // Once a tick, after the objects.
    static void Update();

    inline static std::vector<AIGeneratorZone> zones;
    inline static int numAICarsActive = 0;
};
