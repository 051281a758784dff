// What the bike does on the road: the nitro, and the rider's knee.
#include "Recipes.h"
#include "effects/Materials.h"
#include "studio/Rooms.h"
#include "synth/Filters.h"

namespace {

// A small stone under the plastic.
Samples Grit(Noise& noise) {
    const double hz = noise.Between(900, 5200);
    Filter stone(hz, noise.Between(2, 9));
    return Make(0.012, [&](double t) { return stone.Band(noise.Next()) * Decay(t, 0.01); });
}

// Rough hiss that never stands still.
Samples Scrape(double length, Noise& noise) {
    Samples grit(ToFrames(length)), roughness(grit.size());
    for (int i = 0; i < 2600; ++i) {
        const double force = 5 * std::pow(noise.Between(0, 1), 3);
        const Samples stone = Grit(noise);
        AddRound(grit, stone, noise.Between(0, length), force);
    }
    for (int i = 0; i < 90; ++i) {
        const double width = noise.Between(0.03, 0.16), force = noise.Between(0.2, 0.9);
        const Samples patch = Make(width, [&](double t) { return std::pow(std::sin(pi * t / width), 2); });
        AddRound(roughness, patch, noise.Between(0, length), force);
    }
    for (size_t i = 0; i < grit.size(); ++i)
        grit[i] += float(noise.Next() * (0.35 + 0.65 * std::min(1.5f, roughness[i])));
    return grit;
}

// Burning gas: a roar with a hiss above it, both rising while the flame catches. It flares up and then burns
// more softly, with music to be heard behind it.
Stereo Flame(double seconds, double topHz, uint32_t seed) {
    Stereo jet;
    for (Samples* side : {&jet.left, &jet.right}) {
        Noise noise(seed + (side == &jet.left));
        Filter mouth, chest, throat, soft(5200, 0.6);
        Sine flutter;
        *side = Make(seconds, [&](double t) {
            const double rise = 1 - std::exp(-t * 4);
            mouth.Tune(300 + topHz * rise, 1.2);
            chest.Tune(220 + 0.4 * topHz * rise, 1.6);
            throat.Tune(90 + 160 * rise, 1.8);
            const double air = noise.Next();
            const double body = 0.55 * mouth.Band(air) + 1.5 * chest.Band(air) + 3 * throat.Band(air);
            return soft.Low(std::tanh(1.8 * body * (1 + 0.4 * flutter.Next(27 + 14 * rise)))) *
                   Plateau(t, 0.04, seconds * 0.3, seconds) * (0.6 + 0.4 * std::exp(-t * 1.5));
        });
    }
    return jet;
}

// The pipe begins to sing on an E, the music's key, and climbs an octave.
Samples Roar(double seconds) {
    Wave pipe, beside(0.4);
    Filter wall;
    return Make(seconds, [&](double t) {
        const double rise = 1 - std::exp(-t * 5), hz = 82.4 * std::pow(2, rise - 1);
        wall.Tune(300 + 1500 * rise, 1.2);
        return std::tanh(2 * wall.Low(pipe.Saw(hz) + beside.Saw(2.005 * hz))) *
               Strike(t, 0.05, 1.4 * seconds);
    });
}

Samples IgnitionThump() {
    Sine body;
    return Make(0.5, [&](double t) {
        return std::tanh(2.5 * body.Next(42 + 150 * Decay(t, 0.12)) * Decay(t, 0.42));
    });
}

// The turbine runs up and fades away above everything else.
Samples TurbineWhistle(double seconds, double topHz) {
    Sine main, upper;
    return Make(seconds, [&](double t) {
        const double hz = topHz * (0.35 + 0.65 * (1 - std::exp(-t * 3.5)));
        return (main.Next(hz) + 0.4 * upper.Next(hz * 1.5)) * Strike(t, 0.25, seconds * 0.9);
    });
}

}  // namespace

// Hard plastic dragged over asphalt, bright enough to be heard above the guitars.
Stereo KneeScrapeLoop() {
    Stereo loop;
    for (Samples* side : {&loop.left, &loop.right}) {
        Noise noise(side == &loop.left ? 11 : 12);
        *side = Scrape(4, noise);
    }
    ApplyToLoop(loop, [](Stereo& track) {
        for (const Equaliser& band :
             {Equaliser::HighPass(900), Equaliser::Peak(1450, 2.5, 5), Equaliser::Peak(3100, 1.5, 10),
              Equaliser::Peak(5600, 1.5, 4), Equaliser::LowPass(7500)})
            ApplyBoth(track, band);
    });
    Widen(loop, 0.6);
    return loop;
}

// A blow, then a flame that opens, holds, and dies down as a full tank runs dry.
Stereo NitroStart() {
    constexpr double burning = 4;
    Stereo sound(ToFrames(burning + 0.1));
    Add(sound, IgnitionThump(), 0, 1);
    Add(sound, Burst(0.25, 6000, 500, 20), 0, 0.8);
    Add(sound, Flame(burning, 2200, 21), 0.02, 0.9);
    Add(sound, Roar(burning), 0.02, 0.4);
    Add(sound, TurbineWhistle(burning, NoteHz(88)), 0.02, 0.1);
    Add(sound, Reverb(sound, 1.1, 4000), 0, 0.2);
    FadeEnds(sound, 0.0005, 0.4);
    return sound;
}

Stereo NitroBoost() {
    Stereo sound(ToFrames(1.5));
    Add(sound, IgnitionThump(), 0, 0.8);
    Add(sound, Flame(1.4, 3000, 25), 0, 0.8);
    Add(sound, Roar(1.4), 0, 0.3);
    Add(sound, TurbineWhistle(1.4, NoteHz(95)), 0, 0.08);
    FadeEnds(sound, 0.0005, 0.3);
    return sound;
}
