// What buttons, pages and signs sound like.
#include "Recipes.h"
#include "effects/Materials.h"
#include "effects/Tones.h"

// Like a gear lever: a small push, then the catch with the gearbox behind it.
Stereo ButtonClick() {
    Stereo sound(ToFrames(0.2));
    Noise noise(700);
    // The push and the catch have seeds of their own, so they differ in more than pitch, and they
    // lean slightly to opposite sides.
    Add(sound, MetalClick(1900, 701), 0, 0.45, -0.1);
    Add(sound, MetalClick(1150, 702), 0.024, 0.8, 0.1);
    Add(sound, Struck({340, 1500, 8, 0.1}, noise), 0.025, 0.7);
    Add(sound, Thump(170, 0.06), 0.024, 0.16);
    // The room is made from what the sound holds at this moment, so it comes after the last Add; a
    // part added later would stay dry and miss the fade.
    AddRoom(sound, 0.25, 0.15);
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
    Stereo sound(ToFrames(1.6));
    // Eight teeth, 34 ms apart: the last starts at 0.238 s, at 1520 Hz and with gain 0.78, which
    // leaves a gap before the firm turn at 0.33 s.
    for (int tooth = 0; tooth < 8; ++tooth)
        Add(sound, MetalClick(1100 + 60 * tooth, uint32_t(720 + tooth)), tooth * 0.034, 0.5 + 0.04 * tooth,
            0.2);
    Noise noise(730);
    Add(sound, Struck({260, 3000, 14, 0.25, 0.05}, noise), 0.33, 1.6);
    Add(sound, Thump(75, 0.2), 0.33, 0.6);
    Add(sound, Fanfare("8 12 15", 0.15, 0.9), 0.35, 0.45);
    AddRoom(sound, 1, 0.14);
    return sound;
}

Stereo AchievementReached() {
    Stereo sound(ToFrames(2));
    Add(sound, Chimes("8 10 12 15 19 -", 0.5, 1.2), 0, 0.8);
    Add(sound, Fanfare("8", 0.1, 1), 0.3, 0.35);
    Add(sound, Fanfare("12", 0.1, 1), 0.3, 0.3);
    AddRoom(sound, 1.4, 0.15);
    return sound;
}

Stereo CountdownBeep() {
    Stereo sound(ToFrames(0.4));
    Add(sound, Fanfare("e5", 0.05, 0.25), 0, 0.7);
    Add(sound, Thump(110, 0.08), 0, 0.2);
    AddRoom(sound, 0.5, 0.12);
    return sound;
}

Stereo ClockTick() {
    return InMiddle(MetalClick(2100, 740));
}

Stereo RaceWon() {
    Stereo sound(ToFrames(2.8));
    Add(sound, Fanfare("5 8 10 . ", 0.64, 0.25), 0, 0.5);
    // The chord falls at three quarters of the 0.64 s bar above. Its buffers end at 0.48 + 0.1 +
    // 1.7 = 2.28 s, which leaves the room half a second to die away.
    for (const char* note : {"8", "10", "12"}) Add(sound, Fanfare(note, 0.1, 1.7), 0.48, 0.45);
    Add(sound, Chimes("15 19 22", 0.24, 1.4), 0.5, 0.3);
    Add(sound, Thump(55, 0.4), 0.48, 0.6);
    AddRoom(sound, 1.8, 0.15);
    return sound;
}

Stereo TextAppears() {
    return Chimes("10 14", 0.1, 0.3);
}
