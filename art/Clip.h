// A drawing under the name by which the game asks for it: one function that draws any of its frames.
//
// One unit is one unit of the 800 x 512 design area. The origin is the point at which the game places, turns,
// scales and mirrors the picture; what stands on the ground has the middle of its foot there.
//
// Each folder lists its drawings in a file <Name>Clips.cpp, which the build finds by its last function:
//
//     constexpr FrameLabel leverLabels[] = {{"off", 0}, {"on", 4}};
//     constexpr Clip clips[] = {{"crate", 1, DrawCrate}, {"lever", 8, DrawLever, leverLabels}};
//     std::span<const Clip> ThingClips() { return clips; }
#pragma once
#include <span>
#include <string_view>

class Canvas;

// A name by which the game finds a frame.
struct FrameLabel {
    std::string_view name;
    int frame;
};

struct Clip {
    std::string_view name;
    int frames;
    void (*draw)(Canvas& canvas, int frame);  // frames count from 0
    std::span<const FrameLabel> labels = {};

    // With 2 the picture has twice the texels each way, and stays sharp in a large window. For the game its
    // size is the same.
    int detail = 1;
};
