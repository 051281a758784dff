/*
 * Reads the road catalogue from XML and answers questions about it by name or by number.
 * LoadXMLOnce has to come first, since InitOnce reads the document it leaves behind and fills one
 * list for each kind of entry. The lookups hand out pointers into these lists, so a pointer holds
 * only until InitOnce runs again. The road blocks use them to turn the names in their settings
 * into definitions and numbers, and the joined name lists serve as choices for their parameters.
 */
#include "EditorPackage/RoadEditor/RoadData.h"

#include <algorithm>
#include <map>

#include "core/Config.h"
#include "core/DataFiles.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "core/XmlHelper.h"
#include "game/GameVars.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// A list in the order of the file, with the numbers of its names: the first and the last of each.
template <class Entry>
class Catalogue {
public:
    // For the names a, b, a the list has three entries and a is noted with 0 and 2. Entries are
    // never merged, so numbers match the order in which they were added.
    void Add(Entry entry) {
        const int number = int(entries.size());
        // A new name gets its number as both first and last. For a known one nothing is inserted,
        // and the next line moves only the last.
        const auto [known, isNew] = numbers.try_emplace(entry.name, number, number);
        if (!isNew) known->second.second = number;
        entries.push_back(std::move(entry));
    }

    // Gives the last entry of that name, or null. The pointer leads into the vector and doesn't
    // outlast another Add.
    const Entry* Find(std::string_view name) const {
        const auto known = numbers.find(name);
        return known == numbers.end() ? nullptr : &entries[size_t(known->second.second)];
    }

    // Gives the first number of the name. An unknown name also gives 0, so a caller who must tell
    // the two apart has to ask Find as well.
    int NumberOf(std::string_view name) const {
        const auto known = numbers.find(name);
        return known == numbers.end() ? 0 : known->second.first;
    }

    // Any number may be asked for; one outside the list gives null.
    const Entry* At(int number) const {
        return number >= 0 && number < int(entries.size()) ? &entries[size_t(number)] : nullptr;
    }

    std::vector<Entry> entries;

private:
    // The transparent comparison lets a string_view be looked up without making a string of it.
    std::map<std::string, std::pair<int, int>, std::less<>> numbers;
};

XmlDocument xml_data;
Catalogue<RoadPhysicalSurface> physicalSurfaces;
Catalogue<RoadEdgeDef> edges;
Catalogue<RoadSurfaceDef> surfaces;
Catalogue<BillboardGroup> groups;
Catalogue<BillboardDef> billboards;

std::string Text(const XmlElement& element, const char* name) {
    return XmlHelper::GetAttrString(element.Attribute(name));
}

double Number(const XmlElement& element, const char* name, double missing) {
    return XmlHelper::GetAttrNumber(element.Attribute(name), missing);
}

// Files count frames from 1.
int Frame(const XmlElement& element) {
    // A frame of 3 in the file becomes 2, and a missing one becomes 0.
    return XmlHelper::GetAttrInt(element.Attribute("frame"), 1) - 1;
}

// The fallback counts only if the attribute is absent. Any text other than "true" means false,
// even where the fallback is true.
bool Flag(const XmlElement& element, const char* name, bool missing) {
    const auto value = element.Attribute(name);
    return value ? *value == "true" : missing;
}

// One that is missing is reported.
DisplayObj* FindSprite(const std::string& clip, std::string_view user) {
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(clip);
    if (!sprite) Utils::print("road data: ", user, " has no picture ", clip);
    return sprite;
}

void ReadPhysicalSurfaces(const XmlElement& root) {
    for (const XmlElement& row : root.FirstChild("physicalsurfaces").Children("physicalsurface"))
        physicalSurfaces.Add({Text(row, "name"), Text(row, "dust"), Number(row, "topspeedmod", 1),
                              Number(row, "accelmod", 1)});
}

