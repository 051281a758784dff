// What grows, flies and lies about by the sea.
#pragma once

class Canvas;

namespace CoastNature {

void DrawCliff(Canvas& canvas);
void DrawTallPalm(Canvas& canvas);
void DrawPine(Canvas& canvas);  // bent by a lifetime of wind
void DrawOleander(Canvas& canvas);
void DrawShoreRocks(Canvas& canvas);
void DrawGulls(Canvas& canvas);

}  // namespace CoastNature
