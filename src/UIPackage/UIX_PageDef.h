// One page as the layout file has it.
#pragma once
#include <memory>
#include <string>
#include <vector>

class UIX_Instance;
class XmlElement;

// Where the arrow keys lead from a node. Kept for the layout editor.
struct UIX_DpadControl {
    std::string from, up, right, down, left;
};

// Timed calls for a node. Kept for the layout editor.
struct UIX_TimeLinePos {
    double timeSeconds = 0;
    std::string functionName, functionData;
};
struct UIX_TimeLine {
    std::string instanceName;
    std::vector<UIX_TimeLinePos> positions;
};

class UIX_PageDef {
public:
    // From and to a `page` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    std::string name;
    std::vector<std::shared_ptr<UIX_Instance>> instances;
    std::vector<UIX_TimeLine> timeLines;
    std::vector<UIX_DpadControl> dPadControls;
};
