// Houses for the roadside: the gable to the viewer, a side wall that runs back on the right.
#pragma once
#include <cstdint>

#include "art/Strokes.h"

namespace Buildings {

struct House {
    double front, side;  // width of the gable and of the side wall as seen
    double wall, roof;   // height of the walls, and of the gable above them
    uint32_t plaster, plasterDark, tiles, tilesDark;
    double eaves = 20;  // how far the roof stands out

    double Left() const { return -(front + side) / 2; }  // of the gable
    double Right() const { return Left() + front; }
    Strokes::Points Gable() const {
        return {{Left(), 0},
                {Right(), 0},
                {Right(), -wall},
                {(Left() + Right()) / 2, -wall - roof},
                {Left(), -wall}};
    }
};
// `decorate` draws on the walls, under the roof.
void DrawHouse(Canvas& canvas, const House& house, const std::function<void()>& decorate = {});

// A framed window with its lower left corner at (x, y), crossed by bars when it is wide enough.
void Window(Canvas& canvas, double x, double y, double width, double height, uint32_t frame, uint32_t glass);

// Boards across a wall: thin dark joints, `pitch` apart.
void Boards(Canvas& canvas, const Rectangle& wall, double pitch, uint32_t joint, bool upright = false);

}  // namespace Buildings
