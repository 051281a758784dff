// What a sprite frame shows, until it stands on its page: not yet texels, but the way to make them. Only
// pages that have changed ask for it.
#pragma once
#include <cstdint>
#include <functional>

#include "platform/Bitmap.h"

struct FramePicture {
    uint64_t key = 0;  // equal keys, equal pictures
    std::function<Bitmap()> rasterise;
};
