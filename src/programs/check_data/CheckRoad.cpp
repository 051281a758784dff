#include "art/Library.h"
#include "programs/check_data/Checks.h"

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
    const DataSet::Names billboards = data.NeedNames("billboard");
    for (const XmlElement& row : data.Rows("billboard")) {
        if (!row.FirstChild("clip")) NeedSprite(data, row);
        for (const XmlElement& part : row.Children("clip")) NeedSprite(data, part, "name");
        data.NeedNumber(row, "scale");
        if (row.Attribute("gobysfx")) data.NeedOneOf(row, "gobysfx", GetSoundNames(), "sound");
        for (const XmlElement& collision : row.Children("collision"))
            data.NeedNumbers(collision, collision.Attribute("points") ? "points" : "rectangle", 4);
    }
    data.NeedNames("billboardgroup");
    for (const XmlElement& group : data.Rows("billboardgroup"))
        for (const XmlElement& member : group.Children("bb"))
            data.NeedOneOf(member, "name", billboards, "billboard");
}
