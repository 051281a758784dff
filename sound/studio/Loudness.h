// How loud a sound is to the ear, in LUFS (ITU-R BS.1770).
#pragma once
#include "studio/Stereo.h"

// Of the whole sound; its quiet parts don't count.
double GetLoudness(const Stereo& track);

// Of its loudest 0.4 s: the measure for short sounds.
double GetLoudestMoment(const Stereo& track);

// Scales a track to a loudness. Mixing goes by such figures, not by gains.
void SetLoudness(Stereo& track, double lufs);

// The highest point in dB, also between two samples, where loudspeakers go.
double GetPeakDb(const Stereo& track);
