// What a side-view level does at its start and in its ticks that a race doesn't.
#include "AudioPackage/Audio.h"
#include "game/GameVars.h"
#include "level/GameLayers.h"
#include "level/Levels.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/things/Messages.h"
#include "objects/GameObjects.h"
#include "objects/PhysObj.h"
#include "physics/PhysicsBase.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"

namespace {

void Place(const EdObj& placed) {
    const PhysObj* definition = placed.GetDefinition();
    if (!definition) return;
    const std::string params = placed.objParameters.ToString();
    if (definition->bodies.empty())
        Game::AddGameObjectAt(placed.typeName, placed.x, placed.y, placed.rot, placed.scale, params,
                              placed.id, placed.isXFlipped);
    else
        PhysicsBase::AddPhysObjAt(placed.typeName, placed.x, placed.y, placed.rot, placed.scale, params,
                                  placed.id, false, placed.isXFlipped);
}

}  // namespace

void SideView::InitLevelPlayFromEditorObjects() {
    const EdObjList* instances = Levels::GetCurrentLevelInstances();
    if (!instances) return;
    Game::zsortoffset = 0;
    Game::currentBackground = 0;  // a LevelInfo may name another
    for (size_t place = 0; const auto& placed : *instances) {
        Place(*placed);
        Game::zsortoffset = GameLayers::GetSetback(++place);
    }
    // A parking lot is seen from above.
    if (GameObjects::GetGameObjByName("car")) PhysicsBase::SetGravity(0);
}

void SideView::InitBackground() {
    if (Game::isRoadGame) return;
    DisplayObj* backdrops = GraphicObjects::GetDisplayObjByName("backdrops");
    if (backdrops && backdrops->GetNumFrames() > 0) {
        Game::currentBackground = std::clamp(Game::currentBackground, 0, backdrops->GetNumFrames() - 1);
        Game::backDOF = backdrops->GetFrame(Game::currentBackground);
    }
    UpdateScroll();
}

void SideView::UpdatePhysics() {
    GameObjects::PreUpdateGOsBeforePhysics();
    PhysicsBase::TimeStep();
    GameObjects::UpdateGOsFromPhysics_Engine();
}

void SideView::TestEndPost() {
    const GameObj* player = GameVars::playerGO;
    if (!player || player->xpos < GameVars::endpost_xpos) return;
    if (SidePlayer* bike = SidePlayer::Find()) bike->PlayerCrossedLine();
    GameVars::crossedLine = true;
    const int placeNeeded = GameVars::GetLevelPassRequirement(GameVars::currentOrderedLevelIndex);
    Audio::PlayMusic(GameVars::playerFinalPosition <= placeNeeded ? "stinger_win" : "stinger_fail", 1, false);
    Game::CompleteLevel(true);
}

void SideView::InitMessage(const std::string& text) {
    InitTextMessage(GameObjects::AddObj(0, 0, -500), text);
}
