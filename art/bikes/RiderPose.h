// Where the rider's body is, on a bike that stands upright. The rest of him follows from these few places.
#pragma once
#include <array>

#include "art/bikes/Vector3.h"

struct RiderPose {
    using Pair = std::array<Vector3, 2>;  // left, right

    Vector3 hips, chest, neck, head;
    double roll = 0, nod = 0, look = 0;  // of the head, in degrees: to the right, down, to the right
    Pair hipJoints, shoulders, hands, ankles;
    Pair toes{{{0, -0.1, 1}, {0, -0.1, 1}}};  // where the feet point
    Pair knees, elbows;                       // found from the ends and the lengths of the bones

    // Racing: lean from -1 (fully left) to 1 (fully right), tuck from 0 (looking out) to 1 (flat on the
    // tank). He hangs off to the inside, his knee and elbow out.
    static RiderPose Racing(double lean, double tuck);

    // After the line: sitting up, a fist in the air.
    static RiderPose Cheering();

    // Beaten: one foot on the road, the head hanging. The bike leans on that foot, to the left.
    static RiderPose Sad();

    // Thrown off: arms and legs spread, the hips at the origin.
    static RiderPose Flung();

    // On any machine: where he sits or stands, holds on and puts his feet, all on the right side.
    struct Seat {
        Vector3 hips, grip, ankle;
        double stoop = 0;  // degrees by which his back leans forward
    };
    static RiderPose Seated(const Seat& seat, bool fistUp);

private:
    struct Ways {
        Pair knees, elbows;  // the directions in which they bend
    };
    void Bend(const Ways& ways);
};
