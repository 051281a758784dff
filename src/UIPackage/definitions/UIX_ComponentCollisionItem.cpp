/*
 * Holds one click shape, and the text in its type decides which fields count: the rectangle, or
 * the centre and radius. Hit tests and the outline first place the shape with the caller's matrix
 * and then work in the units of the design area. A type other than the two known ones passes
 * through load and save, but without its values, and is neither hit nor drawn.
 */
#include "UIPackage/definitions/UIX_ComponentCollisionItem.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Canvas.h"
#include "platform/Xml.h"
#include "platform/display/Boxes.h"

// A rectangle is stored as its first and its last unit, both inside.
void UIX_ComponentCollisionItem::FromXML(const XmlElement& element) {
    *this = {};
    type = XmlHelper::GetAttrString(element.Attribute("type"), "null");
    // A rectangle uses all four numbers, a circle the first three: centre x, centre y and radius.
    const auto [a, b, c, d] = XmlHelper::GetAttrNumbers<4>(element.Attribute("values"));
    if (type == "rectangle") rect = Utils::RectangleFromCoords(a, b, c, d);
    if (type == "circle") {
        circlePos = {a, b};
        circleRadius = c;
    }
}

std::string UIX_ComponentCollisionItem::ToXML() const {
    std::string values;
    // The last unit is one less than the edge: x 0 and width 16 give 0 and 15. The corner is
    // written as it stands, but the last unit goes through ToInt as a whole number.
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
    // The matrix moves the centre but doesn't scale the radius: with radius 10 and a scale of 2, a
    // point 12 away misses. So does one exactly 10 away.
    return Utils::DistBetweenPoints(x, y, centre.x, centre.y) < circleRadius;
}

void UIX_ComponentCollisionItem::InitRect(const Rectangle& rectangle) {
    type = "rectangle";
    rect = rectangle;
}

bool UIX_ComponentCollisionItem::DoHitTestRect(const Rectangle& area, const Matrix3D& matrix) const {
    if (type != "rectangle") return false;
    const Rectangle placed = Utils::Matrix3DTransformRectangle(matrix, rect);
    return !Boxes::IsEmpty(Boxes::Overlap(placed, area));
}

void UIX_ComponentCollisionItem::Render(Canvas& target, const Matrix3D& matrix, double dx, double dy,
                                        uint32_t colour) const {
    if (type == "rectangle") {
        const Rectangle placed = Utils::Matrix3DTransformRectangle(matrix, rect);
        target.Rect(placed.x + dx, placed.y + dy, placed.width, placed.height);
    } else if (type == "circle") {
        const Point centre = matrix.Apply(circlePos.x, circlePos.y);
        target.Circle(centre.x + dx, centre.y + dy, circleRadius);
    } else {
        // Without this return, the stroke below would run with no shape added for it.
        return;
    }
    // The top byte is the opacity: 0xffff00ff splits into colour 0xff00ff and 255 / 255 = 1.
    target.SetColour(colour & 0xffffff, (colour >> 24) / 255.0);
    target.Stroke(1);
}
