// What the farmers have put beside the road.
#pragma once

class Canvas;

namespace MeadowFarm {

void DrawWindmill(Canvas& canvas, int step);  // with four sails of patched cloth
void DrawChalet(Canvas& canvas);
void DrawHayCart(Canvas& canvas);
void DrawRoundBale(Canvas& canvas);
void DrawFence(Canvas& canvas);
void DrawSignpost(Canvas& canvas);  // arrows to the huts and passes, without names
void DrawWell(Canvas& canvas);

}  // namespace MeadowFarm
