// How much of the machine's memory the program takes.
#pragma once
#include <cstdint>
#include <span>

// In bytes; 0 where the system doesn't tell.
int64_t MemoryInUse();

// Lets all threads share one heap, and keeps whole pictures out of it: a heap in which one has been unpacked
// would stay as large for good.
void KeepHeapSmall();

// Hands back to the system what has been freed. It takes a millisecond or so.
void ReturnFreeMemory();

// For the bytes of an EmbeddedFile that has been read, and for nothing else: they leave the program's memory
// until they are read again.
void PutAwayEmbedded(std::span<const unsigned char> bytes);
