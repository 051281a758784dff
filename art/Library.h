// All drawings of the game by name.
#pragma once
#include <string_view>
#include <vector>

#include "art/Clip.h"

class Library {
public:
    static const std::vector<Clip>& AllClips();

    // Nothing when no drawing has that name.
    static const Clip* FindClip(std::string_view name);
};
