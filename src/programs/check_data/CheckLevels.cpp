// The levels themselves, and their roads: every name and number in a block is right, and there is all that a
// ride needs.
#include <algorithm>
#include <cmath>
#include <map>

#include "EditorPackage/RoadEditor/RoadBlockParameters.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "art/Library.h"
#include "core/Config.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "core/rules/DataRules.h"
#include "programs/check_data/Checks.h"

namespace {

constexpr int roadBehindFinish = 1000;  // segments: the bikes roll out there, and one sees far beyond them

using Choices = std::map<std::string, DataSet::Names>;

// What the block settings that name something can name.
Choices GetRoadParts() {
    const DataSet road("Road_Data.xml");
    Choices parts{{"surface_type", road.GetNames("roadsurfaces", "roadsurface")},
                  {"edge_type", road.GetNames("edgesegments", "edgesegment")},
                  {"bb_type", road.GetNames("billboardgroup")},
                  {"ai_group", road.GetNames("aicargroup")}};
    parts["bb_type"].merge(road.GetNames("billboard"));
    return parts;
}

void CheckBlockSetting(const DataSet& data, const XmlElement& block, const std::string& name,
                       const std::string& value, const Choices& roadParts) {
    const bool meansNone = name == "ai_group" && value.empty();
    if (const auto parts = roadParts.find(name); parts == roadParts.end())
        CheckSetting(data, block, name, value);
    else if (!parts->second.contains(value) && !meansNone)
        data.Complain(block, "there is no " + name + " \"" + value + "\"");
    if (const std::string fault = DataRules::FindFault(name, value); !fault.empty())
        data.Complain(block, fault);
    if (name.starts_with("level_time_") && TextToNumber(value) <= 0)
        data.Complain(block, name + " must be above 0");
    if (name == "levelinfo_background" &&
        (TextToInt(value) < 1 || TextToInt(value) > Library::FindClip("roller_bg")->frames))
        data.Complain(block, "there is no background " + value);
}

// A setting that is left out would be 0 or empty, not its default: levels are read before the defaults are
// known.
void CheckBlock(const DataSet& data, const XmlElement& block, const Choices& roadParts) {
    const std::string kind = data.NeedText(block, "btype");
    data.NeedNumber(block, "id");  // the editor's column that shows the block
    const auto model = RoadLayout::CreateRoadBlockFromTypeName(kind);
    if (!model) return data.Complain(block, "there is no kind of block \"" + kind + "\"");
    if (XmlHelper::GetAttrInt(block.Attribute("dist"), 1) <= 0)
        data.Complain(block, "a block without length");
    ObjParameters settings;
    settings.CreateAllFromString(XmlHelper::GetAttrString(block.Attribute("params")));
    for (const ObjParameter& needed : model->objParameters.list) {
        if (settings.Exists(needed.name))
            CheckBlockSetting(data, block, needed.name, settings.GetValueString(needed.name), roadParts);
        else
            data.Complain(block, needed.name + " is missing");
    }
    for (const ObjParameter& setting : settings.list)
        if (!model->objParameters.Exists(setting.name))
            data.Complain(block, "\"" + kind + "\" has no setting \"" + setting.name + "\"");
}

struct Block {
    XmlElement element;
    std::string kind;
    int start, end;
};

std::vector<Block> GetBlocks(const XmlElement& road) {
    std::vector<Block> blocks;
    for (const XmlElement& element : road.Children("block")) {
        const int start = XmlHelper::GetAttrInt(element.Attribute("z"));
        blocks.push_back({element, XmlHelper::GetAttrString(element.Attribute("btype")), start,
                          start + XmlHelper::GetAttrInt(element.Attribute("dist"), 100)});
    }
    return blocks;
}

// Blocks of these kinds follow each other from the road's start to its end. Only a width also looks at the
// one that was read before it; the others may stand in any order.
void CheckWholeLength(const DataSet& data, const XmlElement& road, const std::vector<Block>& blocks,
                      int length) {
    std::vector<Block> sorted = blocks;
    std::ranges::stable_sort(sorted, {}, &Block::start);
    for (const std::string kind : {"levelinfo", "width", "surface", "edge", "bend", "splineheight"}) {
        int reached = 0, count = 0;
        for (const Block& block : kind == "width" ? blocks : sorted) {
            if (block.kind != kind) continue;
            if (block.start != reached)
                data.Complain(block.element, kind + " must go on at " + std::to_string(reached));
            reached = block.end;
            ++count;
        }
        if (reached != length)
            data.Complain(road, kind + " ends at " + std::to_string(reached) + ", the road at " +
                                    std::to_string(length));
        if (count > 1 && (kind == "levelinfo" || kind == "splineheight"))
            data.Complain(road, "a road has one " + kind);
    }
}

// Billboards stand beside the road as wide as it is when they are placed.
void CheckBillboardsComeLast(const DataSet& data, const std::vector<Block>& blocks) {
    bool placed = false;
    for (const Block& block : blocks) {
        placed |= block.kind == "billboard";
        if (placed && block.kind == "width")
            data.Complain(block.element, "widths must come before billboards");
    }
}

void CheckPlacedObjects(const DataSet& data, const XmlElement& road, int length) {
    std::map<std::string, std::vector<double>> places;
    for (const XmlElement& obj : road.Children("obj")) {
        const double z = XmlHelper::GetAttrNumber(obj.Attribute("z"));
        if (z < 0 || z >= length) data.Complain(obj, "it stands beyond the road's end");
        places[data.NeedText(obj, "type")].push_back(z);
    }
    const auto &starts = places["obj_checkpoint_start"], &finishes = places["obj_checkpoint_end"];
    if (starts.size() != 1 || finishes.size() != 1)
        return data.Complain(road, "a road has one obj_checkpoint_start and one obj_checkpoint_end");
    if (starts[0] >= finishes[0]) data.Complain(road, "the finish comes before the start");
    if (finishes[0] + roadBehindFinish > length)
        data.Complain(road, "behind the finish it needs " + std::to_string(roadBehindFinish) + " segments");
}

// A new level of the editor has neither yet, and can be ridden without.
void CheckIdAndName(const DataSet& data, const XmlElement& level, DataSet::Names& ids) {
    const std::string id = data.NeedText(level, "id");
    if (id == "null") return;
    if (!ids.insert(id).second) data.Complain(level, "its id stands here twice");
    CheckLetters(data, level, data.NeedText(level, "displayname"));
}

}  // namespace

void CheckLevels(const DataSet& data) {
    RoadBlockParameters::InitEditorObjectParameters();
    const Choices roadParts = GetRoadParts();
    DataSet::Names ids;
    for (const XmlElement& level : data.Rows("level")) {
        CheckIdAndName(data, level, ids);
        if (!Config::isRoadGame) continue;
        const XmlElement road = level.FirstChild("road");
        if (!road) {
            data.Complain(level, "it has no road");
            continue;
        }
        for (const XmlElement& block : road.Children("block")) CheckBlock(data, block, roadParts);
        const std::vector<Block> blocks = GetBlocks(road);
        int length = 0;
        for (const Block& block : blocks) length = std::max(length, block.end);
        CheckWholeLength(data, road, blocks, length);
        CheckBillboardsComeLast(data, blocks);
        CheckPlacedObjects(data, road, length);
    }
}
