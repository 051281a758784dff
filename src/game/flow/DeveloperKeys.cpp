/*
 * Turns key presses into developer shortcuts. Each table pairs keys with functions, and Read calls
 * the function of every entry whose key was pressed, provided Game::usedebug is on. Menus, tuning
 * and riding have tables of their own, while the walkthrough asks for a single key. An open
 * BikeEditor takes the place of the tuning and riding keys.
 */
#include "game/flow/DeveloperKeys.h"

#include <span>
#include <utility>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/EditorSeam.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "level/Levels.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "objects/GameObj.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "shell/EngineDebug.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"

namespace {

// Takes a pointer to a CarInfo method, so that one function serves both the lowest and the highest
// levels. UpdateVars comes last in order to work from the new ones.
void SetUpgrades(void (CarInfo::*set)()) {
    (CarData::GetPlayerInfo().*set)();
    CarData::UpdateVars();
}

void GoToTheSideViewsEnd() {
    // It may still roll back in this tick, and drops onto the ground at the flag.
    constexpr double beyond = 50, above = 80;
    // With the post at x 3000 and the flag at y 400, the bike goes to 3050, 320. The loop at the
    // end then relies on GotBay to move on to the next bay, until none is current; it runs even
    // where the bike or the flag is missing.
    if (Game::levelState != Game::levelState_Play) return;
    const SidePlayer* bike = SidePlayer::Find();
    if (bike && GameVars::endFlagGO)
        bike->MoveTo({GameVars::endpost_xpos + beyond, GameVars::endFlagGO->ypos - above});
    while (GameVars::GetCurrentBayGO()) GameVars::GotBay();
}

// Past the line, so that a bike that stands has crossed it too.
void GoToTheFinish() {
    if (!Game::isRoadGame) return GoToTheSideViewsEnd();
    if (GameVars::playerGO) GameVars::playerGO->zpos = GameVars::FinalCheckpointZ + 1;
}

void PreviousLevel() {
    Levels::DecrementLevel();
    Game::RestartLevel();
}

void RestartScreen() {
    if (UI::currentScreen) UI::currentScreen->Restart();
}

// Only the page is stopped. The screen stays, and its page name tells the editor what to open.
void OpenEditor() {
    if (!EditorSeam::editor || !UI::currentScreen || !UI::currentScreen->pageInst) return;
    UIX::StopPage(*UI::currentScreen->pageInst);
    Game::InitLevelState(Game::levelState_Editor);
    EditorSeam::editor->EditPage(UI::currentScreen->uix_pageName);
}

void GoToTheEditorsCamera() {
    if (GameVars::playerGO && EditorSeam::editor)
        GameVars::playerGO->zpos = EditorSeam::editor->GetRoadCameraZ();
}

void NextBike() {
    // Held at 0 or more, so that an empty list gives the range 0 to 0 and not one that ends at -1.
    // With five bikes the last index is 4, and the step after it leads back to 0.
    const int last = std::max(int(BikeDefs::list.size()) - 1, 0);
    GameVars::playerBikeDefIndex = Utils::AddIntAndLoop(0, last, GameVars::playerBikeDefIndex, 1);
    Game::RestartLevel();
}

// The viewer has never read the progress, which the first finish would save over. It stays a viewer while
// another game is using that.
void PlayInsteadOfWatching() {
    // The flag is cleared before Claim and Load, because both do nothing for a viewer and Claim
    // would report success without taking the lock. When the claim fails, the flag is set again
    // and the walkthrough goes on unchanged. Where the flag was already off, play starts without
    // loading.
    if (std::exchange(Game::doWalkthrough, false)) {
        Game::doWalkthrough = !SaveData::Claim();
        if (Game::doWalkthrough) return;
        SaveData::Load();
    }
    Game::gameState = Game::gameState_Play;
    Game::RestartLevel();
}

// A plain function pointer, so a lambda in the tables can't capture anything.
struct DeveloperKey {
    int key;
    void (*pressed)();
};

constexpr DeveloperKey menuKeys[] = {
    {KeyReader::KEY_R, RestartScreen},
    {KeyReader::KEY_SPACE, OpenEditor},
};

constexpr DeveloperKey tuningKeys[] = {
    {KeyReader::KEY_NUM_1, [] { SetUpgrades(&CarInfo::SetMinLevels); }},
    {KeyReader::KEY_NUM_2, [] { SetUpgrades(&CarInfo::SetMaxLevels); }},
    {KeyReader::KEY_NUM_3, [] { RoadData::renderCollision = !RoadData::renderCollision; }},
    {KeyReader::KEY_V, [] { Vars::ReloadXML(Game::OnVarsReloaded); }},
    {KeyReader::KEY_F, GoToTheFinish},
    {KeyReader::KEY_J, GoToTheEditorsCamera},
};

// The first four keys each flip a bit of their own, so the modes combine: from 0, keys 1 and 3
// give 5, and key 1 again leaves 4.
constexpr DeveloperKey ridingKeys[] = {
    {KeyReader::KEY_1, [] { EngineDebug::debugMode ^= 1; }},
    {KeyReader::KEY_2, [] { EngineDebug::debugMode ^= 2; }},
    {KeyReader::KEY_3, [] { EngineDebug::debugMode ^= 4; }},
    {KeyReader::KEY_4, [] { EngineDebug::debugMode ^= 8; }},
    {KeyReader::KEY_6, NextBike},
    {KeyReader::KEY_7, Game::RestartLevel},
    {KeyReader::KEY_8, PreviousLevel},
    {KeyReader::KEY_9, Game::NextLevel},
    {KeyReader::KEY_B, BikeEditor::Start},
};

// Goes through the whole table without stopping at a match, so two keys pressed together both act,
// in the table's order.
void Read(std::span<const DeveloperKey> keys) {
    if (!Game::usedebug) return;
    for (const DeveloperKey& entry : keys)
        if (KeyReader::Pressed(entry.key)) entry.pressed();
}

bool IsHeld(int key) {
    return Game::usedebug && KeyReader::Down(key);
}

}  // namespace

void DeveloperKeys::UpdateInMenus() {
    Read(menuKeys);
}

void DeveloperKeys::UpdateInWalkthrough() {
    if (Game::usedebug && KeyReader::PressedOnPage(KeyReader::KEY_W)) PlayInsteadOfWatching();
}

// While the bikes' tuning panel is open, the keys are its own.
void DeveloperKeys::UpdateTuning() {
    if (BikeEditor::active) return;
    Read(tuningKeys);
    // Added for each update while the key is held: ten updates change the scale by 0.2. Both keys
    // together cancel out.
    constexpr double step = 0.02;
    if (IsHeld(KeyReader::KEY_LEFTSQUAREBRACKET)) RoadData::textureZScale -= step;
    if (IsHeld(KeyReader::KEY_RIGHTSQUAREBRACKET)) RoadData::textureZScale += step;
}

// BikeEditor::Update runs whatever usedebug says, since only Read checks that.
void DeveloperKeys::UpdateWhileRiding() {
    if (BikeEditor::active)
        BikeEditor::Update();
    else
        Read(ridingKeys);
}

// Handed to Vars::ReloadXML by the V key, so that the road and the rivals take up the reloaded
// values.
void Game::OnVarsReloaded() {
    Vars::TraceAll();
    RoadData::UpdateVars();
    AICarManager::ReloadXML();
}

int DeveloperKeys::TicksAtOnce() {
    return IsHeld(KeyReader::KEY_H) ? 20 : 1;
}
