// The arrows that warn of a sharp bend: one stands in the picture from shortly before the bend to shortly
// before its end.
#pragma once

class BendArrows {
public:
    // Looks through the bends of the level's road.
    static void InitForLevel();

    // Draws the arrow of the bend ahead, if there is one.
    static void Render(double playerZ);
};
