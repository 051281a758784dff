/*
 * Builds a road layout from a level's XML, copies it and writes single objects back as XML.
 * Loading and copying both make their blocks through one table of kinds: FromXML looks up the name
 * in the document and lets the new block read its own element, while CopyBlock looks up the
 * block's type and then copies the contents over. A new kind of block therefore has to be entered
 * in that table before it can be loaded or cloned.
 */
#include "EditorPackage/RoadEditor/RoadLayout.h"

#include <algorithm>
#include <map>

#include "EditorPackage/RoadEditor/RoadBlock_Bend.h"
#include "EditorPackage/RoadEditor/RoadBlock_Billboard.h"
#include "EditorPackage/RoadEditor/RoadBlock_SplineHeight.h"
#include "EditorPackage/RoadEditor/RoadBlocks.h"
#include "core/XmlHelper.h"
#include "level/Levels.h"
#include "platform/Xml.h"

namespace {

template <class Block>
std::unique_ptr<RoadBlockBase> Make() {
    return std::make_unique<Block>();
}

// The keys are matched exactly against btype, and they view string literals, so they stay valid as
// long as the program runs.
const std::map<std::string_view, std::unique_ptr<RoadBlockBase> (*)()> kinds{
    {"aizone", Make<RoadBlock_Aizone>},       {"base", Make<RoadBlockBase>},
    {"bend", Make<RoadBlock_Bend>},           {"billboard", Make<RoadBlock_Billboard>},
    {"edge", Make<RoadBlock_Edge>},           {"label", Make<RoadBlock_Label>},
    {"levelinfo", Make<RoadBlock_LevelInfo>}, {"rotation", Make<RoadBlock_Rotation>},
    {"solidedge", Make<RoadBlock_SolidEdge>}, {"splineheight", Make<RoadBlock_SplineHeight>},
    {"surface", Make<RoadBlock_Surface>},     {"weather", Make<RoadBlock_Weather>},
    {"width", Make<RoadBlock_Width>},
};

std::unique_ptr<EdObj> ReadObject(const XmlElement& element) {
    auto obj = std::make_unique<EdObj>();
    obj->columnID = XmlHelper::GetAttrInt(element.Attribute("columnid"));
    obj->id = XmlHelper::GetAttrString(element.Attribute("id"));
    obj->typeName = XmlHelper::GetAttrString(element.Attribute("type"));
    obj->x = XmlHelper::GetAttrNumber(element.Attribute("x"));
    obj->z = XmlHelper::GetAttrNumber(element.Attribute("z"));
    obj->scale = XmlHelper::GetAttrNumber(element.Attribute("scale"), 1);
    obj->objParameters.CreateAllFromString(XmlHelper::GetAttrString(element.Attribute("params")));
    return obj;
}

}  // namespace

// Callers get a reference in every case and needn't test for null; all cases without a road share
// the one empty layout.
const RoadLayout& RoadLayout::OfCurrentLevel() {
    static const RoadLayout none;
    const Level* level = Levels::GetCurrent();
    return level && level->roadLayout ? *level->roadLayout : none;
}

// Looks at every block because their order says nothing about where they end: ends of 300, 800 and
// 500 give 800, and no blocks give 0.
int RoadLayout::GetHighestZ() const {
    int highest = 0;
    for (const auto& block : blocks) highest = std::max(highest, block->z1);
    return highest;
}

void RoadLayout::FromXML(const XmlElement& road) {
    randSeed = XmlHelper::GetAttrInt(road.Attribute("randseed"), 11111111);
    for (const XmlElement& element : road.Children("block")) {
        auto block = CreateRoadBlockFromTypeName(XmlHelper::GetAttrString(element.Attribute("btype")));
        // A block of an unknown kind is skipped and the rest of the road still loads.
        if (!block) continue;
        block->FromXML(element);
        blocks.push_back(std::move(block));
    }
    objects.clear();
    for (const XmlElement& element : road.Children("obj")) objects.push_back(ReadObject(element));
}

std::unique_ptr<RoadBlockBase> RoadLayout::CreateRoadBlockFromTypeName(std::string_view type) {
    const auto kind = kinds.find(type);
    return kind == kinds.end() ? nullptr : kind->second();
}

// The block's type must be a name in the table, since the new block is used at once.
std::unique_ptr<RoadBlockBase> RoadLayout::CopyBlock(const RoadBlockBase& block) {
    auto copy = CreateRoadBlockFromTypeName(block.type);
    copy->CopyFrom(block);
    return copy;
}

std::unique_ptr<RoadLayout> RoadLayout::Clone() const {
    auto copy = std::make_unique<RoadLayout>();
    copy->randSeed = randSeed;
    // Keeps the order, which decides the winner where blocks overlap.
    for (const auto& block : blocks) copy->blocks.push_back(CopyBlock(*block));
    for (const auto& obj : objects) copy->objects.push_back(std::make_unique<EdObj>(*obj->Clone()));
    return copy;
}

// An attribute renamed here must be renamed in ReadObject too, or its value is lost on loading.
std::string RoadLayout::GetObjectXMLString(const EdObj& obj) {
    return "<obj" + XmlHelper::Attr("columnid", obj.columnID) + XmlHelper::Attr("id", obj.id) +
           XmlHelper::Attr("type", obj.typeName) + XmlHelper::Attr("x", obj.x) + XmlHelper::Attr("z", obj.z) +
           XmlHelper::Attr("rot", obj.rot) + XmlHelper::Attr("scale", obj.scale) +
           XmlHelper::Attr("params", obj.objParameters.ToString()) + " />";
}
