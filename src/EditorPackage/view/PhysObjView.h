// Draws an object definition into the editor's view. Places are in the view's pixels.
#pragma once
#include <optional>

#include "core/ColorTransform.h"
#include "core/Rectangle.h"

class Canvas;
class PhysObj;

struct PhysObjLook {
    double rot = 0;  // degrees
    double scale = 1;
    bool xflip = false;
    bool withShapes = false;  // outlines of its bodies, on the overlay
    // A thumbnail: centred on the place and no larger than this, whatever the turn and the scale.
    std::optional<Rectangle> fitBox = {};
    const ColorTransform* tint = nullptr;
};

class PhysObjView {
public:
    static void RenderAt(const PhysObj& definition, double x, double y, const PhysObjLook& look = {});

    // Its pictures alone, into any canvas.
    static void RenderGraphics(const PhysObj& definition, Canvas& canvas, double x, double y,
                               const PhysObjLook& look);

    // How far below its origin the pictures reach, in the world.
    static double GetBottom(const PhysObj& definition);

    // One of its markers on such a thumbnail.
    static void RenderMarkerAt(const PhysObj& definition, double x, double y, const Rectangle& fitBox,
                               int marker);

    // The frame around each of its pictures, unscaled.
    static void RenderOutline(const PhysObj& definition, double x, double y);
};
