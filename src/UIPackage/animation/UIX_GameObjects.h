// The drivers that animate the nodes of one page.
#pragma once
#include <deque>

#include "UIPackage/animation/UIX_GameObj.h"

class UIX_GameObjects {
public:
    void Start() { goList.clear(); }

    // Gives a node a driver that stands where the node does; call one of its Init functions next. A node that
    // isn't there gets a driver that does nothing.
    UIX_GameObj& AddInstance(UIX_Instance* node);

    // Moves every animation on by one update and the nodes with them.
    void Update();

    std::deque<UIX_GameObj> goList;  // grows when no driver is free; none ever moves

private:
    UIX_GameObj dummy;
};
