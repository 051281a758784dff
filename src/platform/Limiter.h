// Keeps a stereo signal below 1, however much is added up in it. It is turned down just before a peak that
// would pass the ceiling and comes back within a fraction of a second, so that no wave is cut off or bent. A
// signal below the ceiling stays as it is.
#pragma once
#include <span>

class Limiter {
public:
    // The next frames, left and right in turn.
    void Apply(std::span<float> stereo);

private:
    float gain = 1;
};
