// One history for all that the modes change. A mode takes a snapshot just before each change.
#pragma once
#include <any>
#include <vector>

#include "level/LevelBase.h"

// Of a list of pointers: one whose things are copies.
template <class List>
List CloneAll(List list) {
    for (auto& entity : list) entity = entity->Clone();
    return list;
}

struct UndoRecord {
    int level = 0;  // in Levels::list
    EdLineList lines;
    EdObjList objects;
    EdJointList joints;

    std::any road, ui;  // what these two editors have added
};

class EditorUndo {
public:
    static void UndoTakeSnapshot();

    // Restores the last snapshot and forgets it. One of another level makes that level current again.
    static void DoUndo();

    inline static std::vector<UndoRecord> undoList;  // since the editor was opened
};
