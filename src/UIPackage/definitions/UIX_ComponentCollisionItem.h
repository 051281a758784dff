// A shape of a component that takes clicks: a rectangle or a circle. Any other kind is never hit.
#pragma once
#include <cstdint>
#include <string>

#include "core/Point.h"
#include "core/Rectangle.h"

class Canvas;
class XmlElement;
struct Matrix3D;

class UIX_ComponentCollisionItem {
public:
    static constexpr uint32_t outlineColour = 0xffff00ff;  // magenta, as 0xAARRGGBB

    // From and to a `collision` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    void InitRect(const Rectangle& rectangle);

    // Rectangles that the matrix mirrors are never hit; circles keep their radius.
    bool DoHitTest(double x, double y, const Matrix3D& matrix) const;
    // Whether they have an area in common. Circles never have.
    bool DoHitTestRect(const Rectangle& area, const Matrix3D& matrix) const;

    // Its outline, for the layout editor.
    void Render(Canvas& target, const Matrix3D& matrix, double dx = 0, double dy = 0,
                uint32_t colour = outlineColour) const;

    std::string type;
    Rectangle rect;
    Point circlePos;
    double circleRadius = 0;
};
