// How a joint looks in the editor and where it is hit.
#pragma once
#include "core/Rectangle.h"

class EdJoint;

class EdJointView {
public:
    static void Render(const EdJoint& joint);
    static void RenderHighlighted(const EdJoint& joint, int kind);

    // In the world.
    static bool HitTest(const EdJoint& joint, int x, int y);
    static bool HitTestRectangle(const EdJoint& joint, const Rectangle& r);
};
