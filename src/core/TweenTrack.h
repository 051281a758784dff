// The steps that drive one number, such as an object's `alpha`, one after the other.
#pragma once
#include <limits>
#include <string>
#include <vector>

#include "core/TweenStep.h"

class TweenTrack {
public:
    // The number must outlive the track.
    explicit TweenTrack(double& drivenField) : field(&drivenField) {}

    // Steps last their seconds in updates, 60 a second. They may be added at any time.
    void AddStep(double from, double to, double seconds, const std::string& easeName, double easeValue);
    void AddStep_Pause(double seconds);
    void AddStep_Set(double value, double seconds);

    // What a pause before the first value writes.
    void Set(double newValue) { value = newValue; }

    // Moves on by one update. True when all steps are done; from then on the number is left alone.
    bool Update();

    std::vector<TweenStep> list;
    size_t step = 0;  // the one that runs

private:
    double* field;
    double value = std::numeric_limits<double>::quiet_NaN();
};
