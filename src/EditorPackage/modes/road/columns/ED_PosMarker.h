// Guide lines across the columns, to which the mouse snaps: one `posmarker` of the road data.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

class XmlElement;

struct ED_PosMarker {
    void FromXML(const XmlElement& element);

    // On a road of this length. A step that doesn't advance gives none.
    std::vector<int> GetPositions(int length) const;

    bool active = true;
    std::string type;  // "absolute": pos counts segments; "relative": it is a share of the road
    uint32_t color = 0xffffff;
    double alpha = 1;
    int width = 10;  // pixels beyond the columns
    double pos = 100;
    bool repeat = true;  // from 0 on, with pos as the step
};
