/*
 * Turns a page element into its nodes, timelines and pad links, and back. A load replaces all
 * three lists, so pointers to the old links end there.
 */
#include "UIPackage/definitions/UIX_PageDef.h"

#include "core/XmlHelper.h"
#include "platform/Xml.h"

void UIX_PageDef::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"), "undefined_name");
    instances = UIX_Instance::ListFromXML(element);
    timeLines.clear();
    for (const XmlElement& child : element.Children("timeline")) timeLines.emplace_back().FromXML(child);
    dPadControls.clear();
    for (const XmlElement& child : element.Children("dpad")) dPadControls.emplace_back().FromXML(child);
}

std::string UIX_PageDef::ToXML() const {
    std::string text = "<page" + XmlHelper::Attr("name", name) + ">\n";
    for (const auto& instance : instances) text += instance->ToXML() + "\n";
    for (const UIX_TimeLine& timeLine : timeLines) text += timeLine.ToXML() + "\n";
    for (const UIX_DpadControl& link : dPadControls) text += link.ToXML() + "\n";
    return text + "</page>\n";
}

void UIX_PageDef::SetDpadControls(const std::string& from, const std::string& up, const std::string& right,
                                  const std::string& down, const std::string& left) {
    // The values follow the order of the struct's fields. Where the node has a link already, Find
    // goes on returning the older one until that is removed. Adding may also move the links in
    // memory, so fetch pointers again.
    dPadControls.push_back({from, up, right, down, left});
}
