#include "platform/display/ClipFilters.h"

#include <algorithm>

#include "platform/Image.h"

namespace {

constexpr uint32_t alphaBits = 0xff000000;

uint32_t Grey(uint32_t pixel) {
    const double brightness =
        0.3086 * (pixel >> 16 & 255) + 0.6094 * (pixel >> 8 & 255) + 0.082 * (pixel & 255);
    return (pixel & alphaBits) | uint32_t(brightness + 0.5) * 0x010101;
}

// Towards white for a light above 0, towards black below.
uint32_t Lit(uint32_t pixel, double light) {
    const double goal = light > 0 ? pixel >> 24 : 0;
    uint32_t lit = pixel & alphaBits;
    for (int shift : {0, 8, 16}) {
        const double channel = pixel >> shift & 255;
        lit |= uint32_t(channel + (goal - channel) * std::abs(light)) << shift;
    }
    return lit;
}

// A pixel is lit by how much more of the shape lies to its lower right than to its upper left.
void Bevel(Image& image) {
    constexpr int depth = 8;
    constexpr double strength = 0.3;  // more would wash out the lettering of a small button
    const std::span<uint32_t> pixels = image.ChangePixels();
    const auto cover = [&](int x, int y) {
        const bool inside = x >= 0 && y >= 0 && x < image.Width() && y < image.Height();
        return inside ? (pixels[size_t(y) * image.Width() + x] >> 24) / 255.0 : 0;
    };
    for (int y = 0; y < image.Height(); ++y) {
        for (int x = 0; x < image.Width(); ++x) {
            double light = 0;
            for (int step = 1; step <= depth; ++step)
                light += cover(x + step, y + step) - cover(x - step, y - step);
            uint32_t& pixel = pixels[size_t(y) * image.Width() + x];
            pixel = Lit(pixel, light / depth * strength);
        }
    }
}

}  // namespace

void ApplyFilter(ClipFilter filter, Image& image) {
    if (filter == ClipFilter::Bevel) Bevel(image);
    if (filter == ClipFilter::Grey)
        for (uint32_t& pixel : image.ChangePixels()) pixel = Grey(pixel);
    if (filter == ClipFilter::Black)
        for (uint32_t& pixel : image.ChangePixels()) pixel &= alphaBits;
}
