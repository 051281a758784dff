// One step of a tween track: it eases a value from one number to another, or it waits.
#pragma once
#include <string>

struct TweenStep {
    enum class Type { value, pause };

    Type type = Type::pause;
    double val = 0;  // now
    double val0 = 0, val1 = 0;
    double timer = 0, totalTime = 0;  // in updates
    std::string easeName;
    double easeValue = 1;

    void Init(double from, double to, double seconds, std::string ease, double newEaseValue);
    void InitPause(double seconds);
    void InitSet(double value, double seconds);

    // Counts one update. True when the step has ended.
    bool Update();

    // Dormant: nothing in the game calls these.
    //
    // From now on it holds that value, for the time that it has left.
    void SetValue(double value);
};
