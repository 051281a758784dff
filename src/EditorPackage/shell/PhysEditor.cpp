/*
 * Opens and closes the editor's display over the game and passes control between the modes. The
 * first opening creates the modes from EditModeRow and later ones use them again, while the main
 * clips are built at every opening and dropped at closing. In between, each EnterFrame event draws
 * one frame: the current mode renders, the overlay and side panel go on top, and the result is
 * swapped into the view. Mode changes go through SetEditMode, which leaves the old mode before it
 * enters the new.
 */
#include "EditorPackage/shell/PhysEditor.h"

#include "EditorPackage/shell/EditorKeyboard.h"
#include "EditorPackage/shell/EditorMouse.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "EditorPackage/widgets/Widgets.h"
#include "core/ScreenSize.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "physics/PhysicsBase.h"
#include "platform/Desktop.h"
#include "platform/Stage.h"
#include "platform/display/Display.h"
#include "render/gpu.h"
#include "shell/Game.h"

namespace {

// The order in which the modes are created and get InitOnce. The map sorts them by number, so
// GetModes gives another order: Placement, number 0, comes before Library, number 1.
constexpr int setUpOrder[] = {PhysEditor::editMode_Library,
                              PhysEditor::editMode_Placement,
                              PhysEditor::editMode_Adjust,
                              PhysEditor::editMode_Markers,
                              PhysEditor::editMode_Lines,
                              PhysEditor::editMode_Map,
                              PhysEditor::editMode_Joints,
                              PhysEditor::editMode_ObjCol,
                              PhysEditor::editMode_PickPieceForLink,
                              PhysEditor::editMode_PickLineForLink,
                              PhysEditor::editMode_Multi,
                              PhysEditor::editMode_UI,
                              PhysEditor::editMode_UILibrary,
                              PhysEditor::editMode_Road};

constexpr double layersScale = 0.6, layersY = 15;
constexpr Rectangle sidePanel{Defs::editor_x, 0, Defs::editor_total_w - Defs::editor_x, Defs::displayarea_h};

bool firstTime = true;
std::map<int, std::unique_ptr<EditMode_Base>> modes;
EditMode_Base emptyMode;
ClipPtr viewClip;

// The GPU's picture lies under the part of the view that shows the world.
void MoveGpuPictureLeft() {
    // Replaces the measures of the whole window by those of the display area: at a scale of 2, the
    // visible size is twice displayarea_w by displayarea_h. CloseEditor calculates them afresh.
    const double scale = PhysEditor::GetWindowScale();
    ScreenSize::fullScreenScaleXOffset = ScreenSize::fullScreenScaleYOffset = 0;
    ScreenSize::fullScreenScale = scale;
    ScreenSize::visibleW = Defs::displayarea_w * scale;
    ScreenSize::visibleH = Defs::displayarea_h * scale;
    gpu::FollowScreenSize();
}

}  // namespace

void PhysEditor::InitEditorOnce() {
    firstTime = false;
    EditorLayers::InitOnce();
    EdConsole::InitOnce();
    for (int number : setUpOrder) {
        const auto row = EditModeRow::All().find(number);
        if (row == EditModeRow::All().end()) continue;
        modes[number] = row->second();
        modes[number]->InitOnce();
    }
    editMode = editMode_Adjust;
}

void PhysEditor::InitEditor(double x, double y) {
    CloseEditor();
    if (Levels::list.empty()) Levels::AddEmptyLevel();
    if (!Levels::GetCurrent()) Levels::currentIndex = 0;
    currentLevel = Levels::currentIndex;
    for (const EdJointPtr& joint : GetCurrentLevelJoints()) joint->ForgetLength();  // its ends may be moved

    Desktop::pointerVisible = true;
    PhysicsBase::Init();
    GameObjects::ClearAll();
    updateTimer = 0;
    ClearCurrentPieces();
    AddCurrentPiece(0, 0, 0, 0);
    undoList.clear();
    hoverLineIndex = hoverPointIndex = -1;
    // Must come before BuildDisplay, which adds the layer container and the console clip to the
    // display.
    if (firstTime) InitEditorOnce();
    WatchChanges();

    ResetView(x, y);
    MoveGpuPictureLeft();
    BuildDisplay();
    SetEditMode(editMode);
}

