// The keys and the menu that every mode has.
#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/shell/EditorKeyboard.h"
#include "EditorPackage/shell/EditorMouse.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "UIPackage/UI.h"
#include "core/ExternalData.h"
#include "core/Numbers.h"
#include "level/Levels.h"
#include "shell/Game.h"

namespace {

// Pixels of the screen: UpdateScroll divides them by the zoom, so 32 at zoom 2 moves the view 16
// world units a tick, and the picture seems to run equally fast at any zoom.
constexpr double scrollSpeed = 32, slowScrollSpeed = 4;  // pixels a tick
constexpr double zoomStep = 0.1, fastZoomStep = 1;

// The positions are taken again after the switch, not before it, so they are worked out under the
// new setting and not the one just left.
void ToggleGrid() {
    PhysEditor::gridMode_active = !PhysEditor::gridMode_active;
    PhysEditor::GetMousePositions();
}

// A change of mode forgets the keys, so only the first of them acts.
void ChooseMode() {
    // Both flags are read before the loop, so the table means what it meant when the tick got
    // here, whatever SetEditMode does on the way. In a road game F3 goes to Markers, from there to
    // Road, and from Road back to Markers; elsewhere it stays with Markers.
    const bool inLayout = PhysEditor::editMode == PhysEditor::editMode_UI;
    const bool onToRoad = Game::isRoadGame && PhysEditor::editMode == PhysEditor::editMode_Markers;
    const std::pair<int, int> modeKeys[] = {
        {KeyReader::KEY_F1, PhysEditor::editMode_Multi},
        {KeyReader::KEY_F2, inLayout ? PhysEditor::editMode_UILibrary : PhysEditor::editMode_Library},
        {KeyReader::KEY_F3, onToRoad ? PhysEditor::editMode_Road : PhysEditor::editMode_Markers},
        {KeyReader::KEY_F4, PhysEditor::editMode_UI},
        {KeyReader::KEY_F5, PhysEditor::editMode_Adjust},
        {KeyReader::KEY_F6, PhysEditor::editMode_Lines},
        {KeyReader::KEY_F7, PhysEditor::editMode_Joints},
    };
    for (const auto& [key, mode] : modeKeys)
        if (KeyReader::Pressed(key)) PhysEditor::SetEditMode(mode);
}

// The page under the editor stands still and would never fade out, so the screen changes at once.
void CloseAndResume() {
    PhysEditor::ClearEditorMode();
    PhysEditor::CloseEditor();
    // In any game state other than these two, closing the editor is all that happens.
    if (Game::gameState == Game::gameState_Play) {
        Game::StartLevel();
    } else if (Game::gameState == Game::gameState_UI) {
        Game::InitLevelState(Game::levelState_LevelStart);
        // The names go in as copies, so the call can change the UI's own two strings without
        // altering its arguments.
        UI::StartTransitionImmediate(std::string(UI::currentScreenName), std::string(UI::returnScreenName));
    }
}

// True when one of them has ended the tick.
bool HandleGlobalKeys() {
    // Asked afresh at each use, since ChooseMode may change the mode between the test for G and
    // the one for Space.
    const auto outsideRoad = [] { return PhysEditor::editMode != PhysEditor::editMode_Road; };
    if (KeyReader::Pressed(KeyReader::KEY_N) && HeldKeys::Control() && HeldKeys::Shift())
        PhysEditor::AddNewLevel();
    if (KeyReader::Pressed(KeyReader::KEY_1)) EditorLayers::ToggleUIVisibility();
    if (KeyReader::Pressed(KeyReader::KEY_G) && outsideRoad()) ToggleGrid();
    if (KeyReader::Pressed(KeyReader::KEY_BACKSPACE) && !HeldKeys::Shift() && !HeldKeys::Control())
        PhysEditor::ResetView();
    ChooseMode();

    // The keys above let the tick go on. These three end it, and only the first one found acts:
    // with F8 and F9 in the same tick the level is saved and the editor stays open.
    if (KeyReader::Pressed(KeyReader::KEY_F8)) {
        PhysEditor::DoSave();
    } else if (KeyReader::Pressed(KeyReader::KEY_F9)) {
        // The export has to come first, because CloseAndResume clears the editor's mode and may
        // start the level anew.
        ExternalData::OutputString(PhysEditor::ExportLevelAsXml());
        CloseAndResume();
    } else if (KeyReader::Pressed(KeyReader::KEY_SPACE) && outsideRoad()) {
        CloseAndResume();
    } else {
        return false;
    }
    return true;
}

// Works for as long as a key is held: each tick adds one step of 0.1, or of 1 with Shift. A
// direction of 0 leaves the zoom alone.
void UpdateZoom() {
    if (const int direction = HeldKeys::GetDirection(KeyReader::KEY_EQUALS, KeyReader::KEY_MINUS))
        PhysEditor::ZoomBy(direction * (HeldKeys::Shift() ? fastZoomStep : zoomStep));
}

// With Shift the arrows are the mode's.
void UpdateScroll() {
    if (HeldKeys::Shift()) return;
    // With Control at zoom 0.5 this is 4 / 0.5 = 8 world units a tick.
    const double speed = (HeldKeys::Control() ? slowScrollSpeed : scrollSpeed) / PhysEditor::zoom;
    const int across = HeldKeys::GetDirection(KeyReader::KEY_LEFT, KeyReader::KEY_RIGHT);
    const int down = HeldKeys::GetDirection(KeyReader::KEY_UP, KeyReader::KEY_DOWN);
    if (across != 0 || down != 0)
        PhysEditor::ScrollTo(PhysEditor::scrollX + across * speed, PhysEditor::scrollY + down * speed);
}

// Numbers the levels from 1 in the order of the list, so three levels become "1", "2" and "3"
// whatever they were called. The snapshot is taken only after a yes, but before the first id
// changes, or undoing would not bring the old ids back.
void AskToSetLevelIDs() {
    EdModalDialog::Start("Overwrite all level IDs ?", "", [](const EdModalDialogResult& result) {
        if (!result.yes) return;
        PhysEditor::UndoTakeSnapshotOfAllLevels();
        int number = 0;
        for (const auto& level : Levels::list) level->id = std::to_string(++number);
    });
}

}  // namespace

