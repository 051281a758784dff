// What marks the two ends of a track. All stand on their origin.
#pragma once

class Canvas;

namespace Flags {

void DrawStartFlag(Canvas& canvas, int);
void DrawEndFlag(Canvas& canvas, int);
void DrawStartPost(Canvas& canvas, int);
void DrawFinishPost(Canvas& canvas, int);
void DrawStartLine(Canvas& canvas, int);
void DrawFinishLine(Canvas& canvas, int);

}  // namespace Flags
