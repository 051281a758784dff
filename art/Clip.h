// A drawing under the name by which the game asks for it: one function that draws any of its frames.
//
// One unit is one unit of the 800 x 512 design area. The origin is the point at which the game places, turns,
// scales and mirrors the picture; what stands on the ground has the middle of its foot there.
#pragma once
#include <span>
#include <string_view>

class Canvas;

struct Clip {
    std::string_view name;
    int frames;
    void (*draw)(Canvas& canvas, int frame);  // frames count from 0
};

// The drawings of each folder.
std::span<const Clip> BikeClips();
std::span<const Clip> PlaceClips();
std::span<const Clip> EffectClips();
std::span<const Clip> HudClips();
std::span<const Clip> MenuClips();
