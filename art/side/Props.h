// The strokes that the things of a side-view level share. They are small, so their ink is thin.
#pragma once
#include <functional>

#include "art/Figures.h"

namespace Props {

constexpr double line = 1.5;

// A colour and its shadow.
struct Tones {
    uint32_t lit, dark;
};
constexpr Tones wood{0xe8a552, 0xb96a35}, oldWood{0xa8633a, 0x74402f}, metal{0xc9c2de, 0x8a80a6},
    iron{0x5f5480, 0x3b2f58}, red{0xf0483a, 0xb52a3c}, orange{0xff7a1c, 0xd24e22}, yellow{0xffc928, 0xd98a1c},
    blue{0x3f7bff, 0x2b4bb8}, teal{0x19c3d6, 0x0c86a8}, sand{0xf7cf7e, 0xdc9c52}, stone{0xb7a4b8, 0x7d6a92},
    snow{0xf6f8ff, 0xb4c4ee}, cream{0xfff4dc, 0xdcc6b4};

// Draws with the origin moved, then turned and scaled.
void At(Canvas& canvas, Point place, double turn, double scale, const std::function<void()>& draw);

// Lays a drawing down with a `share` of one colour mixed into all of its own.
void Tinted(Canvas& canvas, const Canvas& figure, uint32_t colour, double share, double alpha = 1);

// Inked, with the shadow along the lower right: `depth` wide.
void Solid(Canvas& canvas, const Strokes::Points& outline, Tones tones, double depth = 3, double ink = line);
void Block(Canvas& canvas, double x, double y, double width, double height, Tones tones, double depth = 3);
void Ball(Canvas& canvas, Point centre, double radius, Tones tones);

// Slanted warning stripes over a box.
void Stripes(Canvas& canvas, const Rectangle& box, uint32_t ground, uint32_t stripe, double width);

// Uneven corners around the origin; with a `waist` below 1 every other one lies further in.
Strokes::Points MakeLump(int seed, int corners, double radius, double waist = 1);

// A round cloud of lobes about the origin.
void Billow(Canvas& canvas, int seed, double radius, uint32_t colour, double ink = 0);

// Centred capitals with an outline and a hard shadow; y is their middle.
void Shout(Canvas& canvas, std::string_view text, Point centre, double size, uint32_t colour);

}  // namespace Props
