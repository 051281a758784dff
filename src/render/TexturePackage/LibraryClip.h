// A drawing of the art library, as the art build takes it: named frames that draw themselves.
#pragma once
#include <functional>
#include <string>

class Canvas;

struct LibraryClip {
    std::string name;
    int frames = 0;
    std::function<void(Canvas& canvas, int frame)> draw;  // called from many threads at once
};
