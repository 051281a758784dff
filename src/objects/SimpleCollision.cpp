/*
 * Reads a collision rectangle from either of two notations, writes it as corners and scales or
 * mirrors it for use.
 */
#include "objects/SimpleCollision.h"

#include "core/XmlHelper.h"
#include "objects/PointText.h"
#include "platform/Xml.h"

void SimpleCollision::FromXML(const XmlElement& element) {
    type = XmlHelper::GetAttrString(element.Attribute("type"));
    const auto corners = element.Attribute("points"), box = element.Attribute("rectangle");
    // With neither attribute the rectangle keeps its former value.
    if (!corners && !box) return;
    const auto [a, b, c, d] = XmlHelper::GetAttrNumbers<4>(corners ? corners : box);
    // Both corners belong to the rectangle, hence the 1: corners 0,0 and 9,9 make it 10 wide and
    // 10 high.
    rect = corners ? Rectangle{a, b, c - a + 1, d - b + 1} : Rectangle{a, b, c, d};
}

std::string SimpleCollision::ToXML() const {
    const Point last{double(ToInt(rect.Right() - 1)), double(ToInt(rect.Bottom() - 1))};
    return "\t<collision" + XmlHelper::Attr("type", type) +
           XmlHelper::Attr("points", PointToText({rect.x, rect.y}) + "," + PointToText(last)) + "  />\n";
}

Rectangle SimpleCollision::GetScaledRect(double factor, bool mirror) const {
    Rectangle scaled{rect.x * factor, rect.y * factor, rect.width * factor, rect.height * factor};
    // The old right edge becomes the left one: x 2 with width 3 goes to x -5.
    if (mirror) scaled.x = -scaled.Right();
    return scaled;
}
