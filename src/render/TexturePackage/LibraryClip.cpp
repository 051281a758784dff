/*
 * Draws a clip's frame on a fresh canvas and finds its fingerprint and bounds, from stored
 * measures where they are complete.
 */
#include "render/TexturePackage/LibraryClip.h"

#include "platform/Canvas.h"

Canvas LibraryClip::Draw(int frame) const {
    Canvas drawing;
    draw(drawing, frame);
    return drawing;
}

FrameMeasure LibraryClip::Measure(int frame) const {
    // Stored measures count only as a full set; otherwise each call draws the frame again.
    if (int(measures.size()) == frames) return measures[frame];
    const Canvas drawing = Draw(frame);
    return {drawing.Fingerprint(), drawing.Bounds()};
}
