// The entries of the road catalogue: what roads, verges and roadsides are made of.
#pragma once
#include <string>
#include <vector>

#include "objects/SimpleCollision.h"

class DisplayObj;
class gpuTex;

// How a surface rides.
struct RoadPhysicalSurface {
    std::string name, dust;
    double topSpeedModifier = 1, accelModifier = 1;
};

// The ground beside the road.
struct RoadEdgeDef {
    gpuTex* GetGpuTexture() const;  // the whole page that holds the picture; none without a picture

    std::string name, physicalSurface;
    std::string clipName;
    int clipFrame = 0;
    mutable gpuTex* _gpuTex = nullptr;  // found once: it is asked for at every row of every frame
};

// The road's own surface: which pictures follow each other along it.
struct RoadSurfaceDef {
    gpuTex* GetGpuTexture() const;

    std::string name, physicalSurface;
    std::vector<int> pattern;               // numbers of road surfaces, one a segment, over and over
    std::string clipName, clipName_moving;  // only the first is drawn
    int frame = 0;
    mutable gpuTex* _gpuTex = nullptr;
};

struct BillboardGroup {
    void AddBillboard(const std::string& member) { billboards.push_back(member); }

    std::string name;
    std::vector<std::string> billboards;
};

// One of several pictures that make up a billboard.
struct BillboardPart {
    std::string name;
    DisplayObj* dobj = nullptr;
    int frame = 0;
    int xoff = 0, yoff = 0;  // from the billboard's foot, scaled with it
};

struct BillboardDef {
    std::string name, clipName;
    DisplayObj* dobj = nullptr;
    int frame = 0;
    int frameMin = -1, frameMax = -1;         // of an animated one, counted from 1
    double yoffset = 0, extendDirection = 0;  // neither has an effect
    bool isWall = false;
    std::string goBySoundName;
    double origScale = 1;
    bool useXFlip = true;  // mirrored on the right side of the road
    std::vector<BillboardPart> parts;
    std::vector<SimpleCollision> collisions;
};
