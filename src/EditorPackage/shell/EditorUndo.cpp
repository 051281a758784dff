/*
 * Keeps the undo history as a stack of records, each holding copies of levels or of the library
 * along with the level, mode and view it was made in. Taking a snapshot adds a record before the
 * edit; undoing drops the newest records that have changed nothing, then puts the next one back.
 * Records refer to levels by index, and the modes add their own part in ToUndo and take it back in
 * FromUndo.
 */
#include "EditorPackage/shell/EditorUndo.h"

#include <algorithm>
#include <ranges>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"

namespace {

UndoRecord& AddRecord() {
    UndoRecord& record = EditorUndo::undoList.emplace_back();
    record.currentLevel = EditorLevel::currentLevel;
    record.editMode = PhysEditor::GetEditingMode();
    record.view = EditorView::GetShownPart();
    record.numLevels = Levels::list.size();
    record.numTemplates = Levels::templates.size();
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->ToUndo(record);
    return record;
}

}  // namespace

LevelSnapshot::LevelSnapshot(int index) : level(index) {
    const Level& source = *Levels::GetLevel(index);
    id = source.id;
    // With shared pointers, a later edit in place would reach the snapshot too.
    lines = CloneAll(source.lines);
    objects = CloneAll(source.instances);
    joints = CloneAll(source.joints);
    if (source.roadLayout) road = source.roadLayout->Clone();
}

LevelSnapshot::LevelSnapshot(LevelSnapshot&&) = default;
LevelSnapshot::~LevelSnapshot() = default;

void LevelSnapshot::Swap() {
    Level& target = *Levels::GetLevel(level);
    target.id.swap(id);
    target.lines.swap(lines);
    target.instances.swap(objects);
    target.joints.swap(joints);
    target.roadLayout.swap(road);
}

bool LevelSnapshot::HasChanged() {
    // The writer takes an index, not a snapshot, so the old content is swapped in for the second
    // text and out again after it. The two swaps must stay paired, or the check itself would undo
    // the edit.
    const std::string now = LevelWriter::ExportLevelAsXmlInner(level);
    Swap();
    const std::string before = LevelWriter::ExportLevelAsXmlInner(level);
    Swap();
    return now != before;
}

LibrarySnapshot::LibrarySnapshot() : list(PhysObjs::objectDefs.list) {
    for (const auto& definition : list) contents.push_back(std::make_shared<PhysObj>(*definition));
}

void LibrarySnapshot::Restore() const {
    PhysObjs::objectDefs.list = list;
    // The copies are written into the original objects, so pointers to those stay valid. The
    // assignment overwrites the markers too, hence they are put aside first.
    for (size_t i = 0; i < list.size(); ++i) {
        const EdObjMarkers markers = list[i]->markers;
        *list[i] = *contents[i];
        list[i]->markers = markers;
    }
}

bool LibrarySnapshot::HasChanged() const {
    const auto getText = [](const auto& definition) { return definition->ToXML(); };
    // Comparing the pointers finds definitions added, removed or moved; comparing the XML finds
    // those changed in place.
    return list != PhysObjs::objectDefs.list || !std::ranges::equal(contents, list, {}, getText, getText);
}

// The layout editor drops its own steps when they have changed nothing.
bool UndoRecord::HasChanged() {
    return ui.has_value() || (library && library->HasChanged()) || numLevels != Levels::list.size() ||
           numTemplates != Levels::templates.size() ||
           std::ranges::any_of(levels, &LevelSnapshot::HasChanged);
}

void EditorUndo::UndoTakeSnapshot() {
    AddRecord().levels.emplace_back(EditorLevel::currentLevel);
}

void EditorUndo::UndoTakeSnapshotOfAllLevels() {
    AddRecord();
    ExtendSnapshotToAllLevels();
}

void EditorUndo::ExtendSnapshotToAllLevels() {
    for (int level = 0; level < int(Levels::list.size()); ++level) undoList.back().levels.emplace_back(level);
}

void EditorUndo::UndoTakeSnapshotOfLibrary() {
    AddRecord().library = std::make_unique<LibrarySnapshot>();
}

void EditorUndo::UndoLastChange() {
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->BeforeExport();
    const auto last = std::ranges::find_if(undoList | std::views::reverse, &UndoRecord::HasChanged);
    // base() of a reverse iterator points one past the record found. If the second of four is the
    // newest with a change, the third and fourth go and DoUndo takes the second. If none has
    // changed anything, the list is emptied and DoUndo returns at once.
    undoList.erase(last.base(), undoList.end());
    DoUndo();
}

void EditorUndo::DoUndo() {
    if (undoList.empty()) return;
    UndoRecord record = std::move(undoList.back());
    undoList.pop_back();
    const bool wasElsewhere =
        record.currentLevel != EditorLevel::currentLevel || record.editMode != PhysEditor::editMode;
    if (wasElsewhere) PhysEditor::GoToLevel(record.currentLevel, record.editMode);

    for (LevelSnapshot& snapshot : record.levels) snapshot.Swap();
    if (record.library) record.library->Restore();
    for (const auto& restore : record.alsoRestore) restore();
    // The swaps above use indexes from before the edit; what has been appended since is then cut
    // off the end.
    Levels::list.resize(record.numLevels);
    Levels::templates.resize(record.numTemplates);
    LineSelection::ClearLineSelection();
    EditorLevel::hoverLineIndex = EditorLevel::hoverPointIndex = -1;
    EditParams::ClearParameterListBox();
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->FromUndo(record);
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->AfterUndo();
    if (wasElsewhere) EditorView::Show(record.view);
}
