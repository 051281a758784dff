// Menus, pickups and signs. Their notes come from the scale of E minor, as the music's do.
#include "Recipes.h"
#include "effects/Materials.h"

#include <initializer_list>

namespace {

// MIDI note numbers, twelve to the octave: E4 is 64, E5 is 76. AddFanfare counts on this when it
// subtracts 12 to reach the octave below, so a new name must keep to the same numbering.
enum Pitch {
    E4 = 64,
    G4 = 67,
    A4 = 69,
    B4 = 71,
    D5 = 74,
    E5 = 76,
    G5 = 79,
    A5 = 81,
    B5 = 83,
    D6 = 86,
    E6 = 88,
    G6 = 91,
    B6 = 95,
    E7 = 100
};

// One note of a tune: `at` is its start and `seconds` its own length, both in seconds, and `force`
// is its gain. Notes may overlap or start together, since they are simply added up.
struct Ring {
    Pitch pitch;
    double at, seconds, force;
};

// Here `seconds` is the length of the whole sound, not of a note, so it should reach past the
// latest `at + seconds` in the list. The notes swing between left and right in the order of the
// list, whatever their pitch or start.
Stereo Chimes(double seconds, std::initializer_list<Ring> rings) {
    Stereo sound(ToFrames(seconds));
    double pan = -0.3;
    for (const Ring& ring : rings) {
        Add(sound, Chime(NoteHz(ring.pitch), ring.seconds), ring.at, ring.force, pan);
        pan = -pan;
    }
    return sound;
}

// A few detuned saws struck together: the band's lead sound in short.
Samples Brass(double hz, double seconds) {
    // The outer saws stand 0.6 percent above and below the middle one. At E5, about 659 Hz, that
    // is some 4 Hz each way, heard as a slow beating that thickens the note.
    Wave a, b(0.3), c(0.6);
    Filter filter;
    return Make(seconds, [&](double t) {
        // The filter is tuned anew for each sample, before it is used: it opens upwards from 600
        // Hz with the blow and closes again, so the note is brightest near its start.
        filter.Tune(600 + 4200 * Strike(t, 0.03, seconds), 0.9);
        return filter.Low(a.Saw(hz) + b.Saw(hz * 1.006) + c.Saw(hz * 0.994)) *
               Strike(t, 0.006, seconds * 1.2) * 0.5;
    });
}

void AddFanfare(Stereo& sound, std::initializer_list<Ring> rings, double gain) {
    for (const Ring& ring : rings) {
        Add(sound, Brass(NoteHz(ring.pitch), ring.seconds), ring.at, gain * ring.force, -0.25);
        Add(sound, Brass(NoteHz(ring.pitch - 12) * 1.002, ring.seconds), ring.at, gain * ring.force, 0.25);
    }
}

// The body rings between `hz` and five times that. The noise is made afresh from the seed, so the
// same two arguments give the same click.
Samples MetalClick(double hz, uint32_t seed) {
    Noise noise(seed);
    return Struck({hz, hz * 5, 8, 0.045}, noise);
}

void AddRoom(Stereo& sound, double seconds, double share) {
    // The reverb is worked out in full from the dry sound before Add mixes it in, so it does not
    // feed on itself. Call this last: parts added afterwards get neither room nor fade.
    Add(sound, Reverb(sound, seconds, 6000), 0, share);
    FadeEnds(sound, 0.0005, 0.1);
}

}  // namespace

// Like a gear lever: a small push, then the catch.
Stereo ButtonClick() {
    Stereo sound(ToFrames(0.12));
    Add(sound, MetalClick(1900, 701), 0, 0.6, -0.1);
    Add(sound, MetalClick(1150, 702), 0.022, 1, 0.1);
    Add(sound, Thump(210, 0.035), 0.022, 0.16);
    return sound;
}

