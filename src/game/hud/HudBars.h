// The HUD's bars, as render functions of their nodes. A bar is cut off at its level, not squeezed.
#pragma once

class UIX_Instance;
struct ColorTransform;
struct Matrix3D;

// The player's tank; a full one blinks.
void RenderNitroBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform& tint);

// Dormant: nothing in the game calls these.

// The player's health. Unlike the other, it takes the size of the node above it.
void RenderHealthBarCB(UIX_Instance& node, int frame, const Matrix3D& matrix, const ColorTransform& tint);
