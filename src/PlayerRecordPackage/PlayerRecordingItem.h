// The pose of a side-view bike in one tick: where its body is drawn, and its rear and front wheel.
#pragma once

struct PlayerRecordingItem {
    // Becomes the pose between two others: a at 0, b at 1. Places go on beyond these, angles don't.
    void SetInterpolatedItem(const PlayerRecordingItem& a, const PlayerRecordingItem& b, double t);
    // Takes the short way from the last quarter of a turn into the first, and back.
    static double InterpolateRot(double p, double q, double t);

    double x = 0, y = 0, rot = 0;  // angles are in radians, in any range
    int frame = 0;                 // isn't stored
    double wheel0_x = 0, wheel0_y = 0, wheel0_rot = 0;
    double wheel1_x = 0, wheel1_y = 0, wheel1_rot = 0;
    int action = 0;

    // Dormant: nothing in the game calls these.
    PlayerRecordingItem Clone() const { return *this; }
};
