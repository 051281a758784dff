#include "platform/Memory.h"

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <fstream>

int64_t MemoryInUse() {
    int64_t pages = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

void KeepHeapSmall() {
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_THRESHOLD, 1 << 20);
    mallopt(M_TRIM_THRESHOLD, 2 << 20);  // more than a frame takes and frees again
}

void ReturnFreeMemory() {
    malloc_trim(0);
}

void PutAwayEmbedded(std::span<const unsigned char> bytes) {
    const auto pageSize = uintptr_t(sysconf(_SC_PAGESIZE)), start = reinterpret_cast<uintptr_t>(bytes.data());
    const uintptr_t first = (start + pageSize - 1) / pageSize, end = (start + bytes.size()) / pageSize;
    if (first < end)
        madvise(reinterpret_cast<void*>(first * pageSize), (end - first) * pageSize, MADV_DONTNEED);
}
