#pragma once
#include <string>

struct Bitmap;

// The bytes of a PNG file with that picture.
std::string EncodePng(const Bitmap& picture);
