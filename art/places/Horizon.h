// The brushes of the backdrops: a full turn of the view, 2048 units around, its ends meeting.
//
// The horizon lies at y = 0. There is no ink here: that alone tells the distance from what can be hit.
// The screen shows 800 units at once and 256 above the horizon, so a motif every 500 units keeps every bend
// interesting.
#pragma once
#include <functional>
#include <initializer_list>

#include "art/Strokes.h"
#include "art/places/Place.h"

namespace Horizon {

constexpr double turn = 2048, top = -512, bottom = 512;

// Draws a figure here and one turn to either side, so that it runs on over the seam.
void Around(Canvas& canvas, const std::function<void()>& draw);

// Bands of the place's sky whose edges dissolve into print dots, at the given heights.
void Sky(Canvas& canvas, const Place& place, std::array<double, 3> edges = {-196, -118, -52});
void Sun(Canvas& canvas, const Place& place, Point centre, double radius);
// Broad rays of light that leave a sun and end in points in the open sky, less than half a turn away.
void Rays(Canvas& canvas, Point centre, double inner, double outer, int count, uint32_t colour, double alpha);
void Stars(Canvas& canvas, int count, double lowest, int seed);
// A curtain of northern light around the sky: its hem waves about y, its rays reach up by `height`.
void Aurora(Canvas& canvas, uint32_t colour, double y, double height, double alpha, int seed);
// Stacks of slanted slabs, as if drawn by the wind; (x, y) is the middle of a cloud's upper edge.
struct Cloud {
    double x, y, width;
    int seed;
};
void Clouds(Canvas& canvas, const Place& place, std::initializer_list<Cloud> clouds);

// A mountain with a lit and a dark side, its foot at the horizon, both broken up by lesser ridges.
struct Mountain {
    double x, width, height;
    uint32_t lit, dark, cap;  // `cap` is its snow, or the colour of its top
    double capShare = 0.34;
    int seed = 0;
    double lean = 0;  // how far its top stands to the side, as a share of half its width
};
void Peak(Canvas& canvas, const Mountain& mountain);
// Several at once, each given by its place, width, height and share of snow.
struct Summit {
    double x, width, height, cap;
};
void Range(Canvas& canvas, std::initializer_list<Summit> summits, uint32_t lit, uint32_t dark, uint32_t cap,
           int seed);

// Soft hills all around, between two heights; `waves` is their number in a full turn.
struct Ridge {
    double low, high;
    int waves, seed;

    double Height(double x) const;
};
void Hills(Canvas& canvas, uint32_t colour, const Ridge& ridge);
// Groups of trees along a ridge: `share` of it is wooded.
void Grove(Canvas& canvas, uint32_t colour, const Ridge& ridge, double size, double share, int seed,
           bool firs = false);

// One hill that carries a landmark on its flat top.
void Mound(Canvas& canvas, double x, double width, double height, uint32_t colour, double flat = 0.3);

// Lines of distant trees around the whole horizon, standing on y = `foot`.
void RoundTrees(Canvas& canvas, uint32_t colour, double foot, double size, int seed);
void Firs(Canvas& canvas, uint32_t colour, double foot, double size, int seed);

// A band of haze that thins out upward in print dots.
void Mist(Canvas& canvas, uint32_t colour, double from, double height);

// The land below the horizon. Draw it last: it hides the feet of everything.
void Ground(Canvas& canvas, const Place& place);

}  // namespace Horizon
