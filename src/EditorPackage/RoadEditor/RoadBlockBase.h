// A stretch of the road that sets one aspect of it: its width, its bend, its roadside … Each kind is a class
// of its own, with a row in RoadLayout.cpp and its settings in RoadBlockParameters.cpp; this base does
// nothing to the road. How a kind is edited stands in EditorPackage/modes/road/blocks/.
#pragma once
#include <optional>
#include <string>
#include <utility>

#include "core/Rectangle.h"
#include "level/ObjParameters.h"

class Road;
class XmlElement;

class RoadBlockBase {
public:
    RoadBlockBase() : RoadBlockBase("base") {}
    virtual ~RoadBlockBase() = default;

    std::string GetNameIdString() const { return type + "_" + std::to_string(groupID); }
    void RecalcLength() { len = z1 - z0; }

    std::string GetXMLString();
    void FromXML(const XmlElement& element);
    virtual void CopyFrom(const RoadBlockBase& other);
    void CopyParameters(const RoadBlockBase& other);
    virtual void Reset() { objParameters.SetAllDefaults(); }

    // Called when the parameters have been read or replaced.
    virtual void OnLoaded() {}

    // How a block shapes the road: once a lap, with z0 and z1 moved to that lap …
    virtual void CreateRoadSegment(Road&) {}
    // … and once for the whole road, when it is built; before that all blocks are reset, inactive ones too.
    virtual void ResetFullColumnPostCreate(Road&) {}
    virtual void FullColumnPostCreate(Road&) {}

    std::string type;        // the kind's name in the level data
    int groupID = -1;        // blocks of one kind and group form a column of the road editor
    int z0 = 0, z1 = 40000;  // the first segment and the one behind the last
    int len = 40000;
    bool active = true;  // an inactive block counts for the road's length alone
    ObjParameters objParameters;
    std::optional<Rectangle> currentDisplayRectangle;  // where the road editor has last drawn it

protected:
    explicit RoadBlockBase(std::string kind) : type(std::move(kind)) {}

    std::string XML_AddStandardString();  // the attributes that every kind has

    // The part of z0 to z1 that lies on the road.
    std::pair<int, int> GetRange(const Road& road) const;
};
