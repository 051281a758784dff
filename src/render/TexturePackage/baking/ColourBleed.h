// Gives the clear texels around a picture the colour of their neighbours. The GPU mixes neighbouring texels,
// and clear ones would otherwise draw a dark rim.
#pragma once

struct Bitmap;

// Opposite edges of the picture count as neighbours, as they do on a texture.
void BleedColours(Bitmap& picture);
