// What a person would make out on the road ahead: nothing that is still a speck, nothing behind a crest.
#pragma once
#include <vector>

class GameObj;

struct Sighting {
    enum class Kind { Vehicle, Cone, Breakable, Deadly, Jump, Nitro, NitroInTheAir };

    Kind kind;
    double left, right;  // the middle of the bike touches it between these
    double z, speed;     // in segments, and segments a tick
    double reach;        // segments before and behind z within which it is touched
};

namespace Sight {

// True when no hill stands between the camera of a bike at `fromZ` and a point that many metres above the
// road.
bool IsInView(double fromZ, double z, double metres);

// The vehicles and things before and beside the bike.
std::vector<Sighting> LookAhead(const GameObj& bike);

}  // namespace Sight
