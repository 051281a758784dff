#include "art/bikes/RiderPose.h"

#include <algorithm>

#include "art/bikes/BikeModel.h"

namespace {

constexpr double thigh = 0.43, shin = 0.42, upperArm = 0.30, forearm = 0.28;

// The middle joint between two ends, bent toward a direction.
Vector3 Bend(Vector3 a, Vector3 b, double first, double second, Vector3 toward) {
    const Vector3 along = Unit(b - a);
    const double reach = std::min(Length(b - a), (first + second) * 0.995);
    const double foot = (first * first - second * second + reach * reach) / (2 * reach);
    const double height = std::sqrt(std::max(first * first - foot * foot, 0.0));
    return a + along * foot + Unit(toward - along * Dot(toward, along)) * height;
}

}  // namespace

RiderPose RiderPose::Racing(double lean, double tuck) {
    const double hang = std::abs(lean);
    RiderPose pose;
    pose.hips = {0.15 * lean, 0.93 - 0.05 * hang, 0.13};
    pose.chest = {0.21 * lean, 1.19 - 0.07 * hang - 0.08 * tuck, 0.42};
    pose.neck = {0.25 * lean, 1.34 - 0.13 * hang - 0.16 * tuck, 0.60};
    pose.head = {0.34 * lean, 1.475 - 0.18 * hang - 0.20 * tuck, 0.74};
    pose.roll = -lean * 22, pose.nod = 4 - 6 * tuck, pose.look = lean * 26;
    for (size_t k : {0, 1}) {
        const double side = k ? 1 : -1, inside = std::max(side * lean, 0.0),
                     outside = std::max(-side * lean, 0.0);
        pose.hipJoints[k] = pose.hips + Vector3{side * 0.095, -0.03, 0.02 - 0.02 * inside};
        pose.shoulders[k] = pose.neck + Vector3{side * 0.185, -0.065 - 0.05 * inside, -0.05 + 0.04 * outside};
        pose.hands[k] = {side * BikeModel::grip.x, BikeModel::grip.y + 0.02, BikeModel::grip.z};
        pose.ankles[k] = {side * (BikeModel::peg.x + 0.01), BikeModel::peg.y + 0.075,
                          BikeModel::peg.z - 0.08};
        const Vector3 kneeWay{side * (0.35 + 1.3 * inside), 0.05 + 0.1 * inside, 1 - 0.55 * inside};
        pose.knees[k] = Bend(pose.hipJoints[k], pose.ankles[k], thigh, shin, kneeWay);
        const Vector3 elbowWay{side * 1.0, -0.55 - 0.8 * inside, -0.25};
        pose.elbows[k] = Bend(pose.shoulders[k], pose.hands[k], upperArm, forearm, elbowWay);
    }
    return pose;
}
