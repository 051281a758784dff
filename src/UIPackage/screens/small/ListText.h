// A line of a list that a screen draws by itself, small enough for lines 25 units apart.
#pragma once
#include "render/TextPackage/TextRenderer.h"

inline void RenderListText(double x, double y, std::string_view text, int justify,
                           const ColorTransform& tint) {
    constexpr double scale = 0.38;
    TextRenderer::RenderAt(0, x, y, text, 0, scale, justify, &tint);
}
