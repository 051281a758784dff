// Strokes that several posters share. A poster is 800 x 512 units, the origin in its upper left corner.
#pragma once
#include <array>
#include <functional>
#include <string_view>

#include "art/Brushes.h"
#include "art/bikes/BikePicture.h"
#include "art/places/Place.h"

namespace PosterBrushes {

void Ground(Canvas& canvas, uint32_t colour);
// The bike that leans into a bend toward the reader.
constexpr BikePicture oncomingBike{.lean = 0.82,
                                   .tuck = 0.3,
                                   .turn = 142,
                                   .pivot = 0.7,
                                   .scale = 208,
                                   .distance = 2.6,
                                   .height = 0.55,
                                   .light = {-0.3, 0.6, -0.7}};

// Broad rays all around, as wide as the gaps between them.
void Rays(Canvas& canvas, Point centre, uint32_t colour, int count, double alpha = 1);
// Bands of the place's sky; their edges, given from the top down, dissolve into print dots.
void Sky(Canvas& canvas, const Place& place, std::array<double, 3> edges);
void Confetti(Canvas& canvas, const Rectangle& box, int count, int seed);
void Firework(Canvas& canvas, Point centre, double radius, uint32_t colour);

// The dark plate in the upper left corner, with the page's name if it doesn't change.
void Heading(Canvas& canvas, std::string_view title = "", double width = 452);

// A dark card in a white frame.
void Card(Canvas& canvas, const Rectangle& box, double lean = 0.12);
// The same about the origin, with a picture in it.
void Window(Canvas& canvas, double width, double height, const std::function<void()>& draw);
// Darkens a window of that size.
void Veil(Canvas& canvas, double width, double height);
// In a window: a ground of rays, and a strip with a word.
void Spotlight(Canvas& canvas, uint32_t colour, Point centre = {});
void Caption(Canvas& canvas, std::string_view text, double top, double height, uint32_t plate = Palette::ink);

// The ground of pages that are mostly cards: rays and print dots in quiet colours.
void Quiet(Canvas& canvas, uint32_t dots);
// A road along the foot of the page, and the pack that races past on it, the player ahead at x.
void FootRoad(Canvas& canvas, const Place& place);
void PassingPack(Canvas& canvas, double x);

void BikeAt(Canvas& canvas, Point foot, const BikePicture& bike);

}  // namespace PosterBrushes
