// A tint: each channel becomes channel x multiplier + offset. The offsets are in steps of 1/255.
#pragma once

struct ColorTransform {
    double redMultiplier = 1, greenMultiplier = 1, blueMultiplier = 1, alphaMultiplier = 1;
    double redOffset = 0, greenOffset = 0, blueOffset = 0, alphaOffset = 0;

    bool operator==(const ColorTransform&) const = default;
};
