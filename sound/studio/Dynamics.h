// Making sounds louder, softer and denser while they run.
#pragma once
#include "studio/Stereo.h"

struct Compressor {
    double thresholdDb, ratio, attack, release;
};
void Compress(Stereo& track, const Compressor& compressor);

// Turns a track down at each of the given times and lets it come back.
void Duck(Stereo& track, const std::vector<double>& times, double depth, double release);

// Rounds the peaks off and adds overtones: louder and rougher.
void Saturate(Stereo& track, double gain);

// Turns the track down around each peak above the ceiling, so that no peak is cut off.
void Limit(Stereo& track, double ceilingDb);
