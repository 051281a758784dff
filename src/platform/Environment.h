// The variables that the game is started with.
#pragma once
#include <cstdlib>
#include <string>

// One that is set to nothing counts as none.
inline std::string GetVariable(const char* name) {
    const char* value = std::getenv(name);
    return value ? value : "";
}
