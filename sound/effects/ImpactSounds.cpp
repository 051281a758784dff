// Things that hit each other.
#include "Recipes.h"
#include "effects/Materials.h"
#include "studio/Dynamics.h"
#include "studio/Rooms.h"
#include "synth/Filters.h"

namespace {

constexpr Body carPanel = {95, 1500, 20, 0.45, 0.16};
constexpr Body plastic = {210, 1900, 10, 0.14};
constexpr Body looseMetal = {900, 5200, 9, 0.3};
constexpr Body glass = {2600, 9000, 7, 0.22};
constexpr Body wood = {320, 2600, 9, 0.09};

}  // namespace

// The game starts one of these in every tick of a contact. Each begins a little later than the one before, so
// that a row of them grinds instead of buzzing at the tick rate.
Stereo BodyScrape(int variant) {
    Noise noise(uint32_t(300 + variant));
    Stereo sound(ToFrames(0.13));
    const double late = (variant * 7 % 11) * 0.003;
    const double hz = 500 * std::pow(1.22, variant * 4 % 11);
    for (double pan : {-0.5, 0.5}) {
        Filter rubbing(hz, 2.2), body(hz * 0.37, 3);
        const Samples rub = Make(0.095, [&](double t) {
            const double rough = noise.Next();
            return (rubbing.Band(rough) + 0.9 * body.Band(rough)) * std::pow(std::sin(pi * t / 0.095), 2);
        });
        Add(sound, rub, late, 1, pan);
    }
    Add(sound, Struck({hz * 0.6, hz * 4, 5, 0.06}, noise), late, 0.12);
    return sound;
}

// The crack, the blow behind it, and sheet metal that gives way twice.
Stereo CarImpact(int variant) {
    Noise noise(uint32_t(400 + variant));
    Stereo sound(ToFrames(0.8));
    Add(sound, Thump(62 + 6 * variant, 0.24), 0, 0.33);
    Add(sound, Thump(150 + 14 * variant, 0.11), 0.001, 0.5);
    Add(sound, Burst(0.2, 5000, 600, uint32_t(410 + variant)), 0, 0.7);
    Add(sound, Struck(carPanel, noise), 0.002, 2, 0.12 * (variant - 2));
    Add(sound, Struck(carPanel, noise), 0.05, 1.3, 0.2 * (2 - variant));
    Add(sound, Crumple(0.45, 130, 400, 4200, noise), 0.004, 2.2);
    Scatter(sound, looseMetal, 5, 0.06, 0.3, 0.16, noise);
    Saturate(sound, 1.2);
    Add(sound, Crack(uint32_t(420 + variant)), 0, 1.1);
    FadeEnds(sound, 0.0002, 0.15);
    return sound;
}

Stereo CarCrash(int variant) {
    Noise noise(uint32_t(430 + variant));
    Stereo sound(ToFrames(1.2));
    Add(sound, CarImpact(variant), 0, 1);
    Add(sound, Crumple(0.9, 200, 350, 4600, noise), 0.03, 1.6);
    Scatter(sound, glass, 14, 0.05, 0.75, 0.16, noise);
    const Samples secondHit = Struck(carPanel, noise);
    Add(sound, secondHit, noise.Between(0.14, 0.22), 0.9, 0.3);
    FadeEnds(sound, 0.0002, 0.3);
    return sound;
}

// The player's crash: metal first, then fire, then pieces that come down while the sky still rumbles.
Stereo Explosion() {
    Noise noise(440);
    Stereo fire(ToFrames(3.2));
    Add(fire, CarImpact(2), 0, 2);
    Add(fire, Thump(41, 0.9), 0.03, 0.5);
    Add(fire, Burst(0.9, 7000, 900, 442), 0.03, 0.9);
    Add(fire, Burst(3.6, 3200, 420, 441), 0.09, 1.8);
    Add(fire, Crumple(1.8, 300, 250, 3000, noise), 0.1, 1.6);
    Saturate(fire, 1.3);
    Scatter(fire, looseMetal, 12, 0.6, 2.2, 0.14, noise);
    Add(fire, Reverb(fire, 2.2, 3000, 0.03), 0, 0.16);
    Add(fire, CarImpact(2), 0, 1.2);
    Add(fire, Crack(443), 0, 1.6);
    FadeEnds(fire, 0.0002, 0.9);
    return fire;
}

