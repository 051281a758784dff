#include "objects/PhysObj.h"

#include <algorithm>

#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

PhysObj_Graphic ReadGraphic(const XmlElement& element) {
    return {.graphicName = XmlHelper::GetAttrString(element.Attribute("clip")),
            .frame = XmlHelper::GetAttrInt(element.Attribute("frame")) - 1,
            .offset = XmlHelper::GetAttrPoint(element.Attribute("pos")),
            .rot = XmlHelper::GetAttrNumber(element.Attribute("rot")),
            .scale = XmlHelper::GetAttrNumber(element.Attribute("scale"), 1)};
}

}  // namespace

void PhysObj::FromXml(const XmlElement& element) {
    *this = {};
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    initFunctionName = XmlHelper::GetAttrString(element.Attribute("initfunction"));
    initFunctionParameters = XmlHelper::GetAttrString(element.Attribute("initparams"));
    alwaysActive = XmlHelper::GetAttrString(element.Attribute("alwaysactive")) == "true";
    staticGameObj = XmlHelper::GetAttrString(element.Attribute("staticobj")) == "true";
    displayInLibrary = XmlHelper::GetAttrString(element.Attribute("inlibrary")) == "true";
    libraryClass = XmlHelper::GetAttrString(element.Attribute("libclass"));

    for (const XmlElement& graphic : element.Children("graphic")) graphics.push_back(ReadGraphic(graphic));
    for (const XmlElement& collision : element.Children("collision"))
        simpleCollisions.emplace_back().FromXML(collision);

    for (const XmlElement& parameter : element.Children("parameter"))
        AddInstanceParam(XmlHelper::GetAttrString(parameter.Attribute("name")),
                         XmlHelper::GetAttrString(parameter.Attribute("def")));
    AddInstanceParam("editor_layer", "1");
    AddInstanceParam("game_layer", "true");
}

void PhysObj::AddInstanceParam(const std::string& parameter, const std::string& defaultValue) {
    if (std::ranges::find(instanceParams, parameter) != instanceParams.end()) return;
    instanceParams.push_back(parameter);
    instanceParamsDefaults.push_back(defaultValue);
}

std::string PhysObj::GetInstanceParamsAsString() const {
    std::string text;
    for (size_t i = 0; i < instanceParams.size(); ++i)
        text += (i ? "," : "") + instanceParams[i] + "=" + instanceParamsDefaults[i];
    return text;
}

std::string PhysObj::GetInstanceParamDefault(std::string_view parameter) const {
    const auto found = std::ranges::find(instanceParams, parameter);
    return found == instanceParams.end() ? ""
                                         : instanceParamsDefaults[size_t(found - instanceParams.begin())];
}
