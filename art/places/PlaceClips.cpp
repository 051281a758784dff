/*
 * Gathers the art of the places into named clips, each with a frame count and a function that
 * draws a frame by its number. Backdrop, road and verge use the frame as an index into `stages`
 * and hand that stage's colours to its own drawing. The object clips string picture lists
 * together; count and lookup come from the same template arguments, so they agree.
 */
#include <vector>

#include "art/Clip.h"
#include "art/places/Canyon.h"
#include "art/places/City.h"
#include "art/places/Clouds.h"
#include "art/places/Coast.h"
#include "art/places/Forest.h"
#include "art/places/Meadow.h"
#include "art/places/Roadside.h"
#include "art/places/Signs.h"
#include "art/places/Snow.h"
#include "art/places/Stages.h"
#include "art/places/Surfaces.h"
#include "platform/Canvas.h"

namespace {

void DrawBackdrop(Canvas& canvas, int frame) {
    canvas.Rect(0, -512, 2048, 1024);
    canvas.Clip();
    stages[size_t(frame)].backdrop(canvas, stages[size_t(frame)].place);
}

void DrawRoad(Canvas& canvas, int frame) {
    canvas.Rect(0, 0, Surfaces::size, Surfaces::size);
    canvas.Clip();
    stages[size_t(frame)].road(canvas, stages[size_t(frame)].place);
}

void DrawVerge(Canvas& canvas, int frame) {
    canvas.Rect(0, 0, Surfaces::size, Surfaces::size);
    canvas.Clip();
    stages[size_t(frame)].verge(canvas, stages[size_t(frame)].place);
}

// Several lists of pictures in one clip, each following on the one before it.
template <auto... lists>
void DrawPicture(Canvas& canvas, int frame) {
    // Each list passed over takes its length off the frame. In objects_gen the roadside list has 8
    // pictures and the snow list 13, so frame 21 becomes 13, then 0, and draws the first moving
    // picture. A frame past the last list draws nothing.
    for (const std::span<const Picture> list : {lists()...}) {
        if (frame < int(list.size())) return list[size_t(frame)](canvas);
        frame -= int(list.size());
    }
}

template <auto... lists>
Clip Pictures(std::string_view name, int detail = 2) {
    return {name, int((lists().size() + ...)), DrawPicture<lists...>, {}, detail};
}

}  // namespace

std::span<const Clip> PlaceClips() {
    // Built on the first call and kept, so the span handed out stays valid.
    static const std::vector<Clip> clips{
        {"roller_bg", int(stages.size()), DrawBackdrop},
        {"roadtex", int(stages.size()), DrawRoad},
        {"sidetex", int(stages.size()), DrawVerge},
        Pictures<Meadow::Pictures, Forest::Pictures, Meadow::MovingPictures>("objects_grassland"),
        Pictures<Canyon::Pictures, Coast::Pictures>("objects_desert"),
        Pictures<City::Pictures>("objects_city"),
        Pictures<Roadside::Pictures, Snow::Pictures, Roadside::MovingPictures, Signs::Pictures>(
            "objects_gen"),
        Pictures<Clouds::Pictures>("objects_clouds", 1),
    };
    return clips;
}
