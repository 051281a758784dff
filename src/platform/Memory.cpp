#include "platform/Memory.h"

#include <malloc.h>
#include <unistd.h>

#include <fstream>

int64_t MemoryInUse() {
    int64_t pages = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

void KeepOneHeap() {
    mallopt(M_ARENA_MAX, 1);
}

void ReturnFreeMemory() {
    malloc_trim(0);
}