void ReadEdges(const XmlElement& root) {
    for (const XmlElement& row : root.FirstChild("edgesegments").Children("edgesegment")) {
        RoadEdgeDef edge{Text(row, "name"), Text(row, "physsurface"), Text(row, "clip"), Frame(row)};
        // Called only for its report. The edge keeps the name of the clip, and its texture is
        // looked up when it is first asked for.
        FindSprite(edge.clipName, edge.name);
        edges.Add(std::move(edge));
    }
}

void ReadSurfaces(const XmlElement& root) {
    // The rows are collected first because a pattern may name a surface that comes later in the
    // file, and its number is checked against the count of them all.
    const std::vector<XmlElement> rows = root.FirstChild("roadsurfaces").Children("roadsurface");
    for (const XmlElement& row : rows) {
        RoadSurfaceDef surface{Text(row, "name"), Text(row, "physsurface"), {},
                               Text(row, "clip"), Text(row, "movingclip"),  Frame(row)};
        FindSprite(surface.clipName, surface.name);
        for (const XmlElement& part : row.Children("pattern")) {
            // Numbers in the file start at 1, those of the list at 0. The message below adds the 1
            // again, so that it shows the number as it stands in the file.
            const int number = XmlHelper::GetAttrInt(part.Attribute("value")) - 1;
            const int repeat = XmlHelper::GetAttrInt(part.Attribute("repeat"));
            if (number < 0 || number >= int(rows.size())) {
                Utils::print("road data: ", surface.name, " uses road surface ", number + 1,
                             ", which isn't there");
                continue;
            }
            // A value of 2 repeated 3 times appends 1, 1, 1. A negative repeat appends nothing,
            // where the bare conversion to size_t would make it huge.
            surface.pattern.insert(surface.pattern.end(), size_t(std::max(repeat, 0)), number);
        }
        surfaces.Add(std::move(surface));
    }
}

BillboardDef ReadBillboard(const XmlElement& row) {
    BillboardDef billboard;
    billboard.name = Text(row, "name");
    billboard.clipName = Text(row, "clip");
    billboard.frame = Frame(row);
    billboard.isWall = Flag(row, "iswall", false);
    billboard.goBySoundName = Text(row, "gobysfx");
    // The global scale is worked in while reading, so it has to be set before InitOnce, and a
    // later change doesn't reach billboards already read.
    billboard.origScale = Number(row, "scale", 1) * GameVars::globalScale;
    billboard.yoffset = Number(row, "yoffset", 0);
    billboard.extendDirection = Number(row, "extenddir", 0);
    billboard.useXFlip = Flag(row, "usexflip", true);
    const std::vector<std::string> range = Utils::Split(Text(row, "anim"));
    // Without two numbers the range stays at -1, which marks a billboard that isn't animated.
    if (range.size() >= 2) {
        billboard.frameMin = TextToInt(range[0]);
        billboard.frameMax = TextToInt(range[1]);
    }
    for (const XmlElement& part : row.Children("clip")) {
        const std::string clip = Text(part, "name");
        billboard.parts.push_back({clip, FindSprite(clip, billboard.name), Frame(part),
                                   XmlHelper::GetAttrInt(part.Attribute("x")),
                                   XmlHelper::GetAttrInt(part.Attribute("y"))});
    }
    // A billboard made of parts has its pictures there, so its own dobj stays null and no missing
    // clip is reported for it.
    if (billboard.parts.empty()) billboard.dobj = FindSprite(billboard.clipName, billboard.name);
    for (const XmlElement& collision : row.Children("collision"))
        billboard.collisions.emplace_back().FromXML(collision);
    return billboard;
}

void ReadBillboards(const XmlElement& root) {
    for (const XmlElement& row : root.Children("billboardgroup")) {
        BillboardGroup group{Text(row, "name"), {}};
        for (const XmlElement& member : row.Children("bb")) group.AddBillboard(Text(member, "name"));
        groups.Add(std::move(group));
    }
    for (const XmlElement& row : root.Children("billboard")) billboards.Add(ReadBillboard(row));
    // Every billboard also becomes a group of one under its own name, so a block can name a single
    // billboard where it expects a group. These come last, and since Find gives the last entry,
    // they win over a group of the same name from the file.
    for (const BillboardDef& billboard : billboards.entries) groups.Add({billboard.name, {billboard.name}});
}

}  // namespace

