// The houses that make the city's silhouette.
#pragma once

class Canvas;

namespace CityTowers {

void DrawGlassTower(Canvas& canvas);   // flats up to a roof garden
void DrawDecoTower(Canvas& canvas);    // steps back to a lit crown
void DrawScreenTower(Canvas& canvas);  // wears a picture as high as ten floors

}  // namespace CityTowers
