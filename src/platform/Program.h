// Other programs on the machine.
#pragma once
#include <string>
#include <vector>

// Runs the program that the first word names, with no shell between, and waits for its end. It writes where
// this one does. False when it couldn't be started.
bool RunProgram(std::vector<std::string> words);
