// Gaps in a drawing that are too small to be meant.
#pragma once
#include <vector>

#include "platform/Bitmap.h"

// How many pixels are bare though no bare way leads to them from the upper edge.
inline int CountSpecks(const Bitmap& picture) {
    const int width = picture.width, pixels = width * picture.height;
    std::vector<bool> isOpen(size_t(pixels), false);
    const auto isBare = [&](int i) { return picture.pixels[size_t(i) * 4 + 3] < 128; };
    std::vector<int> next;
    const auto reach = [&](int i) {
        if (i < 0 || i >= pixels || isOpen[size_t(i)] || !isBare(i)) return;
        isOpen[size_t(i)] = true;
        next.push_back(i);
    };
    for (int x = 0; x < width; ++x) reach(x);
    while (!next.empty()) {
        const int at = next.back();
        next.pop_back();
        reach(at - width), reach(at + width);
        if (at % width > 0) reach(at - 1);
        if (at % width < width - 1) reach(at + 1);
    }
    int specks = 0;
    for (int i = 0; i < pixels; ++i) specks += isBare(i) && !isOpen[size_t(i)];
    return specks;
}
