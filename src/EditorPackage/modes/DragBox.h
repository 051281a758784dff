// The box that is dragged open around what is to be selected.
#pragma once
#include "core/Point.h"
#include "core/Rectangle.h"

struct DragBox {
    Rectangle GetDragRectangle() const;  // whichever way it was dragged
    void Render() const;

    Point start, end;  // in the world
};
