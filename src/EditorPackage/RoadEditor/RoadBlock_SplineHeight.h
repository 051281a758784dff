// Gives the road its hills: one block over the whole length.
//
// "splineheight_data" holds points x+y+smoothing joined by +. x runs from 0 to 1 along the block; y is the
// height there, negative upward; smoothing from 0 to 100 tells how fast the slope may turn after the point.
// The road starts level at height 0 and steers toward one point after the other.
#pragma once
#include <vector>

#include "EditorPackage/RoadEditor/RoadBlockBase.h"

class RoadBlock_SplineHeight : public RoadBlockBase {
public:
    RoadBlock_SplineHeight();

    void CopyFrom(const RoadBlockBase& other) override;
    void Reset() override;
    void OnLoaded() override { PointsFromSplineData(); }
    void CreateRoadSegment(Road& road) override;

    void SplineDataFromPoints();
    void PointsFromSplineData();

    struct ControlPoint {
        double x, y, smoothing;
    };
    std::vector<ControlPoint> points;

    // For the road editor.
    int selectedPointIndex = -1;
    enum class DragMode { Place, Smoothing } dragMode = DragMode::Place;
    double oldx = 0;  // of the mouse
    int preDragSpaceZ1 = 0;

private:
    void MakeSlope(Road& road) const;
};
