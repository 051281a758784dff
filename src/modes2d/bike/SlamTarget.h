// The mark on what the player could slam down on just now. Its owner's update and drawing call these.
#pragma once

class GameObj;

struct SlamTarget {
    void UpdateSlamTarget(const GameObj& owner);
    void RenderSlamTarget(const GameObj& owner) const;

    bool isSlamTarget = false;
};
