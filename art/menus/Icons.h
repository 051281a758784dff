// The signs on buttons: each about 2 units wide and high, around the origin, in one colour.
#pragma once
#include <cstdint>

class Canvas;

using Icon = void (*)(Canvas& canvas, uint32_t colour);

namespace Icons {

void Forward(Canvas& canvas, uint32_t colour);  // two chevrons, as on a board at a bend
void Back(Canvas& canvas, uint32_t colour);
void Ahead(Canvas& canvas, uint32_t colour);
void Again(Canvas& canvas, uint32_t colour);
void Flag(Canvas& canvas, uint32_t colour);
void Wrench(Canvas& canvas, uint32_t colour);
void Cup(Canvas& canvas, uint32_t colour);
void Bars(Canvas& canvas, uint32_t colour);
void Cross(Canvas& canvas, uint32_t colour);
void Heart(Canvas& canvas, uint32_t colour);
void Speech(Canvas& canvas, uint32_t colour);

}  // namespace Icons
