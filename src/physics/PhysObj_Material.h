// What a body is made of: how heavy it is, how it slides and how it bounces.
#pragma once
#include <string>

#include "platform/physics/RigidShape.h"

class XmlElement;

class PhysObj_Material {
public:
    void FromXML(const XmlElement& element);
    ShapeMaterial MakeEngineMaterial() const;

    std::string name;
    double density = 1;
    double friction_static = 1, friction_dynamic = 1, friction_rolling = 1;
    double elasticity = 0;
};
