#include "EditorPackage/modes/road/columns/ED_PosMarker.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

void ED_PosMarker::FromXML(const XmlElement& element) {
    active = element.Attribute("active").value_or("true") == "true";
    type = XmlHelper::GetAttrString(element.Attribute("type"));
    color = Utils::rgbStringToUint(element.Attribute("color").value_or("255,255,255"));
    alpha = XmlHelper::GetAttrNumber(element.Attribute("alpha"), 1);
    width = XmlHelper::GetAttrInt(element.Attribute("width"), 10);
    pos = XmlHelper::GetAttrNumber(element.Attribute("pos"), 100);
    repeat = element.Attribute("repeat").value_or("true") == "true";
}

std::vector<int> ED_PosMarker::GetPositions(int length) const {
    const bool isRelative = type == "relative";
    if (!active || (!isRelative && type != "absolute")) return {};
    const double unit = isRelative ? length : 1;
    if (!repeat) return {ToInt(pos * unit)};

    const double step = isRelative ? pos : ToInt(pos), last = isRelative ? 1 : length;
    std::vector<int> positions;
    for (double at = 0; step > 0 && at <= last; at += step) positions.push_back(ToInt(at * unit));
    return positions;
}
