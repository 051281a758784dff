/*
 * Reads and writes the definition of a component and answers questions about its shapes and its
 * nodes. Hit tests and outlines are handed to the shapes with the matrix of the node that shows
 * the component, since a definition has no place of its own. The nodes come out of the XML with
 * names of components, and Contains can follow them once those names have been turned into
 * pointers.
 */
#include "UIPackage/definitions/UIX_Component.h"

#include <algorithm>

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
    // This comes after the shapes are read, so that the small default doesn't join those from the
    // file.
    NeedCollision();
    instances = UIX_Instance::ListFromXML(element);
}

void UIX_Component::NeedCollision() {
    // The default covers 0 to 16 both ways. ToXML writes it like any other shape, so it is in the
    // file after the next save.
    if (collisions.empty()) collisions.emplace_back().InitRect({0, 0, 16, 16});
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

bool UIX_Component::DoHitTestRect(const Rectangle& area, const Matrix3D& matrix) const {
    return std::ranges::any_of(collisions,
                               [&](const auto& shape) { return shape.DoHitTestRect(area, matrix); });
}

// Each component is searched once, so that loops among others end.
bool UIX_Component::Contains(const UIX_Component& other) const {
    // The list is both the queue and the record of what was met. It grows during the loop, hence
    // the index. If A holds B and B holds A, A.Contains(A) meets B, finds A in it and gives true.
    std::vector<const UIX_Component*> met{this};
    for (size_t i = 0; i < met.size(); ++i) {
        for (const auto& node : met[i]->instances) {
            if (node->component == &other) return true;
            if (node->component && std::ranges::find(met, node->component) == met.end())
                met.push_back(node->component);
        }
    }
    return false;
}

Rectangle UIX_Component::GetBoundingRect() const {
    // Fixed sizes, not measured from text or art: a text gets -50 to 50 across and -10 to 20 down,
    // anything else 100 by 100 from its origin.
    return ShowsText() ? Rectangle{-50, -10, 100, 30} : Rectangle{0, 0, 100, 100};
}

void UIX_Component::RenderCollision(Canvas& target, const Matrix3D& matrix, double dx, double dy,
                                    uint32_t colour) const {
    for (const UIX_ComponentCollisionItem& shape : collisions) shape.Render(target, matrix, dx, dy, colour);
}
