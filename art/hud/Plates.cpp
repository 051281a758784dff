/*
 * Draws a plate from back to front: a half-transparent shadow 4 units off, the plate, then a strip
 * 9 wide along its left.
 */
#include "art/hud/Plates.h"

#include "art/Brushes.h"

void Plates::Draw(Canvas& canvas, double x, double y, double width, double height, uint32_t edge,
                  uint32_t colour) {
    Brushes::Shape(canvas, Brushes::Slab(x + 4, y + 4, width, height), Palette::ink, 0, 0.45);
    Brushes::Shape(canvas, Brushes::Slab(x, y, width, height), colour);
    // As 0 means no edge, pure black can't be chosen as its colour.
    if (edge) Brushes::Shape(canvas, Brushes::Slab(x, y, 9, height), edge);
}
