// Where one car has been on one level of the road, sample by sample.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <vector>

struct GhostRecordingItem {
    double xpos, ypos, zpos;
    int frame;
    bool xflip;
};

class GhostRecording {
public:
    GhostRecording(int level, int car) : levelIndex(level), carIndex(car) {}

    void AddPos(double x, double y, double z, int frame, bool xflip) {
        items.push_back({x, y, z, frame, xflip});
    }

    // None beyond either end.
    const GhostRecordingItem* GetItem(int index) const {
        return index >= 0 && index < std::ssize(items) ? &items[size_t(index)] : nullptr;
    }

    int levelIndex, carIndex;
    std::vector<GhostRecordingItem> items;
};
