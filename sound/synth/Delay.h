#pragma once
#include "synth/Samples.h"

// Remembers the last samples, for echoes, pipes and rooms.
class Delay {
public:
    explicit Delay(double longestSeconds) : line(ToFrames(longestSeconds) + 4) {}

    void Write(double x) {
        newest = newest + 1 == line.size() ? 0 : newest + 1;
        line[newest] = float(x);
    }

    // 0 frames back is the sample written last; parts of a frame are read between two samples.
    double Read(double framesBack) const {
        const auto whole = size_t(framesBack);
        return Mix(At(whole), At(whole + 1), framesBack - double(whole));
    }

private:
    double At(size_t framesBack) const {
        return line[framesBack <= newest ? newest - framesBack : newest + line.size() - framesBack];
    }

    Samples line;
    size_t newest = 0;
};
