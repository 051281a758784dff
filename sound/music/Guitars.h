// The strings of the band, through their amplifiers.
#pragma once
#include "music/Score.h"
#include "studio/Stereo.h"

// Sounds an octave below what is written, as basses do.
Samples BassGuitar(const Notes& notes);

// Two players, one on each side. Notes are the roots of power chords.
Stereo RhythmGuitars(const Notes& notes);

// Single notes that sing: they slide into place, and long ones tremble and begin to feed back.
Samples LeadGuitar(const Notes& notes);
