// Draws the road row by row: the backdrop, then one textured strip for each row of the screen, the nearest
// road first. A row that is taken stays taken, so a crest hides what lies behind it.
#pragma once
#include <bitset>
#include <vector>

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Defs.h"

class RoadRender_BitmapLine_3D_Gpu : public RoadRender {
public:
    using RoadRender::RoadRender;
    void Render() override;

private:
    // The road between two neighbouring records at one row of the screen.
    struct Row {
        const RoadSeg* segment;
        int y;
        double left, right;
        double textureV;
    };

    void FindRows();
    void FindRowsOfPair(int pair, int topRow);
    int FindGroundTop() const;
    void RenderBackground();
    void RenderScans();

    std::vector<Row> rows;  // the nearest road first
    std::bitset<Defs::displayarea_h> takenRows;
};
