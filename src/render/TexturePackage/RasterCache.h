// Rasterises drawings and keeps the pictures in a folder from one art build to the next, so that only
// drawings that have changed are rasterised again. Called from many threads at once.
#pragma once
#include <cstdint>
#include <string>

#include "platform/Bitmap.h"

class Canvas;
struct Matrix;

class RasterCache {
public:
    // Without a folder everything is rasterised each time.
    static void SetFolder(const std::string& path);

    // Equal keys, equal pictures.
    static uint64_t Key(const Canvas& drawing, int width, int height, const Matrix& place);

    static Bitmap Rasterise(uint64_t key, const Canvas& drawing, int width, int height, const Matrix& place);

    // Removes the pictures whose keys nobody has asked for since the program started.
    static void ForgetOldPictures();
};
