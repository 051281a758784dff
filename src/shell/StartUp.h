// The start-up as tables: what is set up, in which order. The order matters; add a row in its place.
#pragma once
#include <span>

struct StartUpStep {
    const char* name;
    void (*run)();
};

// Runs the steps in their order. The developer configuration's log names each.
void RunSteps(std::span<const StartUpStep> steps);
