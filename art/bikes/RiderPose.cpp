/*
 * Places the rider's joints in metres, with x to the right, y up and z forward; index 0 is his
 * left side. The pose functions set the ends of the limbs, and Bend then finds knees and elbows
 * from the bone lengths. Bend has to come last: a pose that starts from Racing and moves hands,
 * shoulders or feet must call it again, or the old joints stay.
 */
#include "art/bikes/RiderPose.h"

#include <algorithm>

#include "art/bikes/BikeModel.h"

namespace {

constexpr double thigh = 0.45, shin = 0.455, upperArm = 0.30, forearm = 0.28;

// The middle joint between two ends, bent toward a direction.
Vector3 Joint(Vector3 a, Vector3 b, double first, double second, Vector3 toward) {
    // The ends must not coincide, and `toward` must not run along the line between them, or there
    // is no direction to bend in.
    const Vector3 along = Unit(b - a);
    // Ends too far apart count as just within reach, so a little bend is left; the second bone
    // then comes out longer than its length.
    const double reach = std::min(Length(b - a), (first + second) * 0.995);
    // The foot of the triangle's height, by Pythagoras on both sides. Bones of 0.30 and 0.28 with
    // ends 0.40 apart give foot 0.2145 and height about 0.21.
    const double foot = (first * first - second * second + reach * reach) / (2 * reach);
    // Ends closer than the difference of the bones would put a negative number under the root.
    const double height = std::sqrt(std::max(first * first - foot * foot, 0.0));
    return a + along * foot + Unit(toward - along * Dot(toward, along)) * height;
}

// A place on the right, or its twin on the left.
Vector3 On(double side, Vector3 place) {
    return {side * place.x, place.y, place.z};
}

}  // namespace

void RiderPose::Bend(const Ways& ways) {
    for (size_t k : {0, 1}) {
        knees[k] = Joint(hipJoints[k], ankles[k], thigh, shin, ways.knees[k]);
        elbows[k] = Joint(shoulders[k], hands[k], upperArm, forearm, ways.elbows[k]);
    }
}

RiderPose RiderPose::Racing(double lean, double tuck) {
    const double hang = std::abs(lean);
    RiderPose pose;
    pose.hips = {0.20 * lean, 0.93 - 0.03 * hang, 0.13 + 0.07 * hang};
    pose.chest = {0.21 * lean, 1.19 - 0.07 * hang - 0.08 * tuck, 0.42};
    pose.neck = {0.25 * lean, 1.34 - 0.13 * hang - 0.16 * tuck, 0.60};
    pose.head = {0.34 * lean, 1.475 - 0.18 * hang - 0.20 * tuck, 0.74};
    // The pose is for an upright bike, so the head rolls against the lean: lean 1 gives 22 degrees
    // to the left while he looks 26 to the right.
    pose.roll = -lean * 22, pose.nod = 4 - 6 * tuck, pose.look = lean * 26;
    Ways ways;
    for (size_t k : {0, 1}) {
        // At most one of the two is above zero: with lean 0.5 the right side has inside 0.5, the
        // left side outside 0.5.
        const double side = k ? 1 : -1, inside = std::max(side * lean, 0.0),
                     outside = std::max(-side * lean, 0.0);
        pose.hipJoints[k] = pose.hips + On(side, {0.095, -0.03, 0.02 - 0.02 * inside});
        pose.shoulders[k] = pose.neck + On(side, {0.175, -0.065 - 0.05 * inside, -0.05 + 0.04 * outside});
        pose.hands[k] = On(side, BikeModel::grip + Vector3{0, 0.02, 0});
        // The inner foot turns on its toes to let the knee down to the road.
        pose.ankles[k] =
            On(side, BikeModel::peg + Vector3{0.01, 0.075, -0.08} + Vector3{0.08, 0.06, 0.10} * inside);
        // The outer knee points mostly ahead, along the tank; the inner one swings out to the side
        // as the lean grows.
        ways.knees[k] = On(side, Mix({0.35, 0.05, 1}, {0.95, 0.28, 0.80}, inside));
        ways.elbows[k] = On(side, {1, -0.55 - 0.8 * inside, -0.25});
    }
    pose.Bend(ways);
    return pose;
}

