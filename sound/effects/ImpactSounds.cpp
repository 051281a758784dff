// Things that hit each other.
#include "Recipes.h"
#include "effects/Materials.h"

namespace {

constexpr Body carPanel = {95, 1400, 18, 0.42};
constexpr Body plastic = {210, 1900, 10, 0.14};
constexpr Body looseMetal = {900, 5200, 9, 0.3};
constexpr Body glass = {2600, 9000, 7, 0.22};
constexpr Body wood = {320, 2600, 9, 0.09};

void Scatter(Stereo& sound, const Body& body, int pieces, double from, double to, double gain, Noise& noise) {
    for (int i = 0; i < pieces; ++i)
        Add(sound, Struck(body, noise), noise.Between(from, to), gain * noise.Between(0.3, 1),
            noise.Between(-0.8, 0.8));
}

}  // namespace

// The game starts one of these in every tick of a contact. Each begins a little later than
// the one before, so that a row of them grinds instead of buzzing at the tick rate.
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

Stereo CarImpact(int variant) {
    Noise noise(uint32_t(400 + variant));
    Stereo sound(ToFrames(0.75));
    Add(sound, Thump(66 + 6 * variant, 0.2), 0, 0.45);
    Add(sound, Burst(0.24, 6000, 700, uint32_t(410 + variant)), 0, 0.8);
    Add(sound, Struck(carPanel, noise), 0.002, 1.5, noise.Between(-0.3, 0.3));
    Add(sound, Struck(carPanel, noise), 0.04, 1, noise.Between(-0.5, 0.5));
    Add(sound, Crumple(0.55, 130, 300, 3800, noise), 0.004, 1.7);
    Scatter(sound, looseMetal, 4, 0.06, 0.35, 0.25, noise);
    Saturate(sound, 1.4);
    FadeEnds(sound, 0.0005, 0.15);
    return sound;
}

Stereo CarCrash(int variant) {
    Noise noise(uint32_t(430 + variant));
    Stereo sound(ToFrames(1.2));
    Add(sound, CarImpact(variant), 0, 1);
    Add(sound, Crumple(0.9, 200, 350, 4600, noise), 0.03, 1.6);
    Scatter(sound, glass, 14, 0.05, 0.75, 0.16, noise);
    Add(sound, Struck(carPanel, noise), noise.Between(0.14, 0.22), 0.9, 0.3);
    FadeEnds(sound, 0.0005, 0.3);
    return sound;
}

// The player's crash: metal first, then fire, then pieces that come down.
Stereo Explosion() {
    Noise noise(440);
    Stereo sound(ToFrames(3));
    Add(sound, CarImpact(2), 0, 1.3);
    Add(sound, Thump(44, 0.8), 0.02, 0.7);
    Add(sound, Burst(2.6, 4200, 260, 441), 0.02, 1.5);
    Add(sound, Burst(0.9, 8000, 1100, 442), 0.06, 0.9);
    Add(sound, Crumple(1.8, 300, 250, 3000, noise), 0.1, 1.8);
    Saturate(sound, 1.6);
    Scatter(sound, looseMetal, 10, 0.5, 2, 0.12, noise);
    Add(sound, Reverb(sound, 1.8, 3500, 0.03), 0, 0.14);
    FadeEnds(sound, 0.0005, 0.8);
    return sound;
}

Stereo ObstacleKnock() {
    Noise noise(450);
    Stereo sound(ToFrames(0.5));
    Add(sound, Thump(95, 0.1), 0, 0.5);
    Add(sound, Struck(plastic, noise), 0, 1.2, -0.1);
    Add(sound, Struck(plastic, noise), 0.07, 0.6, 0.3);
    Add(sound, Struck(plastic, noise), 0.16, 0.3, 0.5);
    Add(sound, Crumple(0.3, 25, 600, 3500, noise), 0, 0.5);
    return sound;
}

// The fork dives with a hiss of oil and comes back.
Stereo HumpThump() {
    Noise noise(460);
    Stereo sound(ToFrames(0.55));
    Add(sound, Thump(68, 0.16), 0, 0.7);
    Add(sound, Thump(84, 0.12), 0.1, 0.5);
    Add(sound, Whoosh(0.3, 900, 2600, 461), 0.05, 0.6);
    Add(sound, Struck({300, 1800, 7, 0.12}, noise), 0, 0.9);
    Add(sound, Struck({260, 1500, 7, 0.12}, noise), 0.1, 0.8);
    return sound;
}

Stereo Landing(int variant) {
    Noise noise(uint32_t(470 + variant));
    Stereo sound(ToFrames(0.5));
    Add(sound, Thump(80 + 8 * variant, 0.14), 0, 0.3);
    Add(sound, Burst(0.14, 2600, 300, uint32_t(474 + variant)), 0, 0.5);
    Add(sound, Struck({150, 1300, 9, 0.16}, noise), 0.015 * variant, 1.4);
    Add(sound, Crumple(0.3, 40, 300, 2800, noise), 0.02, 1);
    return sound;
}

Stereo ConeKnock(int variant) {
    Noise noise(uint32_t(480 + variant));
    Stereo sound(ToFrames(0.3));
    Add(sound, Struck({150.0 + 25 * variant, 1100, 7, 0.13}, noise), 0, 1.2);
    Add(sound, Thump(130 + 18 * variant, 0.09), 0, 0.6);
    Add(sound, Struck({190.0 + 25 * variant, 1300, 6, 0.08}, noise), 0.09, 0.35, 0.3);
    return sound;
}

Stereo WoodSnap(int variant) {
    Noise noise(uint32_t(490 + variant));
    Stereo sound(ToFrames(0.45));
    for (int crack = 0; crack < 3; ++crack)
        Add(sound, Struck(wood, noise), crack * noise.Between(0.012, 0.03), 1.2 - 0.3 * crack,
            noise.Between(-0.3, 0.3));
    Add(sound, Burst(0.05, 9000, 1500, uint32_t(494 + variant)), 0, 0.7);
    Add(sound, Crumple(0.35, 45, 700, 5000, noise), 0.01, 0.8);
    return sound;
}

Stereo Gunshot() {
    Stereo sound(ToFrames(0.9));
    Add(sound, Burst(0.09, 14000, 1200, 500), 0, 1.3);
    Add(sound, Thump(95, 0.12), 0, 0.8);
    Add(sound, Reverb(sound, 1.1, 3500, 0.04), 0, 0.3);
    FadeEnds(sound, 0.0002, 0.3);
    return sound;
}

Stereo MineBlast() {
    Noise noise(510);
    Stereo sound(ToFrames(1.5));
    Add(sound, Thump(45, 0.5), 0, 1.2);
    Add(sound, Burst(1.1, 6500, 220, 511), 0, 1.1);
    Add(sound, Crumple(1.1, 110, 500, 2600, noise), 0.08, 0.7);
    FadeEnds(sound, 0.0005, 0.4);
    return sound;
}
