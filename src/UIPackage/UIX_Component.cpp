#include "UIPackage/UIX_Component.h"

#include <algorithm>

#include "UIPackage/UIX_Instance.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

void UIX_Component::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"), "undefined_name");
    clipName = XmlHelper::GetAttrString(element.Attribute("clip"));
    type = XmlHelper::GetAttrString(element.Attribute("type"), TYPE_NORMAL);
    frame = XmlHelper::GetAttrInt(element.Attribute("frame"), 1);
    autoType = XmlHelper::GetAttrString(element.Attribute("autotype"));
    uiPage = XmlHelper::GetAttrInt(element.Attribute("uipage"));

    collisions.clear();
    for (const XmlElement& shape : element.Children("collision")) collisions.emplace_back().FromXML(shape);
    if (collisions.empty()) collisions.emplace_back();
    instances = UIX_Instance::ListFromXML(element);
}

std::string UIX_Component::ToXML() const {
    std::string text = "<component" + XmlHelper::Attr("name", name) + XmlHelper::Attr("type", type) +
                       XmlHelper::Attr("clip", clipName) + XmlHelper::Attr("frame", frame) +
                       XmlHelper::Attr("autotype", autoType) + XmlHelper::Attr("uipage", uiPage) + " >\n";
    for (const UIX_ComponentCollisionItem& shape : collisions) text += " " + shape.ToXML() + "\n";
    for (const auto& instance : instances) text += " " + instance->ToXML() + "\n";
    return text + "</component>\n";
}

bool UIX_Component::DoHitTest(double x, double y, const Matrix3D& matrix) const {
    return std::ranges::any_of(collisions, [&](const auto& shape) { return shape.DoHitTest(x, y, matrix); });
}
