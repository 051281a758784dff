// The road catalogue of data/Road_Data.xml, and the numbers that shape the picture of the road.
//
// Lookups by name give the last entry of a name, or none; numbers of names give the first one, or 0.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "EditorPackage/RoadEditor/RoadCatalogue.h"
#include "platform/Xml.h"

class RoadData {
public:
    // Reads the document; the rivals' types and the paints of the bikes stand in it too.
    static void LoadXMLOnce();
    static XmlElement GetXML();

    // Builds the catalogue. The sprites must be there.
    static void InitOnce();

    // Takes over the tuning variables.
    static void UpdateVars();

    static const RoadPhysicalSurface* GetRoadPhysicalSurfaceByName(std::string_view name);
    static const RoadEdgeDef* GetEdgeDefByName(std::string_view name);
    static int GetEdgeDefIndexByName(std::string_view name);
    static const RoadEdgeDef* GetEdgeDefByIndex(int index);
    static const RoadSurfaceDef* GetRoadSurfaceByName(std::string_view name);
    static const RoadSurfaceDef* GetRoadSurfaceDefByIndex(int index);
    static const BillboardGroup* GetBillboardGroupByName(std::string_view name);
    static const BillboardDef* GetBillboardByName(std::string_view name);
    static int GetBillboardIndexByName(std::string_view name);
    static const BillboardDef* GetBillboardByIndex(int index);

    // All names of a kind, joined by commas.
    static std::string GetEdgeSegmentListString();
    static std::string GetRoadSurfaceListString();
    static std::string GetBillboardGroupListString();

    inline static double roadWidthMultiplier = 0.1;  // drawn half width = width / 2 times this
    inline static double textureZScale = 1.5;        // texture rows a segment
    inline static double globalScale = 0.2;          // of every sprite on the road
    inline static int realZStep = 10;                // length of a segment in world units
    inline static int numSegsToRender = 500;
    inline static int objectMaxZ = 490, objectFadeRangeZ = 20;  // in segments
    inline static int billboardMaxZ = 490, billboardFadeRangeZ = 20;
    inline static double horizonY = 340;  // where the backdrop stands for a level camera
    inline static double fov = 100;       // for perspectives other than the road renderer's
    inline static double globalCurve = 0.0333333, globalHill = 0.9, globalAbsHeight = 500;  // without effect

    // Between these the road editor's map shows the height.
    static constexpr double editor_minAbsHeight = 0, editor_maxAbsHeight = 50;

    inline static bool renderCollision = false;  // shows the collision rectangles, for developers

    // Dormant: nothing in the game calls these.
    static int GetRoadSurfaceIndexByName(std::string_view name);
};
