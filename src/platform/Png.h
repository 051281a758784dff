#pragma once
#include <string>

struct Bitmap;

// The bytes of a PNG file with that picture; none for a picture without pixels.
std::string EncodePng(const Bitmap& picture);
