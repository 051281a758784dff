#include "UIPackage/screens/matches/UI_MatchSelect.h"

#include <algorithm>

#include "MissionPackage/Missions.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Config.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "level/Levels.h"

namespace {

constexpr int mostBoxes = 6, slotsInBox = 4;
constexpr double firstBoxX = 270, boxPitch = 600;
constexpr double pageSpeed = 151;  // rolls the strip on by one box

constexpr std::string_view boxElement =
    R"(<instance component="Component_MatchSelectBox" pos="0,262,0" scale="1,1" alpha="1"/>)";
constexpr std::string_view leftArrowElement =
    R"(<instance component="Component_ButtonPageLeft" pos="10,259,-1000" scale="1,1" alpha="1"/>)";
constexpr std::string_view rightArrowElement =
    R"(<instance component="Component_ButtonPageRight" pos="760,261,-1000" scale="1,1" alpha="1"/>)";

// The box before the first is the last.
std::string Slot(int box, int slot) {
    return "icon" + std::to_string((box + mostBoxes) % mostBoxes + 1) + ".level" + std::to_string(slot);
}

void GoBack() {
    SaveData::Save();
    UI::StartTransition("title");
}

void UIX_LevelPressed(int levelID, int levelOrderIndex) {
    SaveData::Save();
    Levels::currentIndex = levelID;
    GameVars::currentOrderedLevelIndex = levelOrderIndex;
    UI::StartTransition("gamescreen");
}

}  // namespace

void UI_MatchSelect::InitScreen() {
    StartPage();
    AddButton("btn_back", GoBack);
    AddMatches();
    AddArrow(leftArrowElement, "pageLeft", pageSpeed);
    AddArrow(rightArrowElement, "pageRight", -pageSpeed);
    if (UIX_Instance* strip = Child("dragBox")) {
        strip->mouseEnabled = strip->button_canPress = strip->dragBox_dragActive = true;
        strip->dragBox_maxX = boxPitch * (mostBoxes - 1);
        strip->dragBox_CB = [this](double change) { DragCB(change); };
    }
    UIX::AddGeneric(Child("generic"));
    MoveStrip(GameVars::missionSelectXPos);
    AddDpadLinks();
    pageInst->SetDpadSelection(Slot(0, 0));
    pageInst->gameObjects.Update();
}

void UI_MatchSelect::AddMatches() {
    for (int i = 0; i < std::min(Missions::GetNumMissions(), mostBoxes); ++i) {
        const std::string name = Numbered("icon", i + 1);
        UIX_Instance& box = pageInst->AddDynamicInstanceFromXML(boxElement, name);
        box.x = firstBoxX + boxPitch * i;
        boxes.push_back(&box);
        SetFrame(name + ".zoneinfo", i);
        Write(name + ".text_matchName", "");
        for (int slot = 0; slot < slotsInBox; ++slot) AddLevel(i, slot);
    }
}

void UI_MatchSelect::AddArrow(std::string_view element, std::string_view name, double push) {
    pageInst->AddDynamicInstanceFromXML(element, name);
    AddButton(name, [this, push] {
        if (UIX_Instance* strip = Child("dragBox")) pageInst->FlickDragHorizontal(*strip, push, true);
    });
}

void UI_MatchSelect::AddLevel(int box, int slot) {
    constexpr int bestTrophy = 5;  // the frame for a first place
    const std::string name = Slot(box, slot);
    const int orderIndex = box * slotsInBox + slot, id = GameVars::GetReorderedLevelIndex(orderIndex);
    const Level* level = Levels::GetLevel(id);
    if (!level) return Show(name, false);

    SetFrame(name + ".levelNumber", slot);
    Show(name + ".trophy", level->complete);
    SetFrame(name + ".trophy", bestTrophy - level->rating);
    Show(name + ".lock", !level->available);
    if (level->available || Config::usedebug)
        AddButton(name, [id, orderIndex] { UIX_LevelPressed(id, orderIndex); });
    Show(name + ".newicon", level->newlyAvailable);
    if (level->newlyAvailable) pageInst->gameObjects.AddInstance(Child(name + ".newicon")).InitWobble();
}

// The slots of a box stand two by two: 0 and 1 above 2 and 3.
void UI_MatchSelect::AddDpadLinks() {
    UIX_PageInstance& page = *pageInst;
    page.SetDpadControls("btn_back", "", "", "dpad_previous", "");
    for (int box = 0; box < mostBoxes; ++box) {
        page.SetDpadControls(Slot(box, 0), "btn_back", Slot(box, 1), Slot(box, 2), Slot(box - 1, 1));
        page.SetDpadControls(Slot(box, 1), "btn_back", Slot(box + 1, 0), Slot(box, 3), Slot(box, 0));
        page.SetDpadControls(Slot(box, 2), Slot(box, 0), Slot(box, 3), "", Slot(box - 1, 3));
        page.SetDpadControls(Slot(box, 3), Slot(box, 1), Slot(box + 1, 2), "", Slot(box, 2));
        for (int slot = 0; slot < slotsInBox; ++slot)
            page.SetDpadHoverCallback(Slot(box, slot), [this, box](UIX_Instance&) { DpadHoverCB(box); });
    }
}

void UI_MatchSelect::MoveStrip(double x) {
    if (UIX_Instance* strip = Child("dragBox")) pageInst->SetDragBoxPosHorizontal(*strip, x);
}

void UI_MatchSelect::DragCB(double change) {
    GameVars::missionSelectXPos = Child("dragBox")->dragBox_x;
    for (UIX_Instance* box : boxes) {
        box->x -= change;
        box->ClearMatrixCache();
    }
}

void UI_MatchSelect::DpadHoverCB(int box) {
    constexpr double focusedBoxX = 240;
    MoveStrip(firstBoxX - focusedBoxX + boxPitch * box);
}
