// The list of all sounds: what the game calls them, who makes them and how loud they are.
#pragma once
#include <functional>
#include <span>
#include <string_view>

#include "studio/Stereo.h"

struct Sound {
    std::string_view name;
    std::function<Stereo()> make;
    // Of the finished file: of its loudest moment, or of the whole if it is a loop.
    double lufs;
    bool isLoop = false;

    double Measure(const Stereo& recording) const;
};

std::span<const Sound> GetSounds();
