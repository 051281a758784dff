#include "art/Library.h"
#include "core/Numbers.h"
#include "programs/check_data/Checks.h"
#include "road_racing/AICarPackage/AICarBase.h"
#include "road_racing/AICarPackage/AICarManager.h"

namespace {

void CheckVehicleType(const DataSet& data, const XmlElement& row) {
    const std::string driver = data.NeedText(row, "aiclass");
    if (!AICarManager::GetInstanceFromString(driver))
        data.Complain(row, "there is no driver \"" + driver + "\"");
    if (driver == "AiCarSportBikeRacer") return;  // all rivals have the same pictures
    data.NeedNumbers(row, "speed", 2);
    for (const char* layer : {"_shadow", "_base", "_body"})
        if (const std::string name = data.NeedText(row, "clip") + layer; !Library::FindClip(name))
            data.Complain(row, "there is no drawing \"" + name + "\"");
}

void CheckTraffic(const DataSet& data) {
    const DataSet::Names types = data.NeedNames("aicar");
    for (const XmlElement& row : data.Rows("aicar")) CheckVehicleType(data, row);
    data.NeedNames("aicargroup");
    for (const XmlElement& group : data.Rows("aicargroup")) {
        if (!group.FirstChild("car")) data.Complain(group, "it has no vehicle");
        for (const XmlElement& car : group.Children("car")) data.NeedOneOf(car, "type", types, "vehicle");
    }
}

void CheckGround(const DataSet& data) {
    const DataSet::Names feels = data.NeedNames(data.Rows("physicalsurfaces", "physicalsurface"));
    for (const auto& rows :
         {data.Rows("roadsurfaces", "roadsurface"), data.Rows("edgesegments", "edgesegment")}) {
        data.NeedNames(rows);
        for (const XmlElement& row : rows) {
            NeedSprite(data, row);
            data.AllowOneOf(row, "physsurface", feels, "physical surface");
        }
    }
}

// Where a surface's pattern names none, there is a gap, as the first surface is.
void CheckSurfaces(const DataSet& data) {
    const std::vector<XmlElement> surfaces = data.Rows("roadsurfaces", "roadsurface");
    for (size_t i = 0; i < surfaces.size(); ++i) {
        double length = 0;
        for (const XmlElement& part : surfaces[i].Children("pattern")) {
            const double row = data.NeedNumber(part, "value");
            if (row < 1 || row > double(surfaces.size()))
                data.Complain(part, "there is no surface " + NumberToText(row));
            length += data.NeedNumber(part, "repeat");
        }
        if (i > 0 && length <= 0) data.Complain(surfaces[i], "its pattern names no surface");
    }
}

}  // namespace

void NeedSprite(const DataSet& data, const XmlElement& row, const char* attribute) {
    const std::string name = data.NeedText(row, attribute);
    const Clip* clip = Library::FindClip(name);
    if (!clip) return data.Complain(row, "there is no drawing \"" + name + "\"");
    if (data.IsSideViewSet() && Library::FindTableOf(name)->use == ClipTable::Use::Road)
        data.Complain(row, "only the road game has the drawing \"" + name + "\"");
    const double frame = row.Attribute("frame") ? data.NeedNumber(row, "frame") : 1;
    const int lowest = row.Name() == "component" ? 0 : 1;  // a component's nodes add frames of their own
    if (frame < lowest || frame > clip->frames)
        data.Complain(row, "\"" + name + "\" has " + std::to_string(clip->frames) + " frames");
}

void CheckRoad(const DataSet& data) {
    CheckTraffic(data);
    CheckGround(data);
    CheckSurfaces(data);
    for (const XmlElement& row : data.Rows("color")) CheckColour(data, row, data.NeedText(row, "col"));
    const DataSet::Names billboards = data.NeedNames("billboard");
    for (const XmlElement& row : data.Rows("billboard")) {
        if (!row.FirstChild("clip")) NeedSprite(data, row);
        for (const XmlElement& part : row.Children("clip")) NeedSprite(data, part, "name");
        data.AllowNumbers(row, "scale");
        data.AllowOneOf(row, "gobysfx", GetSoundNames(), "sound");
        for (const XmlElement& collision : row.Children("collision")) {
            data.NeedOneOf(collision, "type", {"1", "2"}, "kind of collision");
            CheckCollision(data, collision);
        }
    }
    data.NeedNames("billboardgroup");
    for (const XmlElement& group : data.Rows("billboardgroup")) {
        if (!group.FirstChild("bb")) data.Complain(group, "it has no billboard");
        for (const XmlElement& member : group.Children("bb"))
            data.NeedOneOf(member, "name", billboards, "billboard");
    }
}
