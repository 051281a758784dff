/*
 * Reads, writes and copies what all kinds of road block have in common. Loading and copying both
 * end in OnLoaded, so a kind that keeps data derived from its parameters can rebuild it there.
 */
#include "EditorPackage/RoadEditor/RoadBlockBase.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/Road.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

std::string RoadBlockBase::GetXMLString() {
    return "<block" + XML_AddStandardString() + " />";
}

std::string RoadBlockBase::XML_AddStandardString() {
    // The file holds z0 and a length but not z1, so len has to be brought up to date before it is
    // written.
    RecalcLength();
    return XmlHelper::Attr("btype", type) + XmlHelper::Attr("id", groupID) + XmlHelper::Attr("z", z0) +
           XmlHelper::Attr("dist", len) + XmlHelper::Attr("active", active) +
           XmlHelper::Attr("params", objParameters.ToString());
}

void RoadBlockBase::FromXML(const XmlElement& element) {
    type = XmlHelper::GetAttrString(element.Attribute("btype"));
    groupID = XmlHelper::GetAttrInt(element.Attribute("id"), -1);
    constexpr int farthest = 1000000000;  // sums of two stay in range
    z0 = std::clamp(XmlHelper::GetAttrInt(element.Attribute("z")), -farthest, farthest);
    len = std::clamp(XmlHelper::GetAttrInt(element.Attribute("dist"), 100), -farthest, farthest);
    active = XmlHelper::GetAttrString(element.Attribute("active"), "true") == "true";
    // z0 = 200 and dist = 50 give z1 = 250, the first segment the block no longer covers.
    z1 = z0 + len;
    objParameters.ValuesFromString(XmlHelper::GetAttrString(element.Attribute("params")));
    OnLoaded();
}

void RoadBlockBase::CopyFrom(const RoadBlockBase& other) {
    type = other.type;
    groupID = other.groupID;
    z0 = other.z0;
    z1 = other.z1;
    len = other.len;
    CopyParameters(other);
}

void RoadBlockBase::CopyParameters(const RoadBlockBase& other) {
    active = other.active;
    objParameters = other.objParameters;
    OnLoaded();
}

// A block from -50 to 120 on a road of 100 segments gives 0 and 100. For a block wholly off the
// road the first number isn't below the second, so a loop over the range does nothing.
std::pair<int, int> RoadBlockBase::GetRange(const Road& road) const {
    return {std::max(z0, 0), std::min(z1, int(road.roadSegs.size()))};
}
