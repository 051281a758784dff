// One history for all that the modes change. A mode takes a snapshot just before each change, so that one U
// takes back one edit and nothing else.
#pragma once
#include <any>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "EditorPackage/view/EditorView.h"
#include "level/LevelBase.h"

class PhysObj;
class RoadLayout;

// Of a list of pointers: one whose things are copies.
template <class List>
List CloneAll(List list) {
    for (auto& entity : list) entity = entity->Clone();
    return list;
}

// All that the editor changes in a level.
struct LevelSnapshot {
    explicit LevelSnapshot(int index);
    LevelSnapshot(LevelSnapshot&&);
    ~LevelSnapshot();

    // The level gets the copies, and these get what it held.
    void Swap();
    bool HasChanged();  // since then, by what a save writes

    int level;  // in Levels::list
    std::string id;
    EdLineList lines;
    EdObjList objects;
    EdJointList joints;
    std::unique_ptr<RoadLayout> road;
};

// The object definitions. They change in place, since much refers to them; markers stay as they are.
struct LibrarySnapshot {
    LibrarySnapshot();
    void Restore() const;
    bool HasChanged() const;

    std::vector<std::shared_ptr<PhysObj>> list;
    std::vector<std::shared_ptr<const PhysObj>> contents;  // of each
};

struct UndoRecord {
    // False when U would take back nothing.
    bool HasChanged();

    int currentLevel = 0, editMode = 0;  // where the change was made …
    ShownPart view;                      // … and what was shown
    size_t numLevels = 0, numTemplates = 0;
    std::vector<LevelSnapshot> levels;
    std::unique_ptr<LibrarySnapshot> library;

    std::any ui;                                     // what the layout editor has added
    std::vector<std::function<void()>> alsoRestore;  // what else the change has reached
};

class EditorUndo {
public:
    // Of the current level, or of all for a change that reaches them all.
    static void UndoTakeSnapshot();
    static void UndoTakeSnapshotOfAllLevels();
    static void UndoTakeSnapshotOfLibrary();

    // For a change that goes on to reach them all in the same step.
    static void ExtendSnapshotToAllLevels();

    // U. Passes over what has changed nothing in the end, such as a click with the key for a drag.
    static void UndoLastChange();

    // Restores the last snapshot and forgets it. One of another mode or level leads back there, so that the
    // change isn't taken back unseen.
    static void DoUndo();

    inline static std::vector<UndoRecord> undoList;  // since the editor was opened
};
