/*
 * Reads a page element into a definition and writes it back. Nodes, timelines and arrow key links
 * are gathered by kind, each in the order of its elements, so a written page has its nodes first,
 * then the timelines, then the links, however they were mixed before. The nodes' components still
 * have to be looked up by name afterwards.
 */
#include "UIPackage/UIX_PageDef.h"

#include "UIPackage/UIX_Instance.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

UIX_TimeLine ReadTimeLine(const XmlElement& element) {
    UIX_TimeLine timeLine{XmlHelper::GetAttrString(element.Attribute("instance")), {}};
    // The calls keep the order of their elements and are not sorted by time.
    for (const XmlElement& position : element.Children("timepos"))
        timeLine.positions.push_back({XmlHelper::GetAttrNumber(position.Attribute("time")),
                                      XmlHelper::GetAttrString(position.Attribute("func")),
                                      XmlHelper::GetAttrString(position.Attribute("data"))});
    return timeLine;
}

std::string Write(const UIX_TimeLine& timeLine) {
    std::string text = "<timeline" + XmlHelper::Attr("instance", timeLine.instanceName) + "> ";
    for (const auto& [seconds, function, data] : timeLine.positions)
        text += "<timepos" + XmlHelper::Attr("time", seconds) + XmlHelper::Attr("func", function) +
                XmlHelper::Attr("data", data) + "/> ";
    return text + "</timeline>\n";
}

UIX_DpadControl ReadDpadControl(const XmlElement& element) {
    const auto name = [&](const char* attribute) {
        return XmlHelper::GetAttrString(element.Attribute(attribute));
    };
    // The order must be that of the struct's fields. All five are strings, so a mix-up would still
    // compile and swap the directions.
    return {name("from"), name("up"), name("right"), name("down"), name("left")};
}

std::string Write(const UIX_DpadControl& control) {
    return "<dpad" + XmlHelper::Attr("from", control.from) + XmlHelper::Attr("up", control.up) +
           XmlHelper::Attr("right", control.right) + XmlHelper::Attr("down", control.down) +
           XmlHelper::Attr("left", control.left) + " />\n";
}

}  // namespace

void UIX_PageDef::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"), "undefined_name");
    instances = UIX_Instance::ListFromXML(element);
    // Reading again replaces the old content: the node list is assigned as a whole, but these two
    // lists are appended to and must be emptied first.
    timeLines.clear();
    for (const XmlElement& child : element.Children("timeline")) timeLines.push_back(ReadTimeLine(child));
    dPadControls.clear();
    for (const XmlElement& child : element.Children("dpad")) dPadControls.push_back(ReadDpadControl(child));
}

std::string UIX_PageDef::ToXML() const {
    std::string text = "<page" + XmlHelper::Attr("name", name) + ">\n";
    for (const auto& instance : instances) text += instance->ToXML() + "\n";
    for (const UIX_TimeLine& timeLine : timeLines) text += Write(timeLine);
    for (const UIX_DpadControl& control : dPadControls) text += Write(control);
    return text + "</page>\n";
}
