#include "art/bikes/BikePicture.h"

#include "art/bikes/BikeModel.h"
#include "art/bikes/RiderModel.h"

namespace {

constexpr double mostLean = 47, restingLean = 9;

RiderPose PoseOf(const BikePicture& picture) {
    switch (picture.mood) {
        case RiderMood::Cheering:
            return RiderPose::Cheering();
        case RiderMood::Sad:
            return RiderPose::Sad();
        default:
            return RiderPose::Racing(picture.lean, picture.tuck);
    }
}

}  // namespace

void DrawBike(Canvas& canvas, const BikePicture& picture) {
    Model model = BikeModel::Build(picture.spin);
    for (Part& part : RiderModel::Build(PoseOf(picture))) model.push_back(std::move(part));

    // The tyre rolls over its round back, so its foot stays where it is.
    const Vector3 roll{0, BikeModel::tyreRound, 0};
    const double lean = picture.mood == RiderMood::Sad ? -restingLean : picture.lean * mostLean;
    for (Part& part : model)
        part.skin.Move([&](Vector3 p) {
            p = TurnX(p - BikeModel::rearAxle, -picture.wheelie) + BikeModel::rearAxle;
            return TurnZ(p - roll, -lean) + roll - Vector3{0, 0, picture.pivot};
        });
    PrintModel(canvas, model, {picture.scale, picture.distance, picture.height, picture.turn, picture.light},
               {picture.paint, picture.layer, picture.grain, picture.line});
}