void RoadData::LoadXMLOnce() {
    xml_data = DataFiles::GetXML("Road_Data.xml");
}

XmlElement RoadData::GetXML() {
    return xml_data.Root();
}

void RoadData::InitOnce() {
    // In other games the lists stay empty and the road variables untouched.
    if (!Config::isRoadGame) return;
    UpdateVars();
    // The lists are emptied before reading, since Add would otherwise append the same entries
    // again on a second call.
    physicalSurfaces = {};
    edges = {};
    surfaces = {};
    groups = {};
    billboards = {};
    const XmlElement root = GetXML();
    ReadPhysicalSurfaces(root);
    ReadBillboards(root);
    ReadEdges(root);
    ReadSurfaces(root);
}

void RoadData::UpdateVars() {
    // For settings that are whole numbers: segments, distances and steps are kept as integers, the
    // rest as they are.
    const auto whole = [](const char* name) { return ToInt(Vars::GetVarAsNumber(name)); };
    roadWidthMultiplier = Vars::GetVarAsNumber("road_width_multiplier");
    textureZScale = Vars::GetVarAsNumber("road_texture_zscale");
    globalScale = Vars::GetVarAsNumber("road_global_scale");
    globalCurve = Vars::GetVarAsNumber("road_global_curve");
    globalHill = Vars::GetVarAsNumber("road_global_hill");
    globalAbsHeight = Vars::GetVarAsNumber("road_global_abs_height");
    objectMaxZ = whole("road_object_maxz");
    objectFadeRangeZ = whole("road_object_fade_range");
    billboardMaxZ = whole("road_billboard_maxz");
    billboardFadeRangeZ = whole("road_billboard_fade_range");
    realZStep = whole("road_realzstep");
    fov = Vars::GetVarAsNumber("road_fov");
    numSegsToRender = whole("road_num_segments");
}

// This and the other lookups by name give null for a name that isn't in the catalogue, and callers
// have to check for it.
const RoadPhysicalSurface* RoadData::GetRoadPhysicalSurfaceByName(std::string_view name) {
    return physicalSurfaces.Find(name);
}

const RoadEdgeDef* RoadData::GetEdgeDefByName(std::string_view name) {
    return edges.Find(name);
}
// This is the number that edge blocks store in the segments; GetEdgeDefByIndex leads back from it
// to the definition.
int RoadData::GetEdgeDefIndexByName(std::string_view name) {
    return edges.NumberOf(name);
}
const RoadEdgeDef* RoadData::GetEdgeDefByIndex(int index) {
    return edges.At(index);
}
const RoadSurfaceDef* RoadData::GetRoadSurfaceByName(std::string_view name) {
    return surfaces.Find(name);
}
int RoadData::GetRoadSurfaceIndexByName(std::string_view name) {
    return surfaces.NumberOf(name);
}
const RoadSurfaceDef* RoadData::GetRoadSurfaceDefByIndex(int index) {
    return surfaces.At(index);
}
// Finds groups from the file as well as those made for single billboards.
const BillboardGroup* RoadData::GetBillboardGroupByName(std::string_view name) {
    return groups.Find(name);
}
const BillboardDef* RoadData::GetBillboardByName(std::string_view name) {
    return billboards.Find(name);
}
// Takes the first entry of the name, while GetBillboardByName takes the last. The two agree as
// long as the name occurs once.
int RoadData::GetBillboardIndexByName(std::string_view name) {
    return billboards.NumberOf(name);
}
const BillboardDef* RoadData::GetBillboardByIndex(int index) {
    return billboards.At(index);
}
std::string RoadData::GetEdgeSegmentListString() {
    return Utils::JoinNames(edges.entries);
}
std::string RoadData::GetRoadSurfaceListString() {
    return Utils::JoinNames(surfaces.entries);
}
// Includes the groups of one, so the choices for bb_type also offer each billboard by itself.
std::string RoadData::GetBillboardGroupListString() {
    return Utils::JoinNames(groups.entries);
}
