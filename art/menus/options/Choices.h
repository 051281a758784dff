// The cards by which a player chooses a difficulty or a bike, each about its middle.
#pragma once

class Canvas;

namespace Choices {

void DrawDifficulty(Canvas& canvas, int difficulty);

// A stand for each four bikes, and the sixteen bikes on them, each wilder than the one before.
void DrawBikeStand(Canvas& canvas, int row);
void DrawBikeForSale(Canvas& canvas, int bike);

}  // namespace Choices
