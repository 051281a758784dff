// Levels give their times in seconds; objects count ticks.
#pragma once
#include <string_view>

#include "core/Defs.h"
#include "core/Utils.h"

// A time among the parameters that were last taken apart, in whole ticks.
inline int GetParamTicks(std::string_view key, double defaultSeconds = 0) {
    return ToInt(Utils::GetParamNumber(key, defaultSeconds) * Defs::fps);
}
