// One pose of a figure that is made of separate sprites.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/ColorTransform.h"

class DisplayObj;

struct AnimHierarchyFramePart {
    std::string partName;  // its path in the clip: "arm.hand"
    double x = 0, y = 0;   // from the clip's origin
    double r_degrees = 0, r_degrees_original = 0;
    double scale = 1;

    std::string dobjName;
    DisplayObj* dobj = nullptr;
    int frame = 0;
    std::shared_ptr<ColorTransform> colorTransform;
    bool visible = true, interpolate = true;

    double transformedX = 0, transformedY = 0;  // x and y as they were last drawn
};

struct AnimHierarchyFrame {
    std::vector<AnimHierarchyFramePart> parts;

    // Where its quads stand in a pre-built list, if they do.
    int vertexBufferIndex = -1, vertexBufferStartIndex = 0, vertexBufferLength = 0;
};
