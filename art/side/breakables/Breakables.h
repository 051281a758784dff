// What the bike smashes, each drawn whole. The origin is the middle, unless it says otherwise.
#pragma once

class Canvas;

namespace Breakables {

// Wood, stone, sand and snow (Building.cpp).
void DrawCrate(Canvas& canvas, int frame);
void DrawPost(Canvas& canvas, int frame);
void DrawPlank(Canvas& canvas, int frame);
void DrawBlock(Canvas& canvas, int frame);
void DrawSandcastle(Canvas& canvas, int frame);  // stands on the origin
void DrawSandLump(Canvas& canvas, int frame);
void DrawSnowball(Canvas& canvas, int frame);  // its middle is 17 left of the origin and 17 above
constexpr int sandBlockFrames = 12;
void DrawSandBlock(Canvas& canvas, int frame);

// What stands in a street (Street.cpp).
void DrawSwitchCover(Canvas& canvas, int frame);
void DrawPhonebooth(Canvas& canvas, int frame);
void DrawBarrier(Canvas& canvas, int frame);
void DrawCone(Canvas& canvas, int frame);
void DrawPostbox(Canvas& canvas, int frame);
void DrawHydrant(Canvas& canvas, int frame);
void DrawBrokenHydrant(Canvas& canvas, int frame);
void DrawBin(Canvas& canvas, int frame);
void DrawMetalPost(Canvas& canvas, int frame);

}  // namespace Breakables
