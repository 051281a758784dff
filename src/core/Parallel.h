// Work on all cores at once.
#pragma once
#include <algorithm>
#include <atomic>
#include <thread>
#include <vector>

// Calls work(0) to work(count - 1), in any order, and returns when all are done.
template <class Work>
void ForEachInParallel(int count, const Work& work) {
    std::atomic<int> next = 0;
    const auto worker = [&] {
        for (int i = next++; i < count; i = next++) work(i);
    };
    std::vector<std::jthread> helpers;
    const int cores = int(std::thread::hardware_concurrency());
    for (int i = 1; i < std::min(count, cores); ++i) helpers.emplace_back(worker);
    worker();
}
