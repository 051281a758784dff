/*
 * Reads a body and its shapes from XML and writes them back as text. A body hands each shape
 * element to a new shape, which resets itself, reads its filters and then a circle or a polygon. A
 * polygon's corners are turned while reading, so writing gives them with no further turn.
 */
#include "objects/PhysObj_Body.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "objects/PointText.h"
#include "platform/Xml.h"

void PhysObj_Shape::FromXml(const XmlElement& element) {
    *this = {};
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    // An absent attribute becomes an empty text, which reads as category 0 and mask 0.
    ReadFilter(element.Attribute("col").value_or(""), collisionCategory, collisionMask);
    ReadFilter(element.Attribute("sensor").value_or(""), sensorCategory, sensorMask);
    shiftCOM = element.Attribute("shiftcom") == "true";
    materialName = XmlHelper::GetAttrString(element.Attribute("material"));

    if (element.Attribute("type") == "circle") {
        type = Type_Circle;
        circle_pos = TextToPoint(element.Attribute("pos").value_or(""));
        circle_radius = XmlHelper::GetAttrNumber(element.Attribute("radius"));
    } else if (element.Attribute("type") == "poly") {
        poly_points = Utils::PointArrayFromString(element.Attribute("vertices").value_or(""));
        poly_rot = Utils::DegToRad(XmlHelper::GetAttrNumber(element.Attribute("rot")));
    }
    // Has to follow both the corners and the angle. A circle has no corners, so nothing happens to
    // it.
    Caclulate();
}

// Turns the corners in place and leaves poly_rot as it was. A second call would turn them again: a
// polygon read with 30 degrees would stand at 60.
void PhysObj_Shape::Caclulate() {
    for (Point& corner : poly_points) Utils::RotatePoint(corner, poly_rot);
}

std::string PhysObj_Shape::ToXML() const {
    std::string text = "\t\t<shape" + XmlHelper::Attr("type", type == Type_Circle ? "circle" : "poly") +
                       XmlHelper::Attr("name", name) +
                       XmlHelper::Attr("col", FilterToText(collisionCategory, collisionMask)) +
                       XmlHelper::Attr("sensor", FilterToText(sensorCategory, sensorMask)) +
                       XmlHelper::Attr("shiftcom", shiftCOM);
    if (type == Type_Circle)
        text += XmlHelper::Attr("pos", PointToText(circle_pos)) + XmlHelper::Attr("radius", circle_radius);
    else  // the corners are turned already
        text += XmlHelper::Attr("rot", 0) + XmlHelper::Attr("vertices", PointsToText(poly_points));
    return text + XmlHelper::Attr("material", materialName) + " />\n";
}

void PhysObj_Body::FromXml(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    fixed = XmlHelper::GetAttrBoolean(element.Attribute("fixed")) || element.Attribute("fixed") == "1";
    pos = TextToPoint(element.Attribute("pos").value_or(""));
    // A body isn't reset as a whole, as a shape is; without this the shapes of an earlier reading
    // would stay.
    shapes.clear();
    for (const XmlElement& shape : element.Children("shape")) shapes.emplace_back().FromXml(shape);
}

std::string PhysObj_Body::ToXML() const {
    std::string text = "\t<body" + XmlHelper::Attr("name", name) + XmlHelper::Attr("pos", PointToText(pos)) +
                       XmlHelper::Attr("fixed", fixed) + " >\n";
    for (const PhysObj_Shape& shape : shapes) text += shape.ToXML();
    return text + "\t</body>\n";
}
