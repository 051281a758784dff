// The keyboards of the band.
#pragma once
#include "music/Score.h"
#include "studio/Stereo.h"

// The voice of the themes: broad, bright, with a tremble on long notes. Brightness from 0 to 1.
Stereo LeadSynth(const Notes& notes, double brightness);

// Short plucked notes that jump from side to side.
Stereo PluckSynth(const Notes& notes, double brightness, double ringSeconds);

Stereo ElectricPiano(const Notes& notes);

// Slow chords of many detuned waves.
Stereo StringPad(const Notes& notes, double brightness);

// The same chords, sung.
Stereo Choir(const Notes& notes);

// Rushing noise that rises through each note and stops at its end: something is coming.
Stereo Riser(const Notes& notes);
