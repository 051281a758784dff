// Sounds as the game stores them: Ogg Vorbis, 44,100 Hz, stereo.
#pragma once
#include <span>
#include <vector>

#include "studio/Stereo.h"

// The same sound always gives the same bytes.
std::vector<unsigned char> EncodeOgg(const Stereo& sound);

// Throws std::runtime_error when the bytes aren't a whole sound in this form.
Stereo DecodeOgg(std::span<const unsigned char> file);
