// A collision rectangle of a road object or billboard, in the thing's own space.
#pragma once
#include <string>

#include "core/Rectangle.h"

class XmlElement;

class SimpleCollision {
public:
    // From a `collision` element: two inclusive corners in "points", or x, y, width and height in
    // "rectangle".
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    // Scaled, then mirrored about x = 0 if wished.
    Rectangle GetScaledRect(double factor, bool mirror = false) const;

    std::string type;  // of a billboard: "1" wrecks the bike, any other spins it
    Rectangle rect{0, 0, 10, 10};
};
