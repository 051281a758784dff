// Prints a model like a poster: flat colours, one hard shadow, ink lines that are thick where one thing
// stands far in front of another and thin where two panels meet.
#pragma once
#include "art/bikes/Part.h"
#include "art/bikes/View.h"
#include "platform/Canvas.h"

// The game tints vehicles by laying two pictures on each other; the rolling wheel is a third.
enum class Layer {
    All,     // the finished picture
    Own,     // everything in its own colours, dark where the tinted layer goes
    Tinted,  // what takes the paint, white and light grey
    Wheel,   // only the turning tyre
};

struct Print {
    uint32_t paint = 0xff3b2f;
    Layer layer = Layer::All;
    double grain = 0.25;  // the finest detail, in units
    double line = 1;      // weight of all lines
    double rim = 0;       // units of paper around the figure, as on a cut-out sticker
};

void PrintModel(Canvas& canvas, const Model& model, const View& view, const Print& print);
