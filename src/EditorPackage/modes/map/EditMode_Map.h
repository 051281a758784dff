// The mapper, to which no key leads: paints the level's cell map with brushes and fills. The map is saved
// with the level, and no undo reaches it. It takes no notice of the zoom.
#pragma once
#include "EditorPackage/modes/map/CellMap.h"
#include "EditorPackage/shell/EditMode_Base.h"

class EditMode_Map : public EditMode_Base {
public:
    void OnMouseDown(const EdMouseEvent& event) override;  // one stamp of the brush
    void OnMouseWheel(int delta) override;
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "Mapper"; }
    int RenderHud(int x, int y) override;

private:
    std::vector<MapCell> GetBrushCells() const;  // at the mouse
    void Mapper_PlotCell(int value);
    void Mapper_Fill(int value);

    // Each goes round.
    void Mapper_IncCurrentCell();
    void Mapper_DecCurrentCell();
    void Mapper_CycleBrush();
    void Mapper_CycleTransparency();

    void Mapper_RenderMap() const;
    void Mapper_RenderCursor() const;

    int mapper_transparency = 2;  // the map's opacity, in fifths
    int mapper_currentCell = 1;   // the kind that is painted
    int mapper_brushType = 0;
};