RiderPose RiderPose::Cheering() {
    RiderPose pose = Racing(0, 0);
    pose.chest = {-0.02, 1.25, 0.26}, pose.neck = {-0.01, 1.50, 0.34}, pose.head = {0.0, 1.68, 0.40};
    pose.roll = 8, pose.nod = -10, pose.look = -14;
    pose.shoulders = {{{-0.20, 1.48, 0.30}, {0.19, 1.42, 0.33}}};
    // Just the left hand is raised; the right one keeps the grip it got from Racing.
    pose.hands[0] = {-0.36, 1.99, 0.32};
    pose.Bend({{{{-0.35, 0.05, 1}, {0.35, 0.05, 1}}}, {{{-1, -0.2, 0.2}, {1, -0.4, -0.3}}}});
    return pose;
}

RiderPose RiderPose::Sad() {
    RiderPose pose = Racing(0, 0);
    pose.chest = {0, 1.23, 0.20}, pose.neck = {0, 1.42, 0.36}, pose.head = {0, 1.50, 0.52};
    pose.nod = 42, pose.roll = 4;
    pose.shoulders = {{{-0.17, 1.36, 0.33}, {0.17, 1.36, 0.33}}};
    pose.hands = {{{-0.10, 1.06, 0.66}, {0.10, 1.06, 0.66}}};
    // Only the left foot leaves its peg, so the left knee below gets a wider direction of its own.
    pose.ankles[0] = {-0.40, 0.13, 0.30};
    pose.Bend({{{{-0.45, 0.05, 1}, {0.35, 0.05, 1}}}, {{{-1, -0.5, -0.4}, {1, -0.5, -0.4}}}});
    return pose;
}

RiderPose RiderPose::Flung() {
    RiderPose pose;
    pose.chest = {0.02, 0.26, 0.08}, pose.neck = {0.03, 0.50, 0.10}, pose.head = {0.05, 0.69, 0.15};
    pose.roll = 14, pose.nod = 12;
    pose.hipJoints = {{{-0.095, -0.03, 0}, {0.095, -0.03, 0}}};
    pose.shoulders = {{{-0.16, 0.44, 0.06}, {0.21, 0.44, 0.06}}};
    pose.hands = {{{-0.60, 0.66, 0.14}, {0.70, 0.28, -0.04}}};
    pose.ankles = {{{-0.55, -0.52, -0.06}, {0.26, -0.76, -0.22}}};
    pose.toes = {{{-0.3, -0.8, 0.3}, {0.2, -0.9, 0.1}}};
    pose.Bend({{{{-0.5, -0.1, 1}, {0.5, 0.1, 1}}}, {{{-0.3, -1, 0.2}, {0.2, 1, 0.3}}}});
    return pose;
}

RiderPose RiderPose::Seated(const Seat& seat, bool fistUp) {
    const Vector3 back = TurnX({0, 1, 0}, seat.stoop), hump = TurnX({0, 0, -1}, seat.stoop);
    RiderPose pose;
    pose.hips = seat.hips;
    // The back rounds more as he stoops: 0.02 at 0 degrees, 0.04 at 30.
    pose.chest = seat.hips + back * 0.31 + hump * (0.02 + seat.stoop / 1500);
    pose.neck = seat.hips + back * 0.58;
    // From 24 degrees of stoop on, the head tips less than the back: at 40 it is at 32.
    pose.head = pose.neck + TurnX({0, 0.19, 0}, 12 + seat.stoop * 0.5);
    for (size_t k : {0, 1}) {
        const double side = k ? 1 : -1;
        pose.hipJoints[k] = pose.hips + On(side, {0.095, -0.03, 0.02});
        pose.shoulders[k] = pose.neck - back * 0.08 + On(side, {0.175, 0, 0});
        pose.hands[k] = On(side, seat.grip);
        pose.ankles[k] = On(side, seat.ankle);
    }
    // Must follow the loop, which puts both hands on the grips. The fist is about 0.53 from the
    // shoulder, within the arm's 0.58.
    if (fistUp) pose.hands[1] = pose.shoulders[1] + Vector3{0.12, 0.42, -0.30};
    pose.Bend({{{{-0.35, 0.5, 1}, {0.35, 0.5, 1}}}, {{{-1, -0.7, -0.4}, {1, -0.7, -0.4}}}});
    return pose;
}
