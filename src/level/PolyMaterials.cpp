#include "level/PolyMaterials.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

void PolyMaterial::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    graphicName = XmlHelper::GetAttrString(element.Attribute("clip"));
    const auto frames = XmlHelper::GetAttrNumbers<3>(element.Attribute("frame"), {1});
    fillFrame = ToInt(frames[0]) - 1;
    fillFrame1 = std::max(ToInt(frames[1]) - 1, 0);
    fillFrame2 = std::max(ToInt(frames[2]) - 1, 0);
    materialName = XmlHelper::GetAttrString(element.Attribute("material"), "average");
    fixed = XmlHelper::GetAttrBoolean(element.Attribute("fixed"), true);
    initType = XmlHelper::GetAttrString(element.Attribute("inittype"), "poly");
    edType = XmlHelper::GetAttrString(element.Attribute("edtype"), "poly");
    const auto collision = XmlHelper::GetAttrNumbers<2>(element.Attribute("col"));
    collisionCategory = ToInt(collision[0]), collisionMask = ToInt(collision[1]);
    const auto sensor = XmlHelper::GetAttrNumbers<2>(element.Attribute("sensor"));
    sensorCategory = ToInt(sensor[0]), sensorMask = ToInt(sensor[1]);
    initFunctionName = XmlHelper::GetAttrString(element.Attribute("initfunction"));
    editorRenderFunctionName = XmlHelper::GetAttrString(element.Attribute("editorrender"));
    defaultGameLayer = XmlHelper::GetAttrString(element.Attribute("gamelayer"), "Centre");
}

void PolyMaterials::InitOnce() {
    list.clear();
    for (const XmlElement& element : ExternalData::PolyMaterialsXML.Root().Children("polymat"))
        list.emplace_back().FromXML(element);
}

const PolyMaterial* PolyMaterials::GetByName(std::string_view name) {
    const auto found = std::ranges::find(list, name, &PolyMaterial::name);
    return found == list.end() ? nullptr : &*found;
}

std::string PolyMaterials::GetMaterialNameList() {
    return Utils::JoinNames(list);
}
