// The display tree: clips and text fields above the GPU's picture, for the start-up screens, panels and the
// editor. It is drawn again only where it has changed, and not at all while it shows nothing.
#pragma once
#include "platform/display/DisplayClip.h"

class Image;

class Display {
public:
    // What is added here is on the stage. Its units are pixels of the window; see ScreenSize::ScaleClip.
    static const ClipPtr& Root();

    // The field that gets what is typed; none gives the keyboard back to the stage. A press of either button
    // moves the focus too, and a field that leaves the stage loses it without an event.
    static void SetFocus(const FieldPtr& field);
    static FieldPtr GetFocus();

    // Whoever hears of it. A key that has edited a field's text isn't held any more.
    static bool IsKeyHeld(int key);

    // The pointer, in pixels of the window, and the topmost clip that takes it at a place; none over the
    // stage.
    static Point GetPointer();
    static ClipPtr ClipAt(Point place);

    // Draws a clip and its children into a picture. The matrix stands in for the clip's own place and scale.
    static void Draw(DisplayClip& clip, Image& into, const Matrix& matrix = {});
};
