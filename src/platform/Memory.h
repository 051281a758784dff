// How much of the machine's memory the program takes.
#pragma once
#include <cstdint>

// In bytes; 0 where the system doesn't tell.
int64_t MemoryInUse();
