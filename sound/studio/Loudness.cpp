/*
 * Measures loudness and peaks, and scales a track to a wanted loudness. GetMoments turns a track
 * into weighted energies of overlapping stretches, from which come both the loudness of the whole
 * and that of the loudest moment. Peaks go another way: straight from the samples, and from curves
 * laid between them.
 */
#include "studio/Loudness.h"

#include <array>

#include "synth/Filters.h"

namespace {

constexpr double silentLufs = -70;

double ToLufs(double energy) {
    // The tiny addend keeps the logarithm finite: no energy at all gives about -120.7.
    return -0.691 + 10 * std::log10(energy + 1e-12);
}

// Energy of each 0.4 s, one every 0.1 s, weighted as the ear does.
std::vector<double> GetMoments(const Stereo& track) {
    const size_t step = ToFrames(0.1);
    // At least four steps, so even the shortest sound yields one moment, which GetLoudestMoment
    // needs. A sound under 0.4 s is thus averaged together with silence.
    std::vector<double> energy(std::max<size_t>(track.Frames() / step + 1, 4));
    for (const Samples* side : {&track.left, &track.right}) {
        Equaliser head = Equaliser::HighShelf(1682, 4), deafness = Equaliser::HighPass(38.1, 0.5);
        for (size_t i = 0; i < side->size(); ++i) {
            const double x = deafness.Next(head.Next((*side)[i]));
            // Both sides add into the same steps, so a sound on two sides counts twice the energy
            // of one side, 3 dB more.
            energy[i / step] += x * x / double(step);
        }
    }
    std::vector<double> moments;
    for (size_t i = 0; i + 4 <= energy.size(); ++i)
        moments.push_back((energy[i] + energy[i + 1] + energy[i + 2] + energy[i + 3]) / 4);
    return moments;
}

// Averages energies and not LUFS figures, so loud moments weigh more.
double AverageAbove(const std::vector<double>& moments, double lufs) {
    double sum = 0;
    int count = 0;
    for (double energy : moments) {
        if (ToLufs(energy) <= lufs) continue;
        sum += energy;
        ++count;
    }
    return count ? ToLufs(sum / count) : silentLufs;
}

// The highest point of the curve through the samples, seen at `part` of the way from each to the next.
double GetPeakBetween(const Samples& sound, double part) {
    constexpr size_t reach = 6;
    std::array<float, 2 * reach> weights{};
    for (size_t i = 0; i < weights.size(); ++i) {
        // `part` must lie strictly between 0 and 1. At 0 the sixth weight would divide zero by
        // zero.
        const double x = pi * (double(i) - double(reach - 1) - part);
        const double window = std::pow(std::cos(x / (2 * reach)), 2);
        weights[i] = float(std::sin(x) / x * window);
    }
    float peak = 0;
    for (size_t start = 0; start + weights.size() <= sound.size(); ++start) {
        float between = 0;
        for (size_t i = 0; i < weights.size(); ++i) between += weights[i] * sound[start + i];
        peak = std::max(peak, std::fabs(between));
    }
    return peak;
}

}  // namespace

double GetLoudness(const Stereo& track) {
    const std::vector<double> moments = GetMoments(track);
    // Gates twice. With half the moments at -20 and half at -50, the first average is about -23,
    // so the second leaves out what is below -33 and gives -20.
    return AverageAbove(moments, AverageAbove(moments, silentLufs) - 10);
}

double GetLoudestMoment(const Stereo& track) {
    const std::vector<double> moments = GetMoments(track);
    return ToLufs(*std::max_element(moments.begin(), moments.end()));
}

void SetLoudness(Stereo& track, double lufs) {
    Scale(track, FromDb(lufs - GetLoudness(track)));
}

double GetPeakDb(const Stereo& track) {
    double peak = 0;
    for (const Samples* side : {&track.left, &track.right}) {
        for (float x : *side) peak = std::max(peak, std::fabs(double(x)));
        for (double part : {0.25, 0.5, 0.75}) peak = std::max(peak, GetPeakBetween(*side, part));
    }
    return ToDb(peak);
}
