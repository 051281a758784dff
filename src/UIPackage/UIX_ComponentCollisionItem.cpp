#include "UIPackage/UIX_ComponentCollisionItem.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

// A rectangle is stored as its first and its last unit, both inside.
void UIX_ComponentCollisionItem::FromXML(const XmlElement& element) {
    *this = {};
    type = XmlHelper::GetAttrString(element.Attribute("type"), "null");
    const auto [a, b, c, d] = XmlHelper::GetAttrNumbers<4>(element.Attribute("values"));
    if (type == "rectangle") rect = Utils::RectangleFromCoords(a, b, c, d);
    if (type == "circle") {
        circlePos = {a, b};
        circleRadius = c;
    }
}

std::string UIX_ComponentCollisionItem::ToXML() const {
    std::string values;
    if (type == "rectangle")
        values = NumberToText(rect.x) + "," + NumberToText(rect.y) + "," +
                 NumberToText(ToInt(rect.Right() - 1)) + "," + NumberToText(ToInt(rect.Bottom() - 1));
    if (type == "circle")
        values =
            NumberToText(circlePos.x) + "," + NumberToText(circlePos.y) + "," + NumberToText(circleRadius);
    std::string text = "<collision" + XmlHelper::Attr("type", type);
    if (!values.empty()) text += XmlHelper::Attr("values", values);
    return text + "  />";
}

bool UIX_ComponentCollisionItem::DoHitTest(double x, double y, const Matrix3D& matrix) const {
    if (type == "rectangle") return Utils::Matrix3DTransformRectangle(matrix, rect).Contains({x, y});
    if (type != "circle") return false;
    const Point centre = matrix.Apply(circlePos.x, circlePos.y);
    return Utils::DistBetweenPoints(x, y, centre.x, centre.y) < circleRadius;
}
