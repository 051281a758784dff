// The buttons of all menu pages: slanted plates on a hard block of ink, each about its middle.
#pragma once
#include <string_view>

#include "art/menus/Icons.h"
#include "platform/Canvas.h"

namespace Buttons {

enum class Tone {
    Main,   // red: the way on, once a page
    Shop,   // gold
    Plain,  // paper
    Small,  // ink
};

struct Look {
    std::string_view caption;
    double width, height;
    Tone tone = Tone::Plain;
    Icon icon = nullptr;
};

void Draw(Canvas& canvas, const Look& look);

// Every button that is a plate with a caption, one a frame.
int Count();
void DrawFrame(Canvas& canvas, int frame);

}  // namespace Buttons
