// The road from above: its course in dots, and once more lifted by its height.
#pragma once

class Road;
class RoadBlockBase;

class RoadMiniMap {
public:
    // Into the editor's view, with the camera's place and the stretch of a block, if there is one, picked
    // out.
    static void RenderIsoDownMiniMap(Road& road, double cameraZ, const RoadBlockBase* chosen);
};
