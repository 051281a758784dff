// One segment of the built road: a unit of distance along it.
#pragma once
#include <vector>

#include "EditorPackage/RoadEditor/RoadObj.h"
#include "core/Point.h"

class EdObj;

// A placed object that waits on its segment until the riders come near.
struct RoadGeneratorObj {
    const EdObj* edObj;
    bool activated = false;
};

class RoadSeg {
public:
    // Half the drawn width, in world units.
    double GetRenderHalfWidth() const;

    // Puts a billboard on the segment and returns it.
    RoadObj& AddObj(const RoadObj& obj);
    void RemoveObj(const RoadObj& obj);  // that very one, if it stands here; those after it move up
    void AddGeneratorObj(const EdObj* obj);

    double xpos = 0, zpos = 0;   // in the ground plan, in world units
    double ypos = 0;             // height; a smaller value is higher
    Point tangentXZ, normalXZ;   // across the road (length 1) and one step along it
    double absoluteLinearZ = 0;  // the segment's number, by which its texture is laid
    double width = 300;          // x of things on the road runs from -width to width
    double changeX = 0;          // bend of this segment in degrees, positive to the right
    double absAngDegrees = 0;    // slope
    double absrot = 0;           // heading in degrees
    int surfaceIndex = 0;        // in the road catalogue; 0 is a gap in the road
    int edgeIndexL = 0, edgeIndexR = 0;
    int solidedge = 0;          // 0 none, -1 left, 1 right, 2 both
    std::vector<RoadObj> objs;  // billboards; the renderer points at them while it draws
    std::vector<RoadGeneratorObj> generatorObjs;
};
