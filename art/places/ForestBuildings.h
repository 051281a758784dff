// The bridge, the gate and the lanterns of the forest.
#pragma once

class Canvas;

namespace ForestBuildings {

void DrawCoveredBridge(Canvas& canvas);  // roofed against the snow
void DrawGate(Canvas& canvas);
void DrawStoneLantern(Canvas& canvas);
void DrawPaperLanterns(Canvas& canvas);

}  // namespace ForestBuildings
