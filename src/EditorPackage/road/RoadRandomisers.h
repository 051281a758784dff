// The menu that fills a column by lot between the area markers. Each entry asks for its settings, which last
// for the run; No takes all previews back.
#pragma once
#include <functional>

#include "EditorPackage/road/columns/Ed_RoadColumn.h"

class ButtonMenu;

// A stretch of the road, both ends included.
struct AreaMarkers {
    bool IsBlockWithinMarkers(const RoadBlockBase& block) const {
        return block.z1 >= marker0Pos && block.z0 <= marker1Pos;
    }

    int marker0Pos = -1, marker1Pos = -1;
};

class RoadRandomisers {
public:
    // Both are looked at whenever a button is, and must outlive the menu. `applied` is told of each change.
    static void AddButtons(ButtonMenu& menu, Ed_RoadColumn* const& selectedColumn, const AreaMarkers& area,
                           const std::function<void()>& applied);
};
