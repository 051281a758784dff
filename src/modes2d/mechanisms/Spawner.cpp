// A whirl out of which new objects drop, one kind after the other. It works while the player is near. One
// that names a switch rests until that fires, and at every other firing.
#include <cmath>

#include "game/GameVars.h"
#include "modes2d/mechanisms/Ticks.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "physics/PhysicsBase.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

enum { state_Idle, state_Spawning, state_Spent, state_SwitchedOff };
constexpr double spinStep = 0.09, innerSpinShare = 0.3;

// Of a spawner without end, which would fill the level while the player thinks. A ball has then had half a
// minute to get where it is to go.
constexpr int mostAtOnce = 20;

struct Spawner {
    int spawner_initialdelay = 0, spawner_frequency = 0;  // ticks
    int spawner_total = 0;                                // 0: without end
    int spawner_spawncount = 0;
    std::vector<std::string> spawner_spawnobjectList;
};

struct SpawnRecord {
    std::string name;
    double x, y;
    const GameObj* spawner;
    int number;  // from 1, in the order of their coming
};

void Spawner_GenerateObjectsCallback(const SpawnRecord& record) {
    if (GameObj* go = PhysicsBase::AddPhysObjAt(record.name, record.x, record.y)) go->kind.Add(record);
}

void TakeBack(const GameObj& spawner, int lastToGo) {
    GameObjects::ForEachActive([&spawner, lastToGo](GameObj& go) {
        const SpawnRecord* record = go.kind.Find<SpawnRecord>();
        if (!record || record->spawner != &spawner || record->number > lastToGo) return;
        Particles::Add(go.xpos, go.ypos).InitSmoke("SmokeParticle");
        go.RemoveObjectWithBodies();
    });
}

void Spawn(GameObj& go, Spawner& spawner) {
    const auto& names = spawner.spawner_spawnobjectList;
    const std::string& name = names[size_t(spawner.spawner_spawncount) % names.size()];
    const SpawnRecord record{name, go.xpos, go.ypos, &go, ++spawner.spawner_spawncount};
    GameObjects::AddToAddList([record] { Spawner_GenerateObjectsCallback(record); });
    if (spawner.spawner_total == 0) TakeBack(go, record.number - mostAtOnce);
    go.SFX_OneShot("sfx_portal");
    go.timer = spawner.spawner_frequency;
    const bool isSpent = spawner.spawner_total != 0 && spawner.spawner_spawncount >= spawner.spawner_total;
    go.state = isSpent ? state_Spent : state_Idle;
}

bool IsPlayerFarAway(const GameObj& go) {
    constexpr double reach = 1000;
    const GameObj* player = GameVars::playerGO;
    return player && std::abs(player->xpos - go.xpos) > reach;
}

void UpdateSpawner(GameObj& go, Spawner& spawner) {
    if (go.state == state_SwitchedOff || IsPlayerFarAway(go)) return;
    go.rotVel += spinStep;
    if (go.state == state_Spawning)
        Spawn(go, spawner);
    else if (go.state == state_Idle && --go.timer <= 0)
        go.state = state_Spawning;
}

void SwitchedSpawner(GameObj& go, const Spawner& spawner) {
    if (go.state == state_Spent) return;
    go.state = go.state == state_SwitchedOff ? state_Idle : state_SwitchedOff;
    go.timer = spawner.spawner_initialdelay;
}

void RenderSpawner(GameObj& go) {
    go.dir = go.rotVel;
    go.RenderDispObjNormally();
    go.RenderDispObjAt(go.xpos, go.ypos, go.dobj1, 0, {.rot = go.rotVel * innerSpinShare, .scale = go.scale});
}

void InitSpawner(GameObj& go) {
    Utils::GetParams(go.initParams);
    Spawner& spawner = go.kind.Add(Spawner{
        .spawner_initialdelay = GetParamTicks("spawner_initialdelay"),
        .spawner_frequency = GetParamTicks("spawner_frequency", 3),
        .spawner_total = Utils::GetParamInt("spawner_totalamount", 10),
        .spawner_spawnobjectList = Utils::Split(Utils::GetParam("spawner_spawnobject"), '+'),
    });
    go.switchName = Utils::GetParam("switch_name");
    if (!go.switchName.empty()) go.state = state_SwitchedOff;
    go.timer = spawner.spawner_initialdelay;
    go.dobj1 = GraphicObjects::GetDisplayObjByName("wormhole_small");
    go.dir = go.rotVel = 1;
    go.updateFunction = [&go, &spawner] { UpdateSpawner(go, spawner); };
    go.switchFunction = [&go, &spawner] { SwitchedSpawner(go, spawner); };
    go.renderFunction = [&go] { RenderSpawner(go); };
}

}  // namespace

const InitFunctions spawnerFunctions{{"InitSpawner", InitSpawner}};
