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

void EditMode_Road::Update() {
    if (!IsSetUp()) return;
    UpdateRoadKeys();
    UpdateCameraKeys();
    if (!inObjectMode) UpdateBlockKeys();
    if (inObjectMode && Keys::Pressed(Keys::KEY_DELETE)) DeleteSelectedObject();
    if (inObjectMode && Keys::Pressed('D')) CloneSelectedObject();
    UpdateSubMode();
}

void EditMode_Road::UpdateRoadKeys() {
    if (Keys::Pressed('8')) ScaleRoad(0.99);
    if (Keys::Pressed('9')) ScaleRoad(1.01);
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
    visibleArea = std::max(visibleArea + 400 * HeldKeys::GetDirection(Keys::KEY_EQUALS, Keys::KEY_MINUS),
                           leastVisibleArea);
}

void EditMode_Road::UpdateBlockKeys() {
    const bool shift = HeldKeys::Shift();
    if (Keys::Pressed(Keys::KEY_LEFT)) SelectedBlock_ChangeSelection(-1);
    if (Keys::Pressed(Keys::KEY_RIGHT)) SelectedBlock_ChangeSelection(1);
    if (Keys::Pressed(Keys::KEY_UP)) IncSelectedBlock();
    if (Keys::Pressed(Keys::KEY_DOWN)) DecSelectedBlock();
    if (Keys::Pressed('C') && !shift) CopySelectedBlockParameters();
    if (Keys::Pressed('V')) PasteSelectedBlockParameters();
    if (Keys::Pressed('R') && shift) SetSelectedBlockDefaults();
    if (Keys::Pressed('C') && shift) ClearEverything();
    if (Keys::Pressed(Keys::KEY_HASH)) RandomiseSelectedColumnValues();
    if (Keys::Pressed('A')) ToggleBlockActive();
    if (Keys::Pressed('G')) useSnap = !useSnap;
}
