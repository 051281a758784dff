// What a rival can have in the physics world: the body that feels a slam, and wheels.
#include "level/Levels.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "modes2d/bike/rivals/AIPlayer.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"

namespace {

bool IsPlayerSlamming() {
    const SidePlayer* player = SidePlayer::Find();
    return player && player->isSlamming;
}

void OnHitAIAttachment(const GameObj& go, const GameObj* other) {
    AIPlayer* rival = go.parentObj ? go.parentObj->kind.Find<AIPlayer>() : nullptr;
    if (rival && SidePlayer::Of(other) && IsPlayerSlamming()) rival->HitBySlam();
}

void UpdateAIAttachment(GameObj& go) {
    if (const GameObj* rival = go.parentObj) go.SetBodyXForm(0, rival->xpos, rival->ypos, rival->dir);
    if (IsPlayerSlamming())
        go.WakeUpPhysics();
    else
        go.SleepPhysics();
}

void InitAIAttachment(GameObj& go) {
    go.visible = false;
    go.GetBody().gravityScale = 0;
    go.onHitFunction = [&go](GameObj* other) { OnHitAIAttachment(go, other); };
    go.updateFunction = [&go] { UpdateAIAttachment(go); };
}

void InitAIPlayerWheel(GameObj& go) {
    go.name = "player_wheel";
    go.updateFromPhysicsFunction = GameObj::UpdatePhysicsNull;
}

}  // namespace

void AIPlayer::InitAIBikeDef(int bikeIndex) {
    bikeDef = BikeDefs::GetByIndex(bikeIndex);
    go->phys_bodyOffset = {};
    go->GetBody().isBullet = false;
    for (const BikeDef::Wheel& wanted : {bikeDef->GetWheel(0), bikeDef->GetWheel(1)}) {
        GameObj* wheel =
            PhysicsBase::AddPhysObjAt("bikeWheelAI_1", go->xpos + wanted.x * go->scale,
                                      go->ypos + wanted.y * go->scale, 0, wanted.scale * go->scale);
        if (!wheel) return;
        InitAIPlayerWheel(*wheel);
        wheel->parentObj = go;
        wheel->id = Levels::GetCurrent()->CreateNewUniqueID();
        wheel->GetBody().isBullet = false;
        bikeWheels.push_back(wheel);
    }
}

const InitFunctions rivalFunctions{{"InitAIAttachment", InitAIAttachment},
                                   {"InitAIPlayerWheel", InitAIPlayerWheel}};
