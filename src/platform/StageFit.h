// How the stage lies in its window: as large as fits, in the middle. The stage keeps the size with which it
// was opened, so the rest of the game needn't know what has become of its window.
#pragma once
#include <algorithm>
#include <cmath>

#include "core/Matrix.h"
#include "core/Rectangle.h"

struct StageFit {
    int width = 0, height = 0;  // of the window, in pixels
    double scale = 1;           // pixels of the window a pixel of the stage
    double x = 0, y = 0;        // of the stage's upper left corner, in pixels of the window

    static StageFit Of(int stageWidth, int stageHeight, int width, int height) {
        const double scale = std::min(double(width) / stageWidth, double(height) / stageHeight);
        return {width, height, scale, (width - stageWidth * scale) / 2, (height - stageHeight * scale) / 2};
    }

    // The stage in whole pixels of the window. What lies outside is black.
    Rectangle GetBox() const {
        const double left = std::round(x), top = std::round(y);
        return {left, top, width - 2 * left, height - 2 * top};
    }

    Matrix ToWindow() const { return {scale, 0, 0, scale, x, y}; }
    Point ToStage(Point pixel) const { return {(pixel.x - x) / scale, (pixel.y - y) / scale}; }

    bool operator==(const StageFit&) const = default;
};
