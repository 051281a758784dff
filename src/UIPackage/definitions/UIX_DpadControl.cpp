/*
 * Stores the links between the nodes of a page as names, and looks them up by the node that they
 * start from. Nothing here checks that a name belongs to a node. The hover callback has no place
 * in the XML and has to be set again after loading.
 */
#include "UIPackage/definitions/UIX_DpadControl.h"

#include <algorithm>

#include "core/XmlHelper.h"
#include "platform/Xml.h"

void UIX_DpadControl::FromXML(const XmlElement& element) {
    from = XmlHelper::GetAttrString(element.Attribute("from"));
    up = XmlHelper::GetAttrString(element.Attribute("up"));
    right = XmlHelper::GetAttrString(element.Attribute("right"));
    down = XmlHelper::GetAttrString(element.Attribute("down"));
    left = XmlHelper::GetAttrString(element.Attribute("left"));
}

std::string UIX_DpadControl::ToXML() const {
    return "<dpad" + XmlHelper::Attr("from", from) + XmlHelper::Attr("up", up) +
           XmlHelper::Attr("right", right) + XmlHelper::Attr("down", down) + XmlHelper::Attr("left", left) +
           " />";
}

const std::string& UIX_DpadControl::GetByIndex(int direction) const {
    switch (direction) {
        case DIR_RIGHT:
            return right;
        case DIR_DOWN:
            return down;
        case DIR_LEFT:
            return left;
        default:
            return up;
    }
}

UIX_DpadControl* UIX_DpadLinks::Find(std::string_view from) {
    const auto found = std::ranges::find(*this, from, &UIX_DpadControl::from);
    return found == end() ? nullptr : &*found;
}

// Compares addresses, not names, because several links may start from one node. A copy with equal
// names therefore removes nothing, and neither does null.
void UIX_DpadLinks::Remove(const UIX_DpadControl* link) {
    const auto found =
        std::ranges::find_if(*this, [link](const UIX_DpadControl& own) { return &own == link; });
    if (found != end()) erase(found);
}
