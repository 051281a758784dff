/*
 * Reads and writes timelines, each a node's name with a list of timed function calls. Names and
 * times are stored as they come, with no check and no sorting, so the order in the file is the
 * order in the list.
 */
#include "UIPackage/definitions/UIX_TimeLine.h"

#include "core/XmlHelper.h"
#include "platform/Xml.h"

void UIX_TimeLinePos::FromXML(const XmlElement& element) {
    timeSeconds = XmlHelper::GetAttrNumber(element.Attribute("time"));
    functionName = XmlHelper::GetAttrString(element.Attribute("func"));
    functionData = XmlHelper::GetAttrString(element.Attribute("data"));
}

std::string UIX_TimeLinePos::ToXML() const {
    return "<timepos" + XmlHelper::Attr("time", timeSeconds) + XmlHelper::Attr("func", functionName) +
           XmlHelper::Attr("data", functionData) + "/>";
}

void UIX_TimeLine::FromXML(const XmlElement& element) {
    instanceName = XmlHelper::GetAttrString(element.Attribute("instance"));
    // Without this a second load would add to the old positions.
    positions.clear();
    for (const XmlElement& position : element.Children("timepos")) positions.emplace_back().FromXML(position);
}

std::string UIX_TimeLine::ToXML() const {
    std::string text = "<timeline" + XmlHelper::Attr("instance", instanceName) + "> ";
    for (const UIX_TimeLinePos& position : positions) text += position.ToXML() + " ";
    return text + "</timeline>";
}