void PhysEditor::BuildDisplay() {
    editorClip = Display::Root()->AddClip("editorClip");
    editorClip->scaleX = editorClip->scaleY = GetWindowScale();
    editorClip->On(EventType::EnterFrame, OnEnterFrame);
    EditorMouse::ListenTo(*editorClip);
    EditorKeyboard::Open();

    viewClip = editorClip->AddClip("view");
    viewClip->area = Defs::editorScreenRect;
    infoClip = editorClip->AddClip("infoClip");
    infoClip->mouseEnabled = false;

    const ClipPtr layersClip = editorClip->AddChild(EditorLayers::GetContainer());
    layersClip->scaleX = layersClip->scaleY = layersScale;
    layersClip->x = Defs::editor_area_w - layersClip->Width();
    layersClip->y = layersY;

    menuBar = std::make_unique<MenuBar>();
    editorClip->AddChild(menuBar->clip);
    AddGlobalMenu();

    EdConsole::SetPosition();
    editorClip->AddChild(EdConsole::clip);
    InitInfoTextFormat();
    CursorText_Init();
    CursorText_Hide();
}

void PhysEditor::CloseEditor() {
    if (!IsOpen()) return;
    // The pointer is null before ExitMode runs and stays so until the next opening, whose
    // SetEditMode therefore doesn't leave the mode a second time.
    std::exchange(currentModeObject, nullptr)->ExitMode();
    EdModalDialog::Stop();
    RemoveEntryClip();
    EditParams::ClearParameterListBox();
    // Takes out the layer container and the console, which are set up only once and added again at
    // the next opening.
    editorClip->RemoveChildren();
    std::exchange(editorClip, nullptr)->RemoveFromParent();
    viewClip = infoClip = nullptr;
    EditorKeyboard::Close();

    ScreenSize::Calculate(Stage::Width(), Stage::Height());
    gpu::FollowScreenSize();
}

void PhysEditor::SetEditMode(int mode, bool clearPanel) {
    Display::SetFocus(nullptr);  // takes over what is being typed
    KeyReader::ForgetPresses();
    editMode = mode;
    if (currentModeObject) currentModeObject->ExitMode();
    // The test comes first because the index operator would add a null entry for an unknown
    // number, which GetModes would then hand out.
    currentModeObject = modes.contains(mode) ? modes[mode].get() : &emptyMode;
    if (clearPanel) EditParams::ClearParameterListBox();
    currentModeObject->EnterMode();
}

void PhysEditor::ClearEditorMode() {
    Display::SetFocus(nullptr);
    EditParams::ClearParameterListBox();
    KeyReader::Reset();
}

std::vector<EditMode_Base*> PhysEditor::GetModes() {
    std::vector<EditMode_Base*> all;
    for (const auto& [number, mode] : modes) all.push_back(mode.get());
    return all;
}

int PhysEditor::GetEditingMode() {
    // With oldEditMode at 6, Lines, a pick in mode 12 gives 6 here, so an undo record made
    // meanwhile leads back to Lines and not into the pick.
    const bool isPick = editMode == editMode_PickLineForLink || editMode == editMode_PickPieceForLink;
    return isPick ? oldEditMode : editMode;
}

void PhysEditor::GoToLevel(int index, int mode) {
    // Leaves the mode while its own level is still current. The editor must be open, as the
    // pointer is used unchecked; being null afterwards, it keeps SetEditMode from leaving again.
    std::exchange(currentModeObject, nullptr)->ExitMode();
    currentLevel = Levels::currentIndex = index;
    LineSelection::ClearLineSelection();
    hoverLineIndex = hoverPointIndex = -1;
    SetEditMode(mode);
}

void PhysEditor::OnEnterFrame(DisplayEvent&) {
    Game::fillScreenClip.Clear();
    RenderEditor();
}

void PhysEditor::RenderEditor() {
    if (!IsOpen()) return;
    screenBD.Clear();
    linesScreen.Clear();
    FillView(Widgets::ground, Defs::editorScreenRect);
    menuBar->UpdateMenus();
    currentModeObject->Render();
    StampOverlay();
    if (editMode != editMode_Road) FillView(Widgets::ground, sidePanel);  // the world ends at its edge
    // The finished frame goes to the view, and the one shown before comes back into screenBD,
    // where the next frame clears it.
    std::swap(viewClip->graphics, screenBD);
    RenderPanel_Editor();
}
