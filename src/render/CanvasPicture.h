// Brings a vector drawing into the renderer's picture, as sharp as the screen is. Keep one for each drawing:
// it is rasterised anew only when it has changed.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <cstdint>
#include <memory>

#include "core/Rectangle.h"
#include "render/gpuTex.h"

class Canvas;

class CanvasPicture {
public:
    // With the drawing's origin at x, y of the design area. Once a frame at most.
    void Render(const Canvas& canvas, double x, double y, double alpha = 1);

private:
    void Rasterise(const Canvas& canvas);

    std::unique_ptr<gpuTex> texture;
    Rectangle box;  // what the texture covers of the drawing
    uint64_t fingerprint = 0;
};
