/*
 * Loads the materials from XML and finds them by name. InitOnce rebuilds the list, and each entry
 * fills itself from its element, with defaults for several attributes that may be absent. A few
 * fields are derived from others read earlier, so the order inside FromXML matters.
 */
#include "level/PolyMaterials.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

void ReadBits(const XmlHelper::Attribute& attribute, int& category, int& mask) {
    // One attribute carries both numbers, the category first and the mask second.
    const auto bits = XmlHelper::GetAttrNumbers<2>(attribute);
    category = ToInt(bits[0]);
    mask = ToInt(bits[1]);
}

}  // namespace

void PolyMaterial::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    graphicName = XmlHelper::GetAttrString(element.Attribute("clip"));
    const auto frames = XmlHelper::GetAttrNumbers<3>(element.Attribute("frame"), {1, 1, 1});
    // The file counts frames from 1 and the fields from 0: a 3 there becomes 2 here, and a missing
    // attribute becomes 0.
    fillFrame = ToInt(frames[0] - 1);
    fillFrame1 = ToInt(frames[1] - 1);
    fillFrame2 = ToInt(frames[2] - 1);
    fillName = XmlHelper::GetAttrString(element.Attribute("frame"), "1");
    materialName = XmlHelper::GetAttrString(element.Attribute("material"), "average");
    fixed = XmlHelper::GetAttrBoolean(element.Attribute("fixed"), true);
    initType = XmlHelper::GetAttrString(element.Attribute("inittype"), "poly");
    edType = XmlHelper::GetAttrString(element.Attribute("edtype"), "poly");
    ReadBits(element.Attribute("col"), collisionCategory, collisionMask);
    // Has to come after fixed, initType and the collision bits are read; HasBody looks at
    // initType.
    takeSnap = fixed && HasBody() && initType != "ceiling" && collisionCategory != 0;
    ReadBits(element.Attribute("sensor"), sensorCategory, sensorMask);
    ReadBits(element.Attribute("fluid"), fluidCategory, fluidMask);
    initFunctionName = XmlHelper::GetAttrString(element.Attribute("initfunction"));
    editorRenderFunctionName = XmlHelper::GetAttrString(element.Attribute("editorrender"));
    defaultGameLayer = XmlHelper::GetAttrString(element.Attribute("gamelayer"), "Centre");
    // These are appended, so FromXML expects a fresh material, as InitOnce gives it. Name and
    // default stay at the same index.
    for (const XmlElement& parameter : element.Children("parameter")) {
        instanceParams.push_back(XmlHelper::GetAttrString(parameter.Attribute("name")));
        instanceParamsDefaults.push_back(XmlHelper::GetAttrString(parameter.Attribute("def")));
    }
}

void PolyMaterials::InitOnce() {
    // Ends the life of the old entries: pointers from GetByName and references from GetNameByIndex
    // must not be kept across this call.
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
