// Lays the display tree over the GPU's picture in the window, cut off at the stage's edges. It lives and dies
// with one GPU context.
#pragma once
#include "platform/Gl.h"
#include "platform/StageFit.h"
#include "platform/display/DisplayPainter.h"

class DisplayLayer {
public:
    // Call at the end of a display frame. In one without a new GPU picture, the last one is laid under the
    // tree again. True when the window has something new to show, or anything at all where it has lost what
    // it showed.
    bool Compose(bool hasGpuPicture, const StageFit& fit, bool windowIsEmpty = false);

private:
    void Start(const StageFit& fit);
    void Upload(const Image& picture, const Rectangle& changed);
    void DrawBackdrop();

    DisplayPainter painter;
    Gl gl;
    unsigned program = 0, corners = 0, treeTexture = 0, backdrop = 0;
    int textureWidth = 0, textureHeight = 0;
    bool hasBackdrop = false;
};
