#include "art/bikes/BikePicture.h"

#include "art/bikes/BikeModel.h"
#include "art/bikes/RiderModel.h"

namespace {

constexpr double mostLean = 50;

}  // namespace

void DrawBike(Canvas& canvas, const BikePicture& picture) {
    Model model = BikeModel::Build(picture.spin);
    for (Part& part : RiderModel::Build(RiderPose::Racing(picture.lean, picture.tuck)))
        model.push_back(std::move(part));
    const Vector3 roll{0, BikeModel::tyreRound, 0};
    for (Part& part : model)
        part.skin.Move([&](Vector3 p) {
            p = TurnX(p - BikeModel::rearAxle, -picture.wheelie) + BikeModel::rearAxle;
            return TurnZ(p - roll, -picture.lean * mostLean) + roll;
        });
    PrintModel(canvas, model, {picture.scale, picture.distance, picture.height, picture.turn, picture.light},
               {picture.paint, picture.layer, picture.grain, picture.line});
}
