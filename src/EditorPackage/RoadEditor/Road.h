// The road as it is ridden: one segment for every unit of distance, made from a level's layout.
//
// Distances z count segments and may lie between two; beyond the ends of the road the last segment there
// answers.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "EditorPackage/RoadEditor/RoadSeg.h"

class RoadLayout;
class RoadRender;
struct RoadSurfaceDef;

// A stretch of the road, both ends included.
struct Road_InfoZoneBase {
    bool Contains(int segment) const { return z0 <= segment && segment <= z1; }

    int z0, z1;
};

struct Road_InfoZone_Weather : Road_InfoZoneBase {
    std::string weatherType;
    double weatherStrength;
};

// Where a slope ends, and how high.
struct RoadHeightHelper {
    double z1 = 0, z1y = 0;
};

class Road {
public:
    Road();
    ~Road();

    // Makes the renderer.
    void InitOnce();

    // Builds the current level's road; a level without one gets an empty road.
    void InitForLevel(int laps = 1);

    // Applies the layout's blocks in their order. One layout always gives one road.
    void CreateRoadFromBlocks(RoadLayout& layout, int laps = 1);

    // The last steps of a build, once each, which the bend and the billboard blocks ask for.
    void LayOut();          // follows the bends and gives each segment its heading and its place
    void LiftBillboards();  // puts them on the ground, now that the hills are known

    // Takes away the billboards that are walls, and what keeps riders on the road.
    void RemoveWalls();

    static constexpr int longestLap = 250000;  // half an hour's ride; what lies beyond isn't built
    int GetLapLength() const { return lapLength; }
    RoadRender* GetRenderer() const { return renderer.get(); }

    RoadSeg& GetRoadSeg(double z);
    std::vector<RoadObj>& GetRoadObjects(double z) { return GetRoadSeg(z).objs; }
    int GetRoadSurfaceIndex(double z) { return GetRoadSeg(z).surfaceIndex; }
    const RoadSurfaceDef* GetRoadSurfaceDef(double z);
    int GetRoadEdgeIndexL(double z) { return GetRoadSeg(z).edgeIndexL; }
    int GetRoadEdgeIndexR(double z) { return GetRoadSeg(z).edgeIndexR; }
    int GetSolidEdge(double z) { return GetRoadSeg(z).solidedge; }
    double GetRoadChangeX(double z) { return GetRoadSeg(z).changeX; }
    const Road_InfoZone_Weather* GetWeatherZone(double z) const;

    // These two blend between segments.
    double GetRoadWidth(double z) { return Blend(z, &RoadSeg::width); }
    double GetRoadAbsHeight(double z) { return Blend(z, &RoadSeg::ypos); }

    std::vector<RoadSeg> roadSegs;
    std::vector<Road_InfoZone_Weather> infoZones;
    std::vector<RoadHeightHelper> absHeightHelpers;  // for a plot of the heights; no kind of block adds any
    bool lastAlternateBillboardSide = false;         // of alternating billboards: true is right

private:
    double Blend(double z, double RoadSeg::*field);

    std::unique_ptr<RoadRender> renderer;
    RoadSeg emptyRoad;
    int lapLength = 0;
};
