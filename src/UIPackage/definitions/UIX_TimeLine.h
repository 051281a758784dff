// Presets that are called on one node of a page, each with a text and a time.
#pragma once
#include <string>
#include <vector>

class XmlElement;

struct UIX_TimeLinePos {
    // From and to a `timepos` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    double timeSeconds = 0;
    std::string functionName, functionData;
};

struct UIX_TimeLine {
    // From and to a `timeline` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    std::string instanceName;
    std::vector<UIX_TimeLinePos> positions;
};
