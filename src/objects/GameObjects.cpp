/*
 * Hands out game objects from two pools and runs the passes of a tick over those that act. Taking
 * an object reuses the first inactive slot or lengthens the pool, then resets the object and
 * places it; clearing `active` is all that frees a slot. The passes go through ForEachActive,
 * which walks `objs` alone, so static objects are neither updated, killed nor moved by physics
 * here. An object marked `killed` stays active until KillObjects reaches it. The queue is filled
 * by AddToAddList, run by DoAddList and emptied by ClearAddList.
 */
#include "objects/GameObjects.h"

#include <algorithm>
#include <utility>

#include "core/Defs.h"
#include "platform/physics/RigidBody.h"

namespace {

using Pool = std::vector<std::unique_ptr<GameObj>>;

std::vector<std::function<void()>> addList;
GameObj dummyObject;

GameObj& Grow(Pool& pool) {
    pool.push_back(std::make_unique<GameObj>());
    pool.back()->listIndex = int(pool.size()) - 1;
    return *pool.back();
}

GameObj& Activate(GameObj& go, double x, double y, double z) {
    // Init comes first: it clears what the last user of the slot left behind, so whatever is to
    // last must be set after it.
    go.Init(0);
    go.active = true;
    go.xpos = go.startx = x;
    go.ypos = go.starty = y;
    go.zpos = go.startz = z;
    return go;
}

bool IsFree(const std::unique_ptr<GameObj>& go) {
    return !go->active;
}

GameObj& Take(Pool& pool, double x, double y, double z) {
    const auto free = std::ranges::find_if(pool, IsFree);
    return Activate(free == pool.end() ? Grow(pool) : **free, x, y, z);
}

}  // namespace

void GameObjects::InitOnce(int size) {
    objs.clear();
    staticObjs.clear();
    for (int i = 0; i < size; ++i) Grow(objs);
    for (int i = 0; i < Defs::maxStaticGameObjects; ++i) Grow(staticObjs);
}

void GameObjects::ClearAll() {
    for (Pool* pool : {&objs, &staticObjs}) {
        int slot = 0;
        for (const auto& go : *pool) {
            go->active = false;
            // Numbers the slots afresh, as CompactStatics closes gaps without touching listIndex:
            // once slot 0 is erased, the object that moves there still says 1.
            go->listIndex = slot++;
        }
    }
}

void GameObjects::CompactStatics() {
    std::erase_if(staticObjs, IsFree);
}

GameObj& GameObjects::AddObj(double x, double y, double z) {
    GameObj& go = Take(objs, x, y, z);
    lastGenIndex = go.listIndex;
    return go;
}

GameObj& GameObjects::AddObjAtEnd(double x, double y, double z) {
    const auto free = std::find_if(objs.rbegin(), objs.rend(), IsFree);
    // Unlike AddObj, this doesn't lengthen a full pool. The one dummy is shared and handed out
    // without Init or a position, so what one caller writes to it, the next one finds.
    if (free == objs.rend()) {
        lastGenIndex = -1;
        return dummyObject;
    }
    lastGenIndex = (*free)->listIndex;
    return Activate(**free, x, y, z);
}

GameObj& GameObjects::AddStaticObj(double x, double y, double z) {
    GameObj& go = Take(staticObjs, x, y, z);
    go.isStaticObject = true;
    return go;
}

void GameObjects::ClearAddList() {
    addList.clear();
}

// By index, since objects that are made meanwhile can lengthen the pool.
void GameObjects::ForEachActive(const std::function<void(GameObj&)>& visit) {
    for (size_t i = 0; i < objs.size(); ++i)
        if (objs[i]->active) visit(*objs[i]);
}

void GameObjects::Update() {
    ForEachActive([](GameObj& go) { go.Update(); });
}

void GameObjects::UpdateWalkthroughObjects() {
    ForEachActive([](GameObj& go) {
        if (go.updateInWalkthrough) go.Update();
    });
}

void GameObjects::KillObjects() {
    ForEachActive([](GameObj& go) {
        if (!go.killed) return;
        go.active = false;
        if (!go.removeFunction) return;
        // What runs now may already take the slot again, and still read the state of its last user.
        const KindStates lastStates = go.kind;
        go.removeFunction();
    });
}

void GameObjects::DoAddList() {
    // The size is read anew each round, so a request that queues another has it run in this same
    // pass. The list stays full: a second call without ClearAddList would run every request again.
    for (size_t i = 0; i < addList.size(); ++i) {
        const std::function<void()> request = addList[i];  // a copy: it may add another
        request();
    }
}

void GameObjects::AddToAddList(std::function<void()> request) {
    addList.push_back(std::move(request));
}

void GameObjects::PreUpdateGOsBeforePhysics() {
    ForEachActive([](GameObj& go) {
        if (go.phys_bodies.size() != 1) return;
        go.oldxpos = go.xpos;
        go.oldypos = go.ypos;
        go.oldrot = go.dir;
    });
}

void GameObjects::UpdateGOsFromPhysics_Engine() {
    ForEachActive([](GameObj& go) {
        if (go.phys_bodies.size() != 1) return;
        if (go.updateFromPhysicsFunction) return go.updateFromPhysicsFunction(go.GetBody());
        go.oldxpos = go.xpos;
        go.oldypos = go.ypos;
        // The exchange hands back the angle from before the step for oldDir while `dir` takes the
        // body's. Like the old position, it has to be saved before the new value overwrites it.
        go.oldDir = std::exchange(go.dir, go.GetBody().GetAngle());
        UpdateSingleGOsFromPhysics(go);
    });
}

void GameObjects::UpdateSingleGOsFromPhysics(GameObj& go) {
    if (go.phys_bodies.empty()) return;
    go.xpos = go.GetBody().GetPosition().x;
    go.ypos = go.GetBody().GetPosition().y;
}
