#include "physics/PhysObj_Material.h"

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

void PhysObj_Material::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    density = XmlHelper::GetAttrNumber(element.Attribute("density"), 1);
    friction_static = XmlHelper::GetAttrNumber(element.Attribute("friction_static"), 1);
    friction_dynamic = XmlHelper::GetAttrNumber(element.Attribute("friction_dynamic"), friction_static);
    friction_rolling = XmlHelper::GetAttrNumber(element.Attribute("friction_rolling"), friction_dynamic);
    elasticity = XmlHelper::GetAttrNumber(element.Attribute("elasticity"), 1);
    Utils::print(" Phys Material ", name, "  d:", density, "  f:", friction_static, "  el:", elasticity);
}

ShapeMaterial PhysObj_Material::MakeEngineMaterial() const {
    return {.density = density,
            .dynamicFriction = friction_dynamic,
            .staticFriction = friction_static,
            .rollingFriction = friction_rolling,
            .elasticity = elasticity};
}
