// Where one exported bitmap lies around the foot of its drawing, and the points that are marked on it.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/Point.h"

class XmlElement;

struct ExternalOffsetData {
    std::string clipName;
    int32_t clipFrame = 0;       // counted from 0
    int32_t xoff = 0, yoff = 0;  // from the bitmap's left and top edge to the drawing's origin
    std::vector<Point> offsets;  // the marked points

    static ExternalOffsetData FromXml(const XmlElement& item);
};
