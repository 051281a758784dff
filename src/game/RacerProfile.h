// Who the player meets on the road.
#pragma once
#include <string>

struct RacerProfile {
    std::string GetName() const;  // in capitals

    std::string name;
    bool isPlayer = false;
};
