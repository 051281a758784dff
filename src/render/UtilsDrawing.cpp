// Shapes for developers, drawn above the picture; outlines consist of dots.
#include <cmath>
#include <numbers>

#include "core/Config.h"
#include "core/Utils.h"
#include "render/gpu.h"

namespace {

// Its four bytes are 255, so a program that multiplies texel and tint gives the tint itself.
struct WhiteTexture : gpuTex {
    WhiteTexture() : gpuTex(1, 1) {
        Bitmap white(1, 1);
        white.pixels.assign(4, 255);
        SetPicture(white);
    }
};

gpuTex& WhitePixel() {
    static WhiteTexture texture;
    return texture;
}

// Both selections stay for later draws too. The colour's top byte is its alpha: 0x80FF0000 gives
// 1, 0, 0 and 128 / 255, about 0.5, while 0xFF0000 has alpha 0 and leaves nothing to see.
ColorTransform BeginFill(uint32_t color) {
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    gpu::SetCurrentShader("colormul");
    const auto channel = [color](int shift) { return (color >> shift & 255) / 255.0; };
    return {channel(16), channel(8), channel(0), channel(24)};
}

void DrawDot(double x, double y, uint32_t color) {
    Utils::FillRectangle({x - 1, y - 1, 2, 2}, color);
}

}  // namespace

void Utils::FillRectangle(const Rectangle& rectangle, uint32_t color) {
    const ColorTransform tint = BeginFill(color);
    gpu::RenderRectangle_Color(&WhitePixel(), rectangle.x, rectangle.y, rectangle.width, rectangle.height, 0,
                               0, 1, 1, &tint);
}

void Utils::FillLine(double x1, double y1, double x2, double y2, double width, uint32_t color) {
    const double length = std::hypot(x2 - x1, y2 - y1);
    // A point has no direction: the division below would give NaN.
    if (length == 0) return;
    // Half the width, at right angles to the line: from 0, 0 to 10, 0 with width 4, dx is 0 and dy
    // is -2, which puts the first two corners at 0, 2 and 0, -2.
    const double dx = (y2 - y1) / length * width / 2, dy = (x1 - x2) / length * width / 2;
    const ColorTransform tint = BeginFill(color);
    gpu::RenderQuad_Color(&WhitePixel(), {x1 - dx, y1 - dy}, {x1 + dx, y1 + dy}, {x2 - dx, y2 - dy},
                          {x2 + dx, y2 + dy}, 0, 0, 1, 1, &tint);
}

void Utils::RenderDotLine(double x1, double y1, double x2, double y2, int dots, uint32_t color) {
    if (!Config::usedebug) return;
    for (int i = 0; i < dots; ++i) {
        // The share stops one step short of 1 (0.98 for 50 dots), so the end point gets no dot.
        // RenderRectangle goes round its corners in turn, and each side's first dot fills that
        // gap.
        const double share = i / double(dots);
        DrawDot(ScaleBetween(x1, x2, share), ScaleBetween(y1, y2, share), color);
    }
}

void Utils::RenderRectangle(const Rectangle& rectangle, uint32_t color) {
    constexpr int dots = 50;
    const double left = rectangle.x, top = rectangle.y, right = rectangle.Right(),
                 bottom = rectangle.Bottom();
    RenderDotLine(left, top, right, top, dots, color);
    RenderDotLine(right, top, right, bottom, dots, color);
    RenderDotLine(right, bottom, left, bottom, dots, color);
    RenderDotLine(left, bottom, left, top, dots, color);
}

void Utils::RenderCircle(double x, double y, double radius, uint32_t color) {
    if (!Config::usedebug) return;
    constexpr int dots = 100;
    for (int i = 0; i < dots; ++i) {
        // Steps of 3.6 degrees from the rightmost point; with y pointing down, dot 25 lies
        // straight below the centre.
        const double angle = i * 2 * std::numbers::pi / dots;
        DrawDot(x + std::cos(angle) * radius, y + std::sin(angle) * radius, color);
    }
}
