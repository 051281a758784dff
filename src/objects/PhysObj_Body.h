// The rigid body of an object definition and the shapes that it is made of, in the object's own space.
#pragma once
#include <string>
#include <vector>

#include "core/Point.h"

class XmlElement;

struct PhysObj_Shape {
    static constexpr int Type_Poly = 0, Type_Circle = 1;

    void FromXml(const XmlElement& element);
    std::string ToXML() const;

    // Turns a polygon's corners by poly_rot. Reading does this once.
    void Caclulate();

    int type = Type_Poly;
    std::string name;  // contacts tell it
    int collisionCategory = 0, collisionMask = 0;
    int sensorCategory = 0, sensorMask = 0;  // a shape with a category is a sensor
    int fluidCategory = 0, fluidMask = 0;
    bool shiftCOM = false;  // the body's centre of mass moves to that of its shapes
    std::string materialName;

    std::vector<Point> poly_points;  // already turned
    double poly_rot = 0;             // radians
    Point circle_pos;
    double circle_radius = 0;
};

struct PhysObj_Body {
    void FromXml(const XmlElement& element);
    std::string ToXML() const;

    std::string name;
    std::vector<PhysObj_Shape> shapes;
    bool fixed = true;  // the default of the placed objects' parameter "fixed"
    Point pos;
};
