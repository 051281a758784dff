// What the ground of the side view is covered and filled with. All of it repeats without a seam.
#pragma once

class Canvas;

namespace Ground {

// The strip along a ground line, 512 x 64, by land. The wheels run 34 below its top.
void DrawStrip(Canvas& canvas, int land);

// 512 x 512: the soils of the six lands, then water, mud, ice, the back of a cave, a wall and a dark wash.
constexpr int fills = 12;
void DrawFill(Canvas& canvas, int frame);

// For lines that grow their own: one tuft, its root at the origin, and a piece of turf's or of soil's edge.
void DrawTuft(Canvas& canvas, int frame);
void DrawTurfEdge(Canvas& canvas, int frame);
void DrawSoilEdge(Canvas& canvas, int frame);

// One spike of a deadly edge, its foot at the origin.
constexpr int spikes = 3;
void DrawSpike(Canvas& canvas, int frame);

}  // namespace Ground
