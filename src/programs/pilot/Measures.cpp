#include "programs/pilot/Measures.h"

#include <time.h>
#include <algorithm>
#include <cstdio>
#include <vector>

#include "platform/Memory.h"
#include "programs/pilot/Session.h"
#include "render/gpuBatch.h"
#include "shell/Main.h"

namespace {

// Of this thread, or with CLOCK_PROCESS_CPUTIME_ID of all together.
double CpuMilliseconds(clockid_t clock = CLOCK_THREAD_CPUTIME_ID) {
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

void PrintSpread(const char* what, std::vector<double> times) {
    if (times.empty()) return;
    std::ranges::sort(times);
    const size_t last = times.size() - 1;
    std::printf("%s: median %.3f ms, 99 %% below %.3f ms, longest %.3f ms\n", what, times[last / 2],
                times[last * 99 / 100], times[last]);
}

}  // namespace

void PrintTimes(int frames) {
    std::vector<double> tickTimes, frameTimes;
    double tickEnd = 0;
    int ticksInFrame = 0;
    // From the end of one tick to the end of the next in the same frame.
    const int listener = Main::ticked.Add([&] {
        const double now = CpuMilliseconds();
        if (ticksInFrame++ > 0) tickTimes.push_back(now - tickEnd);
        tickEnd = now;
    });
    Session::pictureWanted = true;
    const double wholeStart = CpuMilliseconds(CLOCK_PROCESS_CPUTIME_ID);
    for (int i = 0; i < frames; ++i) {
        ticksInFrame = 0;
        const double start = CpuMilliseconds();
        Session::AfterNextFrame([&] { frameTimes.push_back(CpuMilliseconds() - start); });
        Session::PassFrame();
    }
    const double whole = CpuMilliseconds(CLOCK_PROCESS_CPUTIME_ID) - wholeStart;
    Main::ticked.Remove(listener);
    PrintSpread("tick", std::move(tickTimes));
    PrintSpread("frame", std::move(frameTimes));
    if (frames > 0) std::printf("whole process: %.3f ms a frame\n", whole / frames);
    std::printf("last frame: %d draw calls, %d triangles\n", gpuBatch::drawCalls, gpuBatch::drawnTriangles);
}

void PrintMemory() {
    std::printf("memory: %.1f MB\n", double(MemoryInUse()) / 1e6);
}
