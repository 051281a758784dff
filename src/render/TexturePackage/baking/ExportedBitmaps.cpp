/*
 * Writes an XML text with one item for each exported sprite frame, followed by items for marked
 * points. The sizes and offsets are read from the frames that GraphicObjects holds, so the sprites
 * must have been made before Write is called. "base" comes first, then the other sprites whose
 * rule has the value "1", and last the markers, which are looked up for the frames of "base"
 * alone.
 */
#include "render/TexturePackage/baking/ExportedBitmaps.h"

#include <cmath>

#include "core/XmlHelper.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/PreparingModifier.h"

namespace {

constexpr const char* markerNames[] = {"markers_lights", "markers_rightexhaust", "markers_leftexhaust"};

std::string StartItem(std::string_view clip, int frame) {
    return "<item" + XmlHelper::Attr("clipname", clip) + XmlHelper::Attr("clipframe", frame);
}

// In whole units of the drawing.
std::string WriteFrames(const DisplayObj& object) {
    std::string items;
    for (int i = 0; i < object.GetNumFrames(); ++i) {
        const DisplayObjFrame& frame = object.frames[size_t(i)];
        // Undoes the rule's scale: at a scale of 0.5, 50 texels are 100 units.
        const auto units = [&](double texels) { return std::round(texels * frame.modifierOneOverScale); };
        const double width = units(frame.sourceRect.width), left = units(-frame.xoffset);
        // Offsets change sign here: they become the distance from the picture's edge to the
        // registration point. The mirrored one is worked out from the rounded numbers, so that
        // both always add up to the width: 20 and 40 for a width of 60.
        items += StartItem(object.origName, i) + XmlHelper::Attr("xoff", left) +
                 XmlHelper::Attr("xoffxf", width - left) + XmlHelper::Attr("yoff", units(-frame.yoffset)) +
                 XmlHelper::Attr("width", width) + "/>\n";
    }
    return items;
}

std::string WriteMarkers(const char* name, int frame, const std::vector<Point>& points) {
    std::string numbers;
    // One flat list of x and y in turn: (1.6, 2) and (3, 4) give "2,2,3,4".
    for (const Point& point : points)
        numbers += (numbers.empty() ? "" : ",") + NumberToText(std::round(point.x)) + "," +
                   NumberToText(std::round(point.y));
    return StartItem(name, frame) + XmlHelper::Attr("markers", numbers) + "/>\n";
}

}  // namespace

std::string ExportedBitmaps::Write(const FindMarkers& findMarkers) {
    std::string text = "<data>\n";
    const DisplayObj* bikes = GraphicObjects::GetDisplayObjByName("base");
    if (bikes) text += WriteFrames(*bikes);
    for (const auto& object : GraphicObjects::displayObjs) {
        // An entry may be empty, and a sprite may have no rule; both are passed over.
        const PreparingModifier* rule = object ? object->modifier : nullptr;
        const bool onRoad = rule && rule->value == "1";
        if (onRoad && object.get() != bikes) text += WriteFrames(*object);
    }
    for (const char* name : markerNames)
        for (int frame = 0; bikes && frame < bikes->GetNumFrames(); ++frame)
            if (const auto points = findMarkers(name, frame); !points.empty())
                text += WriteMarkers(name, frame, points);
    return text + "</data>\n";
}