Stereo ObstacleKnock() {
    Noise noise(450);
    Stereo sound(ToFrames(0.5));
    Add(sound, Thump(95, 0.12), 0, 0.6);
    Add(sound, Struck(plastic, noise), 0, 1.3, -0.1);
    Add(sound, Struck(plastic, noise), 0.07, 0.6, 0.3);
    Add(sound, Struck(plastic, noise), 0.16, 0.3, 0.5);
    Add(sound, Crumple(0.3, 25, 600, 3500, noise), 0, 0.6);
    Add(sound, Crack(451), 0, 0.4);
    return sound;
}

// The fork dives with a hiss of oil and comes back.
Stereo HumpThump() {
    Noise noise(460);
    Stereo sound(ToFrames(0.55));
    Add(sound, Thump(68, 0.18), 0, 0.7);
    Add(sound, Thump(84, 0.12), 0.1, 0.5);
    Add(sound, Whoosh(0.3, 900, 2600, 461), 0.05, 0.6);
    Add(sound, Struck({300, 1800, 7, 0.12, 0.1}, noise), 0, 1);
    Add(sound, Struck({260, 1500, 7, 0.12}, noise), 0.1, 0.8);
    return sound;
}

Stereo Landing(int variant) {
    Noise noise(uint32_t(470 + variant));
    Stereo sound(ToFrames(0.5));
    Add(sound, Thump(80 + 8 * variant, 0.14), 0, 0.35);
    Add(sound, Burst(0.14, 2600, 300, uint32_t(474 + variant)), 0, 0.5);
    Add(sound, Struck({150, 1300, 9, 0.16}, noise), 0.015 * variant, 1.2);
    Add(sound, Crumple(0.3, 40, 300, 2800, noise), 0.02, 1.3);
    return sound;
}

// Hollow, thin and light: it slaps, then tumbles.
Stereo ConeKnock(int variant) {
    Noise noise(uint32_t(480 + variant));
    Stereo sound(ToFrames(0.35));
    Add(sound, Struck({170.0 + 25 * variant, 2400, 11, 0.14}, noise), 0, 1.2);
    Add(sound, Thump(130 + 18 * variant, 0.08), 0, 0.3);
    Add(sound, Burst(0.05, 5000, 900, uint32_t(484 + variant)), 0, 0.5);
    Add(sound, Struck({210.0 + 25 * variant, 2600, 9, 0.08}, noise), 0.09, 0.5, 0.3);
    Add(sound, Struck({230.0 + 25 * variant, 2800, 9, 0.06}, noise), 0.17, 0.25, 0.5);
    return sound;
}

Stereo WoodSnap(int variant) {
    Noise noise(uint32_t(490 + variant));
    Stereo sound(ToFrames(0.45));
    double when = 0;
    for (double force : {1.2, 0.9, 0.6}) {
        const Samples splinter = Struck(wood, noise);
        Add(sound, splinter, when, force, noise.Between(-0.3, 0.3));
        when += noise.Between(0.012, 0.03);
    }
    Add(sound, Burst(0.05, 9000, 1500, uint32_t(494 + variant)), 0, 0.7);
    Add(sound, Crumple(0.35, 60, 700, 5000, noise), 0.01, 1.4);
    Saturate(sound, 1.5);
    return sound;
}

Stereo Gunshot() {
    Stereo sound(ToFrames(0.9));
    Add(sound, Crack(501), 0, 1.2);
    Add(sound, Burst(0.09, 14000, 1200, 500), 0, 1.3);
    Add(sound, Thump(95, 0.12), 0, 0.6);
    Saturate(sound, 1.5);
    Add(sound, Reverb(sound, 1.1, 3500, 0.04), 0, 0.5);
    FadeEnds(sound, 0.0002, 0.3);
    return sound;
}

Stereo MineBlast() {
    Noise noise(510);
    Stereo sound(ToFrames(1.5));
    Add(sound, Thump(45, 0.5), 0, 0.8);
    Add(sound, Burst(1.1, 6500, 220, 511), 0, 1.3);
    Add(sound, Crumple(1.1, 110, 500, 2600, noise), 0.08, 1.1);
    Add(sound, Crack(512), 0, 0.9);
    FadeEnds(sound, 0.0002, 0.4);
    return sound;
}