Stereo ScreenSwish() {
    Stereo sound = Whoosh(0.5, 350, 5000, 710);
    Add(sound, Thump(70, 0.18), 0.3, 0.4);
    FadeEnds(sound, 0.005, 0.05);
    return sound;
}

// A ratchet, the last firm turn, and a chord that says "stronger".
Stereo UpgradeInstalled() {
    Stereo sound(ToFrames(1.5));
    for (int tooth = 0; tooth < 8; ++tooth)
        Add(sound, MetalClick(1100 + 60 * tooth, uint32_t(720 + tooth)), tooth * 0.034, 0.5 + 0.04 * tooth,
            0.2);
    Add(sound, MetalClick(420, 730), 0.33, 1.3);
    Add(sound, Thump(75, 0.2), 0.33, 0.8);
    AddFanfare(sound, {{E5, 0.34, 0.8, 1}, {B5, 0.34, 0.8, 0.8}, {E6, 0.42, 0.8, 0.6}}, 0.45);
    AddRoom(sound, 1, 0.12);
    return sound;
}

Stereo Achievement() {
    // The highest two bells start together at 0.3 s, and the horns below join at that moment. The
    // longest bell ends at 1.6 s, which leaves 0.2 s for the room.
    Stereo sound = Chimes(1.8, {{E5, 0, 0.7, 0.7},
                                {G5, 0.09, 0.7, 0.7},
                                {B5, 0.18, 0.8, 0.8},
                                {E6, 0.3, 1.3, 1},
                                {B6, 0.3, 1.1, 0.4}});
    AddFanfare(sound, {{E5, 0.3, 0.9, 0.8}, {B5, 0.3, 0.9, 0.7}}, 0.3);
    AddRoom(sound, 1.4, 0.15);
    return sound;
}

Stereo CountdownBeep() {
    Stereo sound(ToFrames(0.35));
    Wave tone;
    Filter soft(3800, 0.8);
    Add(sound,
        Make(0.2,
             [&](double t) { return soft.Low(tone.Pulse(NoteHz(E5), 0.5)) * Plateau(t, 0.003, 0.05, 0.2); }),
        0, 0.7);
    AddRoom(sound, 0.5, 0.12);
    return sound;
}

Stereo ClockTick() {
    Stereo sound(ToFrames(0.08));
    Add(sound, MetalClick(2100, 740), 0, 1);
    return sound;
}

Stereo RaceWon() {
    Stereo sound(ToFrames(2.8));
    AddFanfare(sound,
               {{B4, 0, 0.2, 0.9},
                {E5, 0.16, 0.2, 0.9},
                {G5, 0.32, 0.2, 1},
                {B5, 0.48, 1.6, 1},
                {E5, 0.48, 1.6, 0.8},
                {G5, 0.48, 1.6, 0.8}},
               0.5);
    // These bells have a clock of their own that starts at 0.5 s, just after the chord, so they
    // sound at 0.5, 0.58 and 0.66 s. Their forces are halved again here: 0.5 becomes 0.25.
    Add(sound, Chimes(1.6, {{E6, 0, 1.4, 0.5}, {B6, 0.08, 1.4, 0.4}, {E7, 0.16, 1.4, 0.3}}), 0.5, 0.5);
    Add(sound, Thump(55, 0.4), 0.48, 0.8);
    AddRoom(sound, 1.8, 0.15);
    return sound;
}

Stereo CashPickup() {
    return Chimes(0.5, {{B5, 0, 0.16, 0.8}, {E6, 0.06, 0.42, 1}, {B6, 0.06, 0.25, 0.35}});
}

Stereo NitroPickup() {
    Stereo sound = Chimes(0.8, {{E5, 0, 0.3, 0.6}, {B5, 0.05, 0.3, 0.7}, {E6, 0.1, 0.5, 0.8}});
    Add(sound, Whoosh(0.5, 700, 7000, 750), 0, 0.7);
    Add(sound, Thump(80, 0.16), 0, 0.5);
    FadeEnds(sound, 0.0005, 0.1);
    return sound;
}

