#include "objects/GameObjects.h"

#include <algorithm>
#include <utility>

#include "core/Defs.h"

namespace {

using Pool = std::vector<std::unique_ptr<GameObj>>;

std::vector<std::function<void()>> addList;

GameObj& Grow(Pool& pool) {
    pool.push_back(std::make_unique<GameObj>());
    pool.back()->listIndex = int(pool.size()) - 1;
    return *pool.back();
}

GameObj& Take(Pool& pool, double x, double y, double z) {
    const auto free = std::ranges::find(pool, false, [](const auto& go) { return go->active; });
    GameObj& go = free == pool.end() ? Grow(pool) : **free;
    go.active = true;
    go.xpos = x, go.ypos = y, go.zpos = z;
    go.Init(0);
    return go;
}

}  // namespace

void GameObjects::InitOnce(int size) {
    objs.clear(), staticObjs.clear();
    for (int i = 0; i < size; ++i) Grow(objs);
    for (int i = 0; i < Defs::maxStaticGameObjects; ++i) Grow(staticObjs);
}

void GameObjects::ClearAll() {
    for (Pool* pool : {&objs, &staticObjs})
        for (const auto& go : *pool) go->active = false;
}

GameObj& GameObjects::AddObj(double x, double y, double z) {
    GameObj& go = Take(objs, x, y, z);
    lastGenIndex = go.listIndex;
    return go;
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
void GameObjects::Update() {
    for (size_t i = 0; i < objs.size(); ++i)
        if (objs[i]->active) objs[i]->Update();
}

void GameObjects::KillObjects() {
    for (size_t i = 0; i < objs.size(); ++i) {
        GameObj& go = *objs[i];
        if (!go.active || !go.killed) continue;
        go.active = false;
        // The slot is free: what runs now may already take it again.
        if (const GameObj::Slot onRemove = go.removeFunction) onRemove();
    }
}

void GameObjects::DoAddList() {
    for (const auto& request : std::exchange(addList, {})) request();
}

void GameObjects::AddToAddList(std::function<void()> request) {
    addList.push_back(std::move(request));
}

GameObj* GameObjects::GetGameObjByName(std::string_view name) {
    for (const auto& go : objs)
        if (go->active && go->name == name) return go.get();
    return nullptr;
}

GameObj* GameObjects::GetGameObjById(std::string_view id) {
    for (const auto& go : objs)
        if (go->active && go->id == id) return go.get();
    return nullptr;
}

std::vector<GameObj*> GameObjects::GetGameObjVectorByName(std::string_view name) {
    std::vector<GameObj*> found;
    for (const auto& go : objs)
        if (go->active && go->name == name) found.push_back(go.get());
    return found;
}

int GameObjects::CountActive() {
    return int(std::ranges::count_if(objs, [](const auto& go) { return go->active; }));
}
