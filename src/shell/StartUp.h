// The start-up as tables: what is set up, in which order. The order matters; add a row in its place.
#pragma once
#include <span>

#include "core/Signal.h"

struct StartUpStep {
    const char* name;
    void (*run)();
};

// Runs the steps in their order. The developer configuration's log names each.
void RunSteps(std::span<const StartUpStep> steps);

// All is set up, and the first page follows.
inline Signal<> startUpEnded;
