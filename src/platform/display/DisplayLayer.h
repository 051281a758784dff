// What the window shows: the renderer's picture, and over it the display tree, cut off at the stage's edges.
// It lives and dies with one GPU context.
//
// The renderer's picture is kept in a texture, since a window may lose with every swap what it shows. So only
// what has changed is drawn anew, and a window that lay hidden gets its picture back.
#pragma once
#include "platform/Bitmap.h"
#include "platform/Gl.h"
#include "platform/StageFit.h"
#include "platform/display/DisplayPainter.h"

class DisplayLayer {
public:
    // Directs what is drawn next into the renderer's picture. It begins black, also when its size changes.
    void DrawIntoPicture(int width, int height);

    // Call at the end of a display frame. `hasPicture` tells that the renderer has one for this frame, and
    // `isNew` that it differs from its last. Paints the window, and returns true, when that has something new
    // to show or has lost what it showed.
    bool Compose(bool hasPicture, bool isNew, const StageFit& fit, bool windowIsLost);

    Bitmap ReadWindow(int width, int height);

private:
    void LoadOnce();
    void MakePicture(int width, int height);
    void CopyPicture(int width, int height);
    void StartTree(const Image& tree);
    void DrawTree(const Image& tree, const Rectangle& changed);

    Gl gl;
    bool isLoaded = false;

    unsigned picture = 0, framebuffer = 0;
    int pictureWidth = 0, pictureHeight = 0;
    bool showsPicture = false;

    DisplayPainter painter;
    unsigned program = 0, corners = 0, treeTexture = 0;
    int treeWidth = 0, treeHeight = 0;
};
