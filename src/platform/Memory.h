// How much of the machine's memory the program takes.
#pragma once
#include <cstdint>
#include <span>

// In bytes; 0 where the system doesn't tell.
int64_t MemoryInUse();

// Call before the first thread starts. All threads share one heap, which is large from the beginning: memory
// that comes in large pages comes several times as fast, and the start needs much of it.
void StartWithLargeHeap();

// Call when the start is over: gives back what the heap doesn't need, and keeps whole pictures out of it. A
// heap in which one has been unpacked would stay as large for good.
void KeepHeapSmall();

// Hands back to the system what has been freed. It takes a millisecond or so.
void ReturnFreeMemory();

// For the bytes of an EmbeddedFile that has been read, and for nothing else: they leave the program's memory
// until they are read again.
void PutAwayEmbedded(std::span<const unsigned char> bytes);
