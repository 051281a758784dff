// Draws the road row by row: the backdrop, then one textured strip for each row of the screen, the nearest
// road first. A row that is taken stays taken, so a crest hides what lies behind it.
#pragma once
#include <bitset>

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Defs.h"

class RoadRender_BitmapLine_3D_Gpu : public RoadRender {
public:
    using RoadRender::RoadRender;
    void Render() override;

private:
    // The road between two neighbouring records at one row of the screen.
    struct Row {
        int y;
        double left, right;
        double textureV;
    };

    void RenderBackground();
    void RenderScans();
    template <class DrawRow>
    void WalkRows(const DrawRow& draw);
    template <class DrawRow>
    void WalkPair(int pair, int topRow, const DrawRow& draw);

    std::bitset<Defs::displayarea_h> takenRows;
};
