// How a car has fared in the current level, and a graph of it.
#pragma once
#include <vector>

class DisplayClip;

struct CarLogData {
    double speed, turboSpeed, lateralG;
    int position;  // in the race
};

struct CarLogGraph {
    double width = 350, height = 180, lineWidth = 3;
    double xStep = 1;  // samples a pixel
    double firstSample = 0;
    bool position = true, speed = true, turbo = true, lateralG = true;  // the curves
};

class CarLog {
public:
    static void InitForLevel();  // empties the log

    inline static std::vector<CarLogData> carLogData;

private:
    inline static int logSkipCount = 0;

public:
    // Dormant: nothing in the game calls these.
    static void InitOnce() { InitForLevel(); }

    // Keeps the first of every three.
    static void LogCarData(double speed, double turboSpeed, double lateralG, int position);

    // Takes the place of the clip's drawing. Fewer than five samples leave it empty.
    static void DrawCarLogClip(DisplayClip& clip, const CarLogGraph& graph = {});
};
