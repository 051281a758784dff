#include "level/PolyMaterials.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"

namespace {

// A comma list of whole numbers; those that aren't there are 0.
std::vector<int> ReadNumbers(const XmlHelper::Attribute& attribute, std::string_view defaultText) {
    std::vector<int> numbers;
    for (const std::string& piece : Utils::Split(XmlHelper::GetAttrString(attribute, defaultText)))
        numbers.push_back(TextToInt(piece));
    numbers.resize(3);
    return numbers;
}

}  // namespace

void PolyMaterial::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    graphicName = XmlHelper::GetAttrString(element.Attribute("clip"));
    const std::vector<int> frames = ReadNumbers(element.Attribute("frame"), "1");
    fillFrame = frames[0] - 1, fillFrame1 = std::max(frames[1] - 1, 0),
    fillFrame2 = std::max(frames[2] - 1, 0);
    materialName = XmlHelper::GetAttrString(element.Attribute("material"), "average");
    fixed = XmlHelper::GetAttrBoolean(element.Attribute("fixed"), true);
    initType = XmlHelper::GetAttrString(element.Attribute("inittype"), "poly");
    edType = XmlHelper::GetAttrString(element.Attribute("edtype"), "poly");
    const std::vector<int> collision = ReadNumbers(element.Attribute("col"), "");
    collisionCategory = collision[0], collisionMask = collision[1];
    const std::vector<int> sensor = ReadNumbers(element.Attribute("sensor"), "");
    sensorCategory = sensor[0], sensorMask = sensor[1];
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
    std::string names;
    for (const PolyMaterial& material : list) names += (names.empty() ? "" : ",") + material.name;
    return names;
}
