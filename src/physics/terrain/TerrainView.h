// What all ways of drawing terrain ask of the camera.
#pragma once
#include "core/Matrix.h"
#include "core/Matrix3D.h"
#include "core/Rectangle.h"

class DisplayObj;

namespace TerrainView {

// From the level to the screen, in whole units like the sprites.
Matrix GetShift();
Matrix3D GetShift3D();

bool IsOnScreen(const Rectangle& area);

// Draws a pre-built list, untinted, with the page of a frame. Nothing for a list or frame that isn't there.
void DrawList(const Matrix3D& matrix, int listIndex, const DisplayObj* sprite, double frame);

}  // namespace TerrainView
