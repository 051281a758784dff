/*
 * Adds actions to a recorded ride, copies it and looks up its items.
 */
#include "PlayerRecordPackage/PlayerRecording.h"

#include <algorithm>

#include "core/Numbers.h"

void PlayerRecording::AddActionAndUseCurrentPosition(int action, int x, int y, int data) {
    // The action gets the index of the item that is made next: after 3 items, that is 3.
    actions.push_back({int(list.size()), action, x, y, data});
}

PlayerRecording PlayerRecording::Clone() const {
    PlayerRecording copy = *this;
    for (PlayerRecordAction& action : copy.actions) action = action.Clone();
    return copy;
}

const PlayerRecordingItem* PlayerRecording::GetItem(double position) const {
    // With no items the upper end below would be -1. With 10, position 12 gives item 9.
    if (list.empty()) return nullptr;
    return &list[size_t(std::clamp(ToInt(position), 0, int(list.size()) - 1))];
}
