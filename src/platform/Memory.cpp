#include "platform/Memory.h"

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>

namespace {

constexpr int startHeap = 64 << 20;
char* startHeapEnd = nullptr;

}  // namespace

int64_t MemoryInUse() {
    int64_t pages = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

void StartWithLargeHeap() {
    if (startHeapEnd) return;
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_THRESHOLD, startHeap / 2);
    mallopt(M_TRIM_THRESHOLD, startHeap * 2);
    mallopt(M_TOP_PAD, startHeap);
    void* volatile first = std::malloc(1 << 20);  // now it grows
    std::free(first);
    startHeapEnd = static_cast<char*>(sbrk(0));
    madvise(startHeapEnd - startHeap, startHeap, MADV_HUGEPAGE);
}

void KeepHeapSmall() {
    if (startHeapEnd) madvise(startHeapEnd - startHeap, startHeap, MADV_NOHUGEPAGE);
    mallopt(M_MMAP_THRESHOLD, 1 << 20);
    mallopt(M_TRIM_THRESHOLD, 2 << 20);  // more than a frame takes and frees again
    mallopt(M_TOP_PAD, 128 << 10);
    ReturnFreeMemory();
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
