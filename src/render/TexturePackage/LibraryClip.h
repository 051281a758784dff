// A drawing of the art library, as the art build takes it: named frames that draw themselves.
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "core/Rectangle.h"

class Canvas;

// A name for a frame, which counts from 0.
struct DisplayObjLabel {
    std::string labelName;
    int frameIndex = 0;
};

// What is known of a frame once it has been drawn.
struct FrameMeasure {
    uint64_t fingerprint = 0;
    Rectangle bounds;
};

struct LibraryClip {
    std::string name;
    int frames = 0;
    std::function<void(Canvas& canvas, int frame)> draw;  // called from many threads at once
    std::vector<DisplayObjLabel> labels = {};
    int detail = 1;  // as PreparingModifier::detail; the greater of both holds

    // Of all frames, where they were measured before.
    std::vector<FrameMeasure> measures = {};

    Canvas Draw(int frame) const;
    FrameMeasure Measure(int frame) const;
};
