// What stands on the city's pavements.
#pragma once

class Canvas;

namespace CityStreet {

void DrawLamp(Canvas& canvas);  // its arm reaches over the road on its right
void DrawBoulevardPalm(Canvas& canvas);
void DrawNoodleSign(Canvas& canvas);
void DrawFlamingoSign(Canvas& canvas);
void DrawVendingMachines(Canvas& canvas);
void DrawNoodleCart(Canvas& canvas);
void DrawScooter(Canvas& canvas);
void DrawPlanter(Canvas& canvas);

}  // namespace CityStreet
