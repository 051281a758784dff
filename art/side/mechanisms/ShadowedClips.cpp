// Everything that casts a drop shadow. The game takes an object's shadow from "carsShadows" by the object's
// own frame number, so all of them are frames of one clip, and the shadows are their silhouettes.
#include "art/Clip.h"
#include "art/side/mechanisms/Hardware.h"
#include "art/side/mechanisms/Movers.h"
#include "art/side/parking/CarsFromAbove.h"

namespace {

// The first three are where a moving target looks for its frames.
enum { targetClosed, targetReady, targetDone, longPlatform, shortPlatform, saw, guide, firstCar };
constexpr int frames = firstCar + CarsFromAbove::parkedCars;

void DrawShadowed(Canvas& canvas, int frame) {
    constexpr uint32_t targets[]{Hardware::midSteel, Palette::signal, Hardware::green};
    if (frame <= targetDone) Movers::DrawTarget(canvas, targets[frame]);
    if (frame == longPlatform) Movers::DrawPlatform(canvas, 280, Palette::skyBlue);
    if (frame == shortPlatform) Movers::DrawPlatform(canvas, 180, Hardware::orange);
    if (frame == saw) Movers::DrawSaw(canvas);
    if (frame == guide) Movers::DrawGuide(canvas);
    if (frame >= firstCar) CarsFromAbove::DrawParked(canvas, frame - firstCar);
}

void DrawShadow(Canvas& canvas, int frame) {
    Hardware::Silhouette(canvas, [frame](Canvas& figure) { DrawShadowed(figure, frame); });
}

constexpr Clip clips[] = {{"shadowed", frames, DrawShadowed}, {"carsShadows", frames, DrawShadow}};

}  // namespace

std::span<const Clip> ShadowedClips() {
    return clips;
}