Stereo HealthPickup() {
    Stereo sound =
        Chimes(0.9, {{G4, 0, 0.6, 0.7}, {B4, 0.05, 0.6, 0.7}, {D5, 0.1, 0.7, 0.8}, {G5, 0.15, 0.7, 0.7}});
    AddRoom(sound, 0.9, 0.1);
    return sound;
}

Stereo ColourPickup() {
    Stereo sound = Chimes(0.9, {{E6, 0, 0.3, 0.6},
                                {D6, 0.05, 0.3, 0.6},
                                {B5, 0.1, 0.3, 0.6},
                                {G6, 0.15, 0.3, 0.6},
                                {B6, 0.2, 0.6, 0.7}});
    AddRoom(sound, 1.1, 0.12);
    return sound;
}

Stereo TimePickup() {
    // The bells are made first because they set the length, but they wait until 0.12 s, after both
    // ticks have begun.
    Stereo sound = Chimes(0.8, {{A5, 0.12, 0.5, 0.8}, {E6, 0.19, 0.55, 0.9}});
    Add(sound, MetalClick(2100, 760), 0, 1);
    Add(sound, MetalClick(1700, 761), 0.08, 1);
    return sound;
}

Stereo ChestPickup() {
    Stereo sound = Chimes(1.3, {{E5, 0.1, 0.5, 0.7},
                                {A5, 0.16, 0.5, 0.7},
                                {B5, 0.22, 0.5, 0.8},
                                {E6, 0.28, 0.9, 1},
                                {A5, 0.28, 0.9, 0.5}});
    Noise noise(770);
    Add(sound, Struck({180, 1500, 9, 0.14}, noise), 0, 1);
    AddRoom(sound, 1, 0.12);
    return sound;
}

Stereo JumpUp() {
    Stereo sound = Whoosh(0.32, 400, 2600, 780);
    Add(sound, Thump(95, 0.14), 0, 0.6);
    return sound;
}

Stereo MineJump() {
    Stereo sound = Whoosh(0.6, 300, 4500, 790);
    Add(sound, Thump(55, 0.3), 0, 1);
    Add(sound, Burst(0.25, 5000, 400, 791), 0, 0.6);
    return sound;
}

Stereo SwitchClack() {
    Stereo sound(ToFrames(0.2));
    Add(sound, MetalClick(700, 800), 0, 0.9, -0.1);
    Add(sound, MetalClick(480, 801), 0.05, 1.2, 0.1);
    Add(sound, Thump(120, 0.08), 0.05, 0.6);
    return sound;
}

Stereo Portal() {
    Stereo sound = Whoosh(0.9, 2800, 400, 810);
    Sine low, high;
    Add(sound,
        Make(0.8,
             [&](double t) {
                 // One sine bends the pitch of the other by up to 50 Hz, 19 times a second.
                 // Beneath that wobble the hum climbs from 160 Hz to 352 Hz at 0.8 s, while the
                 // air around it falls from 2800 to 400 Hz.
                 return low.Next(160 + 240 * t + 50 * high.Next(19)) * Plateau(t, 0.05, 0.5, 0.8);
             }),
        0, 0.5);
    FadeEnds(sound, 0.003, 0.1);
    return sound;
}

Stereo TextAppears() {
    return Chimes(0.4, {{G5, 0, 0.15, 0.6}, {D6, 0.05, 0.3, 0.7}});
}

Stereo Parked() {
    // The last bell ends at 0.2 + 0.8 = 1 s, exactly where the sound does, so a longer ring needs
    // a longer sound too.
    Stereo sound = Chimes(1, {{G5, 0, 0.4, 0.8}, {B5, 0.1, 0.4, 0.8}, {D6, 0.2, 0.8, 1}});
    AddRoom(sound, 0.9, 0.1);
    return sound;
}
