// A shape of a component that takes clicks: a rectangle or a circle. Any other kind is never hit.
#pragma once
#include <string>

#include "core/Point.h"
#include "core/Rectangle.h"

class XmlElement;
struct Matrix3D;

class UIX_ComponentCollisionItem {
public:
    // From and to a `collision` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    // Rectangles that the matrix mirrors are never hit; circles keep their radius.
    bool DoHitTest(double x, double y, const Matrix3D& matrix) const;

    std::string type = "rectangle";
    Rectangle rect{0, 0, 16, 16};
    Point circlePos;
    double circleRadius = 0;
};
