/*
 * Keeps the markers of an object definition, finds them by place or type, and reads and writes
 * them as XML. The list and its callers share each marker, so a change made through a returned
 * pointer shows in the list. Setting a field doesn't refresh the marker's parameters, so
 * UpdateParams has to follow, as it does in Add and FromXML.
 */
#include "level/EdObjMarkers.h"

#include <algorithm>

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

void EdObjMarker::UpdateParams() {
    // Starts from nothing, since this runs again for the same marker: in the constructor, in Add
    // and once more in FromXML.
    objParameters.ClearAll();
    objParameters.Add("marker_x", NumberToText(xpos), true, "xpos");
    objParameters.Add("marker_y", NumberToText(ypos), true, "ypos");
    objParameters.Add("marker_type", type, true, "type", "string");
    objParameters.Add("marker_data", data, true, "data", "string");
    objParameters.Add("marker_frame", NumberToText(frame), true, "frame");
    objParameters.Add("marker_radius", NumberToText(radius), true, "radius");
}

ParameterOwner::Field EdObjMarker::GetField(std::string_view field) {
    // The names are those that UpdateParams gives as the fourth argument, not the "marker_" ones.
    if (field == "xpos") return &xpos;
    if (field == "ypos") return &ypos;
    if (field == "type") return &type;
    if (field == "data") return &data;
    if (field == "frame") return &frame;
    if (field == "radius") return &radius;
    return {};
}

EdObjMarkers::Marker EdObjMarkers::Add(double x, double y, const std::string& type, const std::string& data,
                                       double radius) {
    const Marker marker = markers.emplace_back(std::make_shared<EdObjMarker>());
    marker->xpos = x;
    marker->ypos = y;
    marker->type = type;
    marker->data = data;
    marker->radius = ToInt(radius);
    // The constructor has mirrored only the defaults, so the parameters are made again now that
    // the values are in.
    marker->UpdateParams();
    return marker;
}

std::vector<EdObjMarkers::Marker> EdObjMarkers::GetListByType(std::string_view type) const {
    // Works on a copy of the list, which keeps its order and holds the same markers.
    std::vector<Marker> found = markers;
    std::erase_if(found, [type](const Marker& marker) { return marker->type != type; });
    return found;
}

EdObjMarkers::Marker EdObjMarkers::GetSingleByType(std::string_view type) const {
    const auto found = std::ranges::find(markers, type, &EdObjMarker::type);
    return found == markers.end() ? nullptr : *found;
}

EdObjMarkers::Marker EdObjMarkers::TestPickLocalSpace(int x, int y) const {
    // The distance must be less than the radius: with a radius of 10 at (0, 0), the place (6, 7)
    // hits and (6, 8), at exactly 10, misses. Where markers overlap, the one added first wins.
    for (const Marker& marker : markers)
        if (Utils::DistBetweenPoints(x, y, marker->xpos, marker->ypos) < marker->radius) return marker;
    return nullptr;
}

void EdObjMarkers::FromXML(const XmlElement& definition) {
    for (const XmlElement& element : definition.Children("marker")) {
        const Marker marker = Add(XmlHelper::GetAttrNumber(element.Attribute("x")),
                                  XmlHelper::GetAttrNumber(element.Attribute("y")),
                                  XmlHelper::GetAttrString(element.Attribute("type")),
                                  XmlHelper::GetAttrString(element.Attribute("data")),
                                  XmlHelper::GetAttrNumber(element.Attribute("radius"), 10));
        // Add takes no frame, so it is set afterwards and the parameters are made once more.
        marker->frame = XmlHelper::GetAttrInt(element.Attribute("frame"));
        marker->UpdateParams();
    }
}

std::string EdObjMarkers::ToXml() const {
    std::string text;
    // Writes the same six attributes that FromXML reads, one marker a line, without an element
    // around them.
    for (const Marker& marker : markers)
        text += "\t<marker" + XmlHelper::Attr("frame", marker->frame) + XmlHelper::Attr("x", marker->xpos) +
                XmlHelper::Attr("y", marker->ypos) + XmlHelper::Attr("type", marker->type) +
                XmlHelper::Attr("radius", marker->radius) + XmlHelper::Attr("data", marker->data) + " />\n";
    return text;
}
