// The road editor's keys that act by themselves.
#include <algorithm>
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/modes/road/EditMode_Road.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"

namespace {

using Keys = KeyReader;

constexpr int largestSeed = 1410065407;

}  // namespace

// The keys come first and the mouse last, so that FollowMouse finds what is under the pointer
// after this frame's edits and camera moves. UpdateRoadKeys may leave object mode, and the tests
// after it then go by the new mode.
void EditMode_Road::Update() {
    if (!IsSetUp()) return;
    UpdateRoadKeys();
    UpdateCameraKeys();
    if (!inObjectMode) UpdateBlockKeys();
    if (inObjectMode && Keys::Pressed(Keys::KEY_DELETE)) Edit([this] { DeleteSelectedObject(); });
    if (inObjectMode && Keys::Pressed('D')) Edit([this] { CloneSelectedObject(); });
    UpdateSubMode();
    FollowMouse();
}

// Wraps a change that is complete when the call returns into one step of undo. A drag under way is
// ended first, as both use the same edit, and a change without effect leaves no step.
void EditMode_Road::Edit(const std::function<void()>& change) {
    EndDrag();
    edit.Begin();
    change();
    edit.End();
}

void EditMode_Road::UpdateRoadKeys() {
    // The two factors multiply to 0.9999 and not to 1, so a press of each need not bring back the
    // old length.
    if (Keys::Pressed('8')) Edit([this] { ScaleRoad(0.99); });
    if (Keys::Pressed('9')) Edit([this] { ScaleRoad(1.01); });
    // While the key is held a new seed is drawn at every update, and the edit ends only once the
    // key is up. The road is updated below in the same frame, so each seed shows.
    if (Keys::Down('5'))
        DrawSeed();
    else
        seedEdit.End();
    if (Keys::Down('5') || Keys::Down('R')) UpdateRoadData();
    if (Keys::Pressed('T') && selectedColumn && !inObjectMode)
        columns.ToggleCurrentColumnWidth(*selectedColumn);
    if (Keys::Pressed(Keys::KEY_SEMICOLON)) autoUpdateRoadData = !autoUpdateRoadData;
    if (Keys::Pressed('M') && inObjectMode) LeaveObjectMode();
}

void EditMode_Road::DrawSeed() {
    seedEdit.BeforeChange();
    RoadColumns::GetCurrentLayout().randSeed = Utils::RandBetweenInt(0, largestSeed);
}

void EditMode_Road::UpdateCameraKeys() {
    if (Keys::Pressed('J') && GameVars::playerGO) {
        SetCameraZ(GameVars::playerGO->zpos);
        SetUpdateRoadData();
    }
    if (Keys::Pressed(Keys::KEY_SPACE)) CameraToSelectedBlock();
    if (Keys::Pressed(Keys::KEY_BACKSPACE)) FitToScreen();
    if (Keys::Pressed(Keys::KEY_DOT)) SetCameraZ(ScreenPosToRoadPos(my));

    const double speed = HeldKeys::Shift() ? 500 : 10;
    SetCameraZ(cameraZ +
               speed * HeldKeys::GetDirection(Keys::KEY_LEFTSQUAREBRACKET, Keys::KEY_RIGHTSQUAREBRACKET));
    cameraX += 20 * HeldKeys::GetDirection(Keys::KEY_NUM_4, Keys::KEY_NUM_6);
    cameraY += 10 * HeldKeys::GetDirection(Keys::KEY_NUM_2, Keys::KEY_NUM_8);
    // The limit keeps zooming in from bringing the visible stretch down to zero or below; zooming
    // out has no limit here.
    visibleArea = std::max(visibleArea + 400 * HeldKeys::GetDirection(Keys::KEY_EQUALS, Keys::KEY_MINUS),
                           leastVisibleArea);
}

void EditMode_Road::UpdateBlockKeys() {
    const bool shift = HeldKeys::Shift();
    if (Keys::Pressed(Keys::KEY_LEFT)) Edit([this] { SelectedBlock_ChangeSelection(-1); });
    if (Keys::Pressed(Keys::KEY_RIGHT)) Edit([this] { SelectedBlock_ChangeSelection(1); });
    if (Keys::Pressed(Keys::KEY_UP)) IncSelectedBlock();
    if (Keys::Pressed(Keys::KEY_DOWN)) DecSelectedBlock();
    if (Keys::Pressed('C') && !shift) CopySelectedBlockParameters();
    if (Keys::Pressed('V')) Edit([this] { PasteSelectedBlockParameters(); });
    // Shift separates the two uses of C and of R, but UpdateRoadKeys doesn't look at Shift: with
    // Shift-R the road is updated first and the block reset after that.
    if (Keys::Pressed('R') && shift) Edit([this] { SetSelectedBlockDefaults(); });
    if (Keys::Pressed('C') && shift) AskToClearEverything();
    if (Keys::Pressed(Keys::KEY_HASH)) Edit([this] { RandomiseSelectedColumnValues(); });
    if (Keys::Pressed('A')) Edit([this] { ToggleBlockActive(); });
    if (Keys::Pressed('G')) useSnap = !useSnap;
}
