#include "studio/Dynamics.h"

#include "synth/Filters.h"

namespace {

void Apply(Stereo& track, size_t frame, double gain) {
    track.left[frame] *= float(gain);
    track.right[frame] *= float(gain);
}

double GetPeak(const Stereo& track, size_t frame) {
    return std::max(std::fabs(track.left[frame]), std::fabs(track.right[frame]));
}

// The share of the way that is left after one frame.
double Slowness(double seconds) {
    return std::exp(-1 / (seconds * sampleRate));
}

}  // namespace

void Compress(Stereo& track, const Compressor& compressor) {
    const double attack = Slowness(compressor.attack), release = Slowness(compressor.release);
    // Heard without bass, or every kick would push the whole band down.
    Equaliser withoutBass = Equaliser::HighPass(100);
    double reduction = 0;
    for (size_t i = 0; i < track.Frames(); ++i) {
        const double heard = withoutBass.Next((track.left[i] + track.right[i]) / 2);
        const double over = std::max(0.0, ToDb(std::fabs(heard)) - compressor.thresholdDb);
        const double wanted = over * (1 - 1 / compressor.ratio);
        reduction = Mix(wanted, reduction, wanted > reduction ? attack : release);
        Apply(track, i, FromDb(-reduction));
    }
}

void Duck(Stereo& track, const std::vector<double>& times, double depth, double release) {
    // Starts early and ramps down, so that turning down doesn't click.
    constexpr double ramp = 0.004;
    size_t next = 0;
    double last = -1e9;
    for (size_t i = 0; i < track.Frames(); ++i) {
        const double t = double(i) / sampleRate;
        while (next < times.size() && times[next] - ramp <= t) last = times[next++] - ramp;
        const double since = t - last;
        const double down = since < ramp ? since / ramp : std::max(0.0, 1 - (since - ramp) / release);
        Apply(track, i, 1 - depth * down * down);
    }
}

void Saturate(Stereo& track, double gain) {
    for (Samples* side : {&track.left, &track.right})
        for (float& x : *side) x = float(std::tanh(gain * x));
}

void Limit(Stereo& track, double ceilingDb) {
    const double ceiling = FromDb(ceilingDb), release = Slowness(0.08);
    const size_t ahead = ToFrames(0.003);

    // The lowest gain that any of the next 3 ms needs.
    std::vector<double> gains(track.Frames(), 1);
    for (size_t i = 0; i < track.Frames(); ++i) {
        const double peak = GetPeak(track, i);
        if (peak <= ceiling) continue;
        for (size_t j = i - std::min(i, ahead); j <= i; ++j) gains[j] = std::min(gains[j], ceiling / peak);
    }
    double held = 1;
    for (double& gain : gains) gain = held = std::min(gain, Mix(1, held, release));

    // Their average over 3 ms moves smoothly and has arrived when the peak comes.
    double sum = double(ahead) * gains.front();
    for (size_t i = 0; i < track.Frames(); ++i) {
        sum += gains[i] - (i >= ahead ? gains[i - ahead] : gains.front());
        Apply(track, i, sum / double(ahead));
    }
}
