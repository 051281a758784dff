// Something that happened during a recorded run.
#pragma once

struct PlayerRecordAction {
    static constexpr int ACTION_JUMP = 0, ACTION_STUNT = 1;
    static constexpr int ACTION_CROSSEDLINE = 2;  // x and y: the player's
    static constexpr int ACTION_HITCAR = 3;       // the car's, and its slot in the pool
    static constexpr int ACTION_BODYOFFSET = 4;   // the bike's centre of mass
    static constexpr int ACTION_HITNITRO = 5;     // the pickup's, and its slot in the pool

    // A copy that no rival has passed yet.
    PlayerRecordAction Clone() const { return {pos, action, x, y, data}; }

    bool operator==(const PlayerRecordAction&) const = default;

    int pos = 0;  // the tick of the ride, also in a run that has kept only some of them
    int action = ACTION_JUMP;
    int x = 0, y = 0;
    int data = 0;
    bool done = false;  // a rival has passed it; isn't stored
};
