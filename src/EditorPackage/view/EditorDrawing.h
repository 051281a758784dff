// The strokes and fills with which everything in the editor's view is drawn, in the view's pixels.
//
// The view is a canvas that is begun anew every frame, so it is sharp in a window of any size. Fills of the
// ground and sprites go straight into it. The shapes here go into an overlay, and so lie above all that is
// drawn into the view before the next stamp; the frame ends with one. Colours are 0xRRGGBB, higher bits don't
// count.
#pragma once
#include <cstdint>
#include <memory>
#include <span>

#include "core/Defs.h"
#include "platform/Canvas.h"

class EditorDrawing {
public:
    // `normal` adds a tick on the side that the line faces, `arrow` a head at its end.
    static void RenderLine(double x0, double y0, double x1, double y1, uint32_t colour, double thickness = 1,
                           double alpha = 1, bool normal = false, bool arrow = false);
    static void RenderLine(Point from, Point to, uint32_t colour, double thickness = 1, double alpha = 1,
                           bool normal = false, bool arrow = false);
    static void RenderCircle(double x, double y, double radius, uint32_t colour, double thickness = 1,
                             double alpha = 1);
    static void RenderRectangle(const Rectangle& r, uint32_t colour, double thickness = 1, double alpha = 1);

    static void RenderCross(Point centre, double arm, uint32_t colour);
    static void FillCircle(double x, double y, double radius, uint32_t colour, double alpha = 1);
    static void FillRectangle(const Rectangle& r, uint32_t colour, double alpha = 1);
    static void FillPoly(std::span<const Point> points, uint32_t colour, double alpha);
    // The picture repeats and is fixed to the world, `pixelSize` units a pixel.
    static void FillPolyBitmap(std::shared_ptr<const Image> image, std::span<const Point> points,
                               double pixelSize = 1);

    // Lays the overlay into the view and empties it.
    static void StampOverlay();

    // These two go straight into the view: an opaque fill, and a hole through which the GPU's picture shows.
    static void FillView(uint32_t colour, const Rectangle& r = Defs::screenRect);
    static void ShowGpuPicture();

    inline static Canvas screenBD;     // the view
    inline static Canvas linesScreen;  // the overlay
};
