#include "UIPackage/UIX_ComponentCollisionItem.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

double ValueAt(const std::vector<std::string>& values, size_t index) {
    return index < values.size() ? TextToNumber(values[index]) : 0;
}

}  // namespace

// A rectangle is stored as its first and its last unit, both inside.
void UIX_ComponentCollisionItem::FromXML(const XmlElement& element) {
    *this = {};
    type = XmlHelper::GetAttrString(element.Attribute("type"), "null");
    const auto values = Utils::Split(XmlHelper::GetAttrString(element.Attribute("values"), "0,0,0,0"));
    if (type == "rectangle")
        rect = Utils::RectangleFromCoords(ValueAt(values, 0), ValueAt(values, 1), ValueAt(values, 2),
                                          ValueAt(values, 3));
    if (type == "circle") {
        circlePos = {ValueAt(values, 0), ValueAt(values, 1)};
        circleRadius = ValueAt(values, 2);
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
