// Draws the pools from far to near.
#include <algorithm>
#include <array>
#include <cstdint>

#include "core/Numbers.h"
#include "objects/GameObjects.h"

namespace {

constexpr double nearestDepth = -20000;  // sorting knows 65536 depths from here on; others wrap around

// Both keep their room from frame to frame.
std::vector<GameObj*> zorderVect, halfSorted;

// Copies the objects in the order of one byte of their keys. Those with the same byte keep their order.
void SortByByte(const std::vector<GameObj*>& from, std::vector<GameObj*>& to, int shift) {
    const auto byteOf = [shift](const GameObj* go) { return uint8_t(go->zposInt >> shift); };
    std::array<size_t, 257> starts{};
    for (const GameObj* go : from) ++starts[byteOf(go) + 1u];
    for (size_t i = 1; i < starts.size(); ++i) starts[i] += starts[i - 1];
    to.resize(from.size());
    for (GameObj* go : from) to[starts[byteOf(go)]++] = go;
}

// Nearest first.
void RadixSort(std::vector<GameObj*>& list) {
    SortByByte(list, halfSorted, 0);
    SortByByte(halfSorted, list, 8);
}

}  // namespace

void GameObjects::Render(const std::function<void()>& drawBetween, double depth) {
    zorderVect.clear();
    for (const auto* pool : {&objs, &staticObjs}) {
        for (const auto& go : *pool) {
            if (!go->active || go->TestClip()) continue;
            go->zposInt = ToInt(go->zpos - nearestDepth);
            zorderVect.push_back(go.get());
        }
    }
    RadixSort(zorderVect);
    const auto nearer = std::ranges::find_if(zorderVect.rbegin(), zorderVect.rend(),
                                             [depth](const GameObj* go) { return go->zpos < depth; });
    for (auto go = zorderVect.rbegin(); go != nearer; ++go) (*go)->Render();
    drawBetween();
    for (auto go = nearer; go != zorderVect.rend(); ++go) (*go)->Render();
}
