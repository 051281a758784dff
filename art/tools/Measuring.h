// Draws every frame of a table once and writes down what the art build needs to know of it. Some drawings
// take long to work out; with this list the art build draws only the frames that have changed.
#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "art/Clip.h"
#include "render/TexturePackage/LibraryClip.h"

class Measuring {
public:
    // False when the file can't be written.
    static bool Write(std::span<const Clip> clips, const std::string& path);

    // The frames of one drawing; none when the file doesn't list it.
    static std::vector<FrameMeasure> Read(const std::string& path, std::string_view clipName);
};
