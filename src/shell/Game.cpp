/*
 * Holds the shared backdrop and scratch surfaces of Game, the reloading of its data and a search
 * through a level's placed objects.
 */
#include "shell/Game.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "level/EdObj.h"
#include "level/LevelBase.h"
#include "platform/Canvas.h"
#include "render/TexturePackage/DisplayObjFrame.h"

namespace {

// Both backdrop pointers start on this one frame, so a change made through either would show in
// both.
DisplayObjFrame noBackdrop;

}  // namespace

DisplayObjFrame* Game::backDOF = &noBackdrop;
DisplayObjFrame* Game::backDOF2 = &noBackdrop;
Canvas Game::fillScreenClip;
Canvas Game::fillScreenClip1;

void Game::ReloadData() {
    Reload([] {});
}

void Game::Reload(const std::function<void()>& callback) {
    ExternalData::Load(callback);
}

bool Game::FindObjInInstances(const LevelBase& level, std::string_view typeName) {
    // The name must match exactly; a level without instances gives false.
    return std::ranges::any_of(level.instances,
                               [=](const auto& placed) { return placed->typeName == typeName; });
}
