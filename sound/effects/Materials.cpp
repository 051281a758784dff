#include "effects/Materials.h"

#include "synth/Filters.h"

Samples Struck(const Body& body, Noise& noise) {
    Samples sound(ToFrames(body.seconds));
    for (int mode = 0; mode < body.modes; ++mode) {
        const double height = (mode + noise.Between(0, 1)) / body.modes;
        const double hz = body.lowestHz * std::pow(body.highestHz / body.lowestHz, height);
        const double ring = body.seconds * (1 - 0.75 * height) * noise.Between(0.6, 1);
        const double force = noise.Between(0.4, 1) * (1 - 0.6 * height);
        Sine tone(noise.Between(0, 1));
        for (size_t i = 0; i < sound.size(); ++i) {
            const double t = double(i) / sampleRate;
            const double now = body.bend > 0 ? hz * (1 + body.bend * std::exp(-t * 22)) : hz;
            sound[i] += float(force * tone.Next(now) * Strike(t, 0.0005, ring));
        }
    }
    for (float& x : sound) x /= float(std::sqrt(body.modes));
    return sound;
}

Samples Thump(double hz, double seconds) {
    Sine body;
    return Make(seconds, [&](double t) {
        const double tone = body.Next(hz * (1 + 2.2 * std::exp(-t * 35)));
        // Driven hard: small speakers play only the overtones.
        return 0.8 * std::tanh(5 * tone * Strike(t, 0.0015, seconds));
    });
}

Stereo Crack(uint32_t seed) {
    Stereo sound;
    for (Samples* side : {&sound.left, &sound.right}) {
        Noise noise(seed * 2 + (side == &sound.left));
        Filter hard(900, 0.7);
        *side = Make(0.03, [&](double t) { return hard.High(noise.Next()) * Strike(t, 0.0002, 0.018); });
    }
    return sound;
}

Stereo Crumple(double seconds, int pieces, double lowestHz, double highestHz, Noise& noise) {
    Stereo sound(ToFrames(seconds));
    for (int i = 0; i < pieces; ++i) {
        const double when = std::pow(noise.Between(0, 1), 2.2) * seconds * 0.9;
        const double length = noise.Between(0.004, 0.03);
        const double hz = lowestHz * std::pow(highestHz / lowestHz, noise.Between(0, 1));
        Filter piece(hz, noise.Between(1.5, 7));
        const Samples crack =
            Make(length, [&](double t) { return piece.Band(noise.Next()) * Strike(t, 0.0004, length); });
        const double force = std::pow(noise.Between(0, 1), 2) * (1 - 0.8 * when / seconds);
        Add(sound, crack, when, 3 * force, noise.Between(-0.8, 0.8));
    }
    return sound;
}

void Scatter(Stereo& sound, const Body& body, int pieces, double from, double to, double gain, Noise& noise) {
    for (int i = 0; i < pieces; ++i) {
        const Samples piece = Struck(body, noise);
        const double when = noise.Between(from, to), force = noise.Between(0.3, 1);
        Add(sound, piece, when, gain * force, noise.Between(-0.8, 0.8));
    }
}

Stereo Burst(double seconds, double startHz, double endHz, uint32_t seed) {
    Stereo sound;
    for (Samples* side : {&sound.left, &sound.right}) {
        Noise noise(seed * 2 + (side == &sound.left));
        Filter first, second;
        *side = Make(seconds, [&](double t) {
            const double hz = endHz + (startHz - endHz) * std::exp(-t * 7 / seconds);
            first.Tune(hz, 0.8);
            second.Tune(hz, 0.6);
            return std::tanh(2.5 * second.Low(first.Low(noise.Next()))) * Strike(t, 0.001, seconds);
        });
    }
    return sound;
}

Stereo Whoosh(double seconds, double fromHz, double toHz, uint32_t seed) {
    Stereo sound;
    for (Samples* side : {&sound.left, &sound.right}) {
        Noise noise(seed * 2 + (side == &sound.left));
        Filter air;
        *side = Make(seconds, [&](double t) {
            const double way = t / seconds;
            air.Tune(fromHz * std::pow(toHz / fromHz, way), 1.3);
            return air.Band(noise.Next()) * std::pow(std::sin(pi * std::sqrt(way)), 2);
        });
    }
    return sound;
}
