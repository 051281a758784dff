// A whirl out of which new objects drop, one kind after the other.
#include "modes2d/mechanisms/Ticks.h"
#include "objects/GameObjects.h"
#include "objects/InitFunctions.h"
#include "physics/PhysicsBase.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

enum { state_Idle, state_Spawning, state_Spent };
constexpr double spinStep = 0.09, innerSpinShare = 0.3;

struct Spawner {
    int spawner_frequency = 0;  // ticks
    int spawner_total = 0;      // 0: without end
    int spawner_spawncount = 0;
    std::vector<std::string> spawner_spawnobjectList;
};

struct SpawnRecord {
    std::string name;
    double x, y;
};

void Spawner_GenerateObjectsCallback(const SpawnRecord& record) {
    PhysicsBase::AddPhysObjAt(record.name, record.x, record.y);
}

void Spawn(GameObj& go, Spawner& spawner) {
    const auto& names = spawner.spawner_spawnobjectList;
    const SpawnRecord record{names[size_t(spawner.spawner_spawncount) % names.size()], go.xpos, go.ypos};
    GameObjects::AddToAddList([record] { Spawner_GenerateObjectsCallback(record); });
    go.SFX_OneShot("sfx_portal");
    ++spawner.spawner_spawncount;
    go.timer = spawner.spawner_frequency;
    const bool isSpent = spawner.spawner_total != 0 && spawner.spawner_spawncount >= spawner.spawner_total;
    go.state = isSpent ? state_Spent : state_Idle;
}

void UpdateSpawner(GameObj& go, Spawner& spawner) {
    go.rotVel += spinStep;
    if (go.state == state_Spawning)
        Spawn(go, spawner);
    else if (go.state == state_Idle && --go.timer <= 0)
        go.state = state_Spawning;
}

void RenderSpawner(GameObj& go) {
    go.dir = go.rotVel;
    go.RenderDispObjNormally();
    go.RenderDispObjAt(go.xpos, go.ypos, go.dobj1, 0, {.rot = go.rotVel * innerSpinShare});
}

void InitSpawner(GameObj& go) {
    Utils::GetParams(go.initParams);
    Spawner& spawner = go.kind.Add(Spawner{
        .spawner_frequency = GetParamTicks("spawner_frequency", 3),
        .spawner_total = Utils::GetParamInt("spawner_totalamount", 10),
        .spawner_spawnobjectList = Utils::Split(Utils::GetParam("spawner_spawnobject"), '+'),
    });
    go.timer = GetParamTicks("spawner_initialdelay");
    go.dobj1 = GraphicObjects::GetDisplayObjByName("wormhole_small");
    go.dir = go.rotVel = 1;
    go.updateFunction = [&go, &spawner] { UpdateSpawner(go, spawner); };
    go.renderFunction = [&go] { RenderSpawner(go); };
}

}  // namespace

const InitFunctions spawnerFunctions{{"InitSpawner", InitSpawner}};
