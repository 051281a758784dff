// How much of the machine's memory the program takes.
#pragma once
#include <cstdint>

// In bytes; 0 where the system doesn't tell.
int64_t MemoryInUse();

// From now on large blocks, such as unpacked pictures, go back to the system as soon as they are freed.
void ReturnLargeBlocksAtOnce();

// Hands back to the system what has been freed. It takes a millisecond or so.
void ReturnFreeMemory();
