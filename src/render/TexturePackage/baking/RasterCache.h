// Rasterises drawings and keeps the pictures in a folder from one art build to the next, so that only
// drawings that have changed are rasterised again. Called from many threads at once.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "platform/Bitmap.h"

class Canvas;
struct Matrix;

class RasterCache {
public:
    // Without a folder everything is rasterised each time.
    static void SetFolder(const std::string& path);

    // Equal keys, equal pictures. `drawing` is a canvas's fingerprint.
    static uint64_t Key(uint64_t drawing, int width, int height, const Matrix& place);

    // Calls `draw` only when no picture is kept.
    static Bitmap Rasterise(uint64_t key, const std::function<Canvas()>& draw, int width, int height,
                            const Matrix& place);

    // Removes the pictures whose keys nobody has asked for since the program started.
    static void ForgetOldPictures();
};
