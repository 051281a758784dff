// Objects that hit each other by distance alone.
#include "objects/Collision.h"
#include "objects/GameObjects.h"
#include "shell/Game.h"

namespace {

constexpr double playerRadius = 10, projectileRadius = 20, switchReach = 30;

}  // namespace

void Collision::PlayerPickupCollision() {
    for (GameObj* player : GameObjects::GetGameObjListByName("bug"))
        GameObjects::ForEachActive([player](GameObj& go) {
            if (go.killed || !go.colFlag_canBePickedUp || !go.onHitFunction) return;
            if (DistBetween(*player, go) < playerRadius + go.radius) go.onHitFunction(player);
        });
}

void Collision::PlayerSwitchCollision() {
    const std::vector<GameObj*> switches = GameObjects::GetGameObjListByName("switch");
    for (GameObj* player : GameObjects::GetGameObjListByName("bug"))
        for (GameObj* go : switches) {
            const bool presses =
                !go->Switch_IsInContactList(player) && DistBetween(*player, *go) < switchReach;
            if (!presses || !go->doSwitchFunction) continue;
            if (go->switchType == "2way") go->Switch_AddToContactList(player);
            if (go->doSwitchFunction()) Game::DoGameObjSwitch(*go);
        }
    for (GameObj* go : switches)
        for (const GameObj* contact : std::vector(go->switchContactList))
            if (DistBetween(*contact, *go) >= switchReach) go->Switch_RemoveFromContactList(contact);
}

void Collision::MakeLists() {
    ProjectileList.clear();
    PhysObjList.clear();
    GameObjects::ForEachActive([](GameObj& go) {
        if (go.colFlag_isBall) ProjectileList.push_back(&go);
        if (go.colFlag_isGoPhysObj && !go.killed) PhysObjList.push_back(&go);
    });
}

void Collision::ProjectileGoPhysObjCollision() {
    for (GameObj* projectile : ProjectileList)
        for (GameObj* go : PhysObjList) {
            const double distance = DistBetweenPoints(projectile->xpos + go->colOffsetX,
                                                      projectile->ypos + go->colOffsetY, go->xpos, go->ypos);
            if (distance < go->radius + projectileRadius && go->onHitFunction) go->onHitFunction(projectile);
        }
}
