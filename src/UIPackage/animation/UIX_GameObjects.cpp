/*
 * Lends nodes drivers from a pool, reusing an inactive one before the pool grows. Each update
 * moves the active drivers first and then copies to the nodes of those still active.
 */
#include "UIPackage/animation/UIX_GameObjects.h"

#include <algorithm>

#include "core/Utils.h"

UIX_GameObj& UIX_GameObjects::AddInstance(UIX_Instance* node) {
    if (!node) {
        Utils::traceerror("ERROR - UIX_GameObjects. AddInstance inst==null. Returning dummy GameObject");
        dummy.InitHudObject();
        return dummy;
    }
    const auto free = std::ranges::find(goList, false, &UIX_GameObj::active);
    // Worked out before emplace_back, which invalidates the iterator.
    const int place = int(free - goList.begin());
    UIX_GameObj& driver = free == goList.end() ? goList.emplace_back() : *free;
    driver.listIndex = place;
    driver.Attach(*node);
    return driver;
}

void UIX_GameObjects::Update() {
    for (UIX_GameObj& driver : goList)
        if (driver.active) driver.Update();
    for (UIX_GameObj& driver : goList)
        if (driver.active) driver.CopyToInstance();
}
