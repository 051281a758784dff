#include "EditorPackage/shell/EditorUndo.h"

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "level/Levels.h"

namespace {

void TakeSnapshotOf(int first, int end) {
    UndoRecord record;
    record.currentLevel = EditorLevel::currentLevel;
    record.numLevels = Levels::list.size();
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->ToUndo(record);
    for (int level = first; level < end; ++level) record.levels.emplace_back(level);
    EditorUndo::undoList.push_back(std::move(record));
}

}  // namespace

LevelSnapshot::LevelSnapshot(int index) : level(index) {
    const Level& source = *Levels::GetLevel(index);
    id = source.id;
    lines = CloneAll(source.lines);
    objects = CloneAll(source.instances);
    joints = CloneAll(source.joints);
    if (source.roadLayout) road = source.roadLayout->Clone();
}

LevelSnapshot::LevelSnapshot(LevelSnapshot&&) = default;
LevelSnapshot::~LevelSnapshot() = default;

void LevelSnapshot::Restore() {
    Level& target = *Levels::GetLevel(level);
    target.id = std::move(id);
    target.lines = std::move(lines);
    target.instances = std::move(objects);
    target.joints = std::move(joints);
    target.roadLayout = std::move(road);
}

void EditorUndo::UndoTakeSnapshot() {
    TakeSnapshotOf(EditorLevel::currentLevel, EditorLevel::currentLevel + 1);
}

void EditorUndo::UndoTakeSnapshotOfAllLevels() {
    TakeSnapshotOf(0, int(Levels::list.size()));
}

void EditorUndo::DoUndo() {
    if (undoList.empty()) return;
    UndoRecord record = std::move(undoList.back());
    undoList.pop_back();
    if (record.currentLevel != EditorLevel::currentLevel) PhysEditor::GoToLevel(record.currentLevel);

    for (LevelSnapshot& snapshot : record.levels) snapshot.Restore();
    Levels::list.resize(record.numLevels);
    LineSelection::ClearLineSelection();
    EditorLevel::hoverLineIndex = EditorLevel::hoverPointIndex = -1;
    EditParams::ClearParameterListBox();
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->FromUndo(record);
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->AfterUndo();
}
