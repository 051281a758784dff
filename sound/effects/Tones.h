// Short tunes for menus and pickups. They are written like the music's and in its key, so that neither ever
// clashes with it.
#pragma once
#include <string>

#include "studio/Stereo.h"

// Small bells. `notes` is one bar of written music over an E minor chord; each note rings on by itself.
Stereo Chimes(const std::string& notes, double barSeconds, double ringSeconds);

// The same with horns.
Stereo Fanfare(const std::string& notes, double barSeconds, double ringSeconds);

// Two small pieces of metal that touch.
Samples MetalClick(double hz, uint32_t seed);

// Lets a sound ring on in a room.
void AddRoom(Stereo& sound, double seconds, double share);
