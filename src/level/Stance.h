// How an object stands in a level, or is to stand once it is placed. Steps by key, wheel and drag go through
// here, so that one sees a mirrored thing turn like the others, and none leaves what a level file can hold.
#pragma once

struct Stance {
    // In degrees, clockwise as seen.
    void TurnBy(double degrees);
    void TurnTo(double degrees);
    double GetTurnAsSeen() const;

    void GrowBy(double step);  // adds to the scale

    double rot = 0;  // degrees as the level file has them: those before it is mirrored
    double scale = 1;
    bool isXFlipped = false;
};
