// How a node is stored in the layout file.
#include <algorithm>
#include <cmath>

#include "UIPackage/UIX_Instance.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

template <size_t count>
std::string Join(const std::array<double, count>& numbers, char separator) {
    std::string text;
    // The separator goes before each number but the first, which is known by the text still being
    // empty.
    for (double number : numbers)
        text += (text.empty() ? "" : std::string(1, separator)) + NumberToText(number);
    return text;
}

// Whole multipliers are joined by full stops: 1.1.1. Others would not read back so, and take commas.
std::string WriteColor(const std::array<double, 3>& color) {
    // A single fraction brings commas for all three: 1, 0.5 and 1 joined by stops would split into
    // four parts.
    const bool whole = std::ranges::all_of(color, [](double part) { return part == std::floor(part); });
    return Join(color, whole ? '.' : ',');
}

std::array<double, 3> ReadColor(const XmlElement& element) {
    const std::string text = XmlHelper::GetAttrString(element.Attribute("color"));
    // One comma anywhere makes commas the separator, so the stop in 1,0.5,1 stays a decimal point,
    // while 1.1.1 splits at its stops. Any other count than three parts gives multipliers of 1,
    // which leave the colour as it is.
    const auto parts = Utils::Split(text, text.find(',') == std::string::npos ? '.' : ',');
    if (parts.size() != 3) return {1, 1, 1};
    return {TextToNumber(parts[0]), TextToNumber(parts[1]), TextToNumber(parts[2])};
}

}  // namespace

// The list keeps the order of the elements. Components are not looked up here: until
// SetComponentFromName is called a node has only the name and draws nothing.
std::vector<std::shared_ptr<UIX_Instance>> UIX_Instance::ListFromXML(const XmlElement& parent) {
    std::vector<std::shared_ptr<UIX_Instance>> list;
    for (const XmlElement& element : parent.Children("instance"))
        list.emplace_back(std::make_shared<UIX_Instance>())->FromXML(element);
    return list;
}

// frame, visible and blackout are not read and keep the values they had.
void UIX_Instance::FromXML(const XmlElement& element) {
    // This name is not empty, so SetComponentFromName reports such a node unless the layout has a
    // component called so.
    componentName = XmlHelper::GetAttrString(element.Attribute("component"), "undefined_componentname");
    objParameters.ValuesFromString(XmlHelper::GetAttrString(element.Attribute("params")));
    const auto place = XmlHelper::GetAttrNumbers<3>(element.Attribute("pos"));
    x = place[0], y = place[1], z = place[2];
    const auto scale = XmlHelper::GetAttrNumbers<2>(element.Attribute("scale"));
    scaleX = scale[0], scaleY = scale[1];
    rot = XmlHelper::GetAttrNumber(element.Attribute("rot"));
    alpha = XmlHelper::GetAttrNumber(element.Attribute("alpha"));
    colorMultiply = ReadColor(element);
    textparent = XmlHelper::GetAttrInt(element.Attribute("textparent"));
    transonDelay = XmlHelper::GetAttrNumber(element.Attribute("transonDelay"));
    transonType = XmlHelper::GetAttrString(element.Attribute("transonType"), "none");
    transonFunc = XmlHelper::GetAttrString(element.Attribute("transonFunc"), "InitAppear");
}

// No blank stands between params and pos: so are all layout files written.
std::string UIX_Instance::ToXML() const {
    // FromXML reads these same attributes, so a new one has to be added in both places or it is
    // lost between saving and loading. The numbers in pos and scale must keep the order in which
    // FromXML takes them apart.
    return "<instance" + XmlHelper::Attr("component", componentName) +
           XmlHelper::Attr("params", objParameters.ToString()) +
           XmlHelper::Attr("pos", Join(std::array{x, y, z}, ','), false) +
           XmlHelper::Attr("scale", Join(std::array{scaleX, scaleY}, ',')) + XmlHelper::Attr("rot", rot) +
           XmlHelper::Attr("alpha", alpha) + XmlHelper::Attr("color", WriteColor(colorMultiply)) +
           XmlHelper::Attr("textparent", textparent) + XmlHelper::Attr("transonDelay", transonDelay) +
           XmlHelper::Attr("transonType", transonType) + XmlHelper::Attr("transonFunc", transonFunc) + "  />";
}
