/*
 * Prints each step's name before running it, so the last name shows where a start-up stopped.
 */
#include "shell/StartUp.h"

#include "core/Utils.h"

void RunSteps(std::span<const StartUpStep> steps) {
    for (const StartUpStep& step : steps) {
        Utils::print("start-up: ", step.name);
        step.run();
    }
}
