// One kind of computer-driven vehicle, from the road data.
#pragma once
#include <string>

struct AICarType {
    std::string name;
    std::string clipBaseName;           // of its pictures: name_shadow, name_base, name_body
    double speedMin = 0, speedMax = 0;  // shares of the player's top speed
    double scale = 1;
    double laneChangeMinTimeSeconds = 1, laneChangeMaxTimeSeconds = 2;
    double laneChangeVelocity = 10;  // road units a tick
    int laneChangeMaxLanesToChange = 1;
    std::string aiCarClassName;  // who drives it
};
