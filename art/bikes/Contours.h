// Turns areas of a grid into outlines, the way a stencil is cut from a photograph.
#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

#include "core/Point.h"

// One small number a grain. 0 is empty, and so is the outermost row on every side.
struct Stencil {
    int width = 0, height = 0;
    std::vector<uint8_t> grains;

    Stencil(int w, int h) : width(w), height(h), grains(size_t(w) * size_t(h)) {}
    uint8_t& At(int x, int y) { return grains[size_t(y) * size_t(width) + size_t(x)]; }
    uint8_t At(int x, int y) const { return grains[size_t(y) * size_t(width) + size_t(x)]; }
};

namespace Contours {

// The smooth outlines of all areas with that number (or, for 0, of everything that isn't empty), in grains.
// Holes run the other way round.
std::vector<std::vector<Point>> Trace(const Stencil& stencil, uint8_t number);

// Gives areas of fewer grains than `least` the number of a neighbour.
void RemoveSpecks(Stencil& stencil, int least);

}  // namespace Contours