// One tick of the editor. The order matters: the pointer's places and the line point under the
// cursor are brought up to date before any key or mode uses them, and the view moves after the
// mode has worked with them.
void PhysEditor::UpdateEditor() {
    if (!IsOpen()) return;
    EditorKeyboard::Update();
    // The keyboard has had its update by now; while this flag is set, no key below acts and the
    // mode stands still.
    if (isEntering) return;
    ++updateTimer;
    KeepInWorld();
    CursorText_SetPos(ToInt(GetPointer().x), ToInt(GetPointer().y));
    Lines_GetCurrentPointUnderCursor(mxs_nogrid, mys_nogrid);
    // The editor may just have been closed or its mode cleared, so the mode must not get an update
    // in this tick.
    if (HandleGlobalKeys()) return;
    UpdateZoom();
    // Before the mode's update, so that the mode works on the level as restored.
    if (KeyReader::Pressed(KeyReader::KEY_U)) UndoLastChange();
    currentModeObject->Update();
    UpdateScroll();
    // Last, because zooming, the mode and scrolling can each have moved the view in this tick.
    EditorMouse::FollowView();
}

void PhysEditor::AddGlobalMenu() {
    ButtonMenu& menu = menuBar->AddMenu("GLOBAL");
    menu.AddButton("Set All Game Layers All Levels",
                   [] { editModeObj_Multi->SetAllLevelsAllObjectsDefaultGameLayers(); });
    menu.AddButton("Save All", DoSave);
    menu.AddButton("Set LevelIDs", AskToSetLevelIDs);
    menu.AddButton("New Level", AddNewLevel,
                   EnabledWhile([] { return editMode != editMode_UI && editMode != editMode_UILibrary; }));
    // The tick is read from gridMode_active and not kept by the menu, so the button and the G key
    // share one state.
    menu.AddTickButton("Grid Mode", ToggleGrid, [] { return gridMode_active; });
}
