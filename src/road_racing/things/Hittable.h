// What obstacles and pickups have in common: a vehicle can run into them.
#pragma once
#include <functional>
#include <string_view>

class GameObj;

// What is heard and counted when the player does.
struct HitReport {
    void DoHitSound(double volume = 1) const;
    void DoHitStats() const;

    std::string_view hitPlayerSound = "";     // names joined by commas, of which one plays
    std::string_view hitPlayerStatName = "";  // the statistic that grows by one
};

// Lets vehicles hit the object within its definition's rectangles. `onHit` gets the object and the vehicle.
void MakeHittable(GameObj& go, std::function<void(GameObj& go, GameObj& hitter)> onHit);
