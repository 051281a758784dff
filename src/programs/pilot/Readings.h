// What a script can read of the running game.
#pragma once
#include <string>

// The value as text. Throws a std::runtime_error for an unknown name.
std::string Read(const std::string& name);
