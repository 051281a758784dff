// One kind of computer-driven vehicle, and a mix of such kinds, from the road data.
#pragma once
#include <optional>
#include <string>
#include <vector>

struct AICarType {
    void SetSpeedRange(double least, double most);
    void AddColorIndex(int index) { colorList.push_back(index); }

    std::string name;
    std::string clipBaseName;           // of its pictures: name_shadow, name_base, name_body
    double speedMin = 1, speedMax = 2;  // shares of the player's top speed
    double scale = 1;
    std::vector<int> colorList;
    double laneChangeMinTimeSeconds = 0, laneChangeMaxTimeSeconds = 0;
    double laneChangeVelocity = 0;  // road units a tick
    int laneChangeMaxLanesToChange = 0;
    std::string aiCarClassName;  // who drives it

    // Dormant: nothing in the game calls these.
    int GetRandomColorIndex() const;  // 0 when it has none
};

// For a stretch of traffic. A type that stands twice comes twice as often.
struct AICarGroup {
    std::optional<std::string> GetRandomTypeString() const;  // none when it is empty

    std::string name;
    std::vector<std::string> carList;
};
