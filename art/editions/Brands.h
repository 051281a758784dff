// The maker, and the studios and portals that have editions of the game: their colours and their marks.
#pragma once
#include <cstdint>
#include <span>
#include <string_view>

class Canvas;

struct Brand {
    std::string_view name;  // as an edition names its logo
    std::string_view word, motto;
    uint32_t colour;  // behind the mark
    // About 40 x 40 units around the origin. It comes to life as `time` goes from 0 to 1.
    void (*drawMark)(Canvas& canvas, double time);
};

namespace Brands {

std::span<const Brand> All();
const Brand& Get(std::string_view name);

// The small logo of pages and corners, about its middle.
void DrawPlate(Canvas& canvas, const Brand& brand);

}  // namespace Brands
