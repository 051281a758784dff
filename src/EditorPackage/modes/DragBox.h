// The box that is dragged open around what is to be selected. Places are in the world.
#pragma once
#include "core/Point.h"
#include "core/Rectangle.h"

class DragBox {
public:
    void StartAt(Point place);  // without a size
    void DragTo(Point place);

    Rectangle GetDragRectangle() const;  // whichever way it was dragged
    void Render() const;

private:
    double dragRectX0 = 0, dragRectY0 = 0, dragRectX1 = 0, dragRectY1 = 0;
};
