#include "art/bikes/BikePicture.h"

#include "art/bikes/BikeModel.h"
#include "art/bikes/RiderModel.h"

namespace {

constexpr double mostLean = 47, restingLean = 9;  // degrees

RiderPose PoseInMood(const BikePicture& picture) {
    if (picture.fall > 0) return RiderPose::Flung();
    if (picture.mood == RiderMood::Cheering) return RiderPose::Cheering();
    if (picture.mood == RiderMood::Sad) return RiderPose::Sad();
    return RiderPose::Racing(picture.lean, picture.tuck);
}

RiderPose PoseOf(const BikePicture& picture) {
    RiderPose pose = PoseInMood(picture);
    pose.look += picture.look;
    pose.nod += picture.wheelie * 0.7;  // his eyes stay on the road
    return pose;
}

// From the upright bike to its place on the road.
Vector3 PlaceOnRoad(const BikePicture& picture, Vector3 p) {
    const double side = picture.lean < 0 ? -1 : 1, fall = picture.fall;
    double lean = picture.mood == RiderMood::Sad ? -restingLean : picture.lean * mostLean;
    if (fall > 0) lean = side * (50 + 36 * std::min(fall * 2, 1.0));
    // The tyre rolls over its round back, so its foot stays where it is.
    const Vector3 roll{0, BikeModel::tyreRound, 0};
    p = TurnX(p - BikeModel::rearAxle, -picture.wheelie) + BikeModel::rearAxle;
    p = TurnZ(p - roll, -lean) + roll - Vector3{0, 0, picture.pivot};
    if (fall > 0) p = TurnY(p, -side * (8 + 64 * fall)) + Vector3{-side * (0.45 + 0.25 * fall), 0.12, 0.60};
    return p;
}

// The thrown rider turns over in the air and comes down beside his bike.
Vector3 Tumble(const BikePicture& picture, Vector3 p) {
    const double side = picture.lean < 0 ? -1 : 1, fall = picture.fall;
    p = TurnZ(TurnX(p, 420 * fall - 40), side * (24 - 115 * fall));
    const double height = 1.05 + 2.2 * fall * (1 - fall) - 0.80 * fall;
    return p + Vector3{side * (0.10 + 0.55 * fall), height, -0.25};
}

}  // namespace

void DrawBike(Canvas& canvas, const BikePicture& picture) {
    Model bike = BikeModel::Build(picture.spin), rider = RiderModel::Build(PoseOf(picture));
    bike.Move([&](Vector3 p) { return PlaceOnRoad(picture, p); });
    rider.Move([&](Vector3 p) { return picture.fall > 0 ? Tumble(picture, p) : PlaceOnRoad(picture, p); });
    bike.Add(rider);
    PrintModel(canvas, bike, picture.Camera(),
               {picture.paint, picture.layer, picture.grain, picture.line, picture.rim});
}

Point FindOnBike(const BikePicture& picture, Vector3 place) {
    const View view = picture.Camera();
    return view.Project(view.Place(PlaceOnRoad(picture, place)));
}
