// Finding and counting the objects of the pools.
#include <algorithm>
#include <cmath>

#include "core/Utils.h"
#include "level/EdLine.h"
#include "objects/GameObjects.h"

namespace {

// Tests `active` before the match, since a freed slot keeps the name and id of its last user until
// it is taken again. Null when nothing matches.
template <class Test>
GameObj* FindFirst(Test matches) {
    for (const auto& go : GameObjects::objs)
        if (go->active && matches(*go)) return go.get();
    return nullptr;
}

// The result is a snapshot of pointers: objects made or killed afterwards don't change it, and a
// pointer kept across ticks may come to stand for another object.
template <class Test>
std::vector<GameObj*> FindAll(Test matches) {
    std::vector<GameObj*> found;
    for (const auto& go : GameObjects::objs)
        if (go->active && matches(*go)) found.push_back(go.get());
    return found;
}

int CountActiveIn(const std::vector<std::unique_ptr<GameObj>>& pool) {
    return int(std::ranges::count_if(pool, [](const auto& go) { return go->active; }));
}

}  // namespace

GameObj* GameObjects::GetGameObjByName(std::string_view name) {
    return FindFirst([name](const GameObj& go) { return go.name == name; });
}

GameObj* GameObjects::GetGameObjById(std::string_view id) {
    return FindFirst([id](const GameObj& go) { return go.id == id; });
}

GameObj* GameObjects::GetGameObjByLineName(std::string_view lineId) {
    // Objects without a line are passed over first, as there is no id to read from them.
    return FindFirst(
        [lineId](const GameObj& go) { return go.linkedPhysLine && go.linkedPhysLine->id == lineId; });
}

GameObj* GameObjects::GetNearestGameObjByName(std::string_view name, double x, double y) {
    GameObj* nearest = nullptr;
    // Also the limit of the search: an object 999999 units away or farther isn't found.
    double least = 999999;
    for (GameObj* go : GetGameObjListByName(name)) {
        const double distance = Utils::DistBetweenPoints(x, y, go->xpos, go->ypos);
        if (distance < least) {
            // Keeping the whole part alone makes the first of several near ones win. With
            // distances 5.7, 5.2 and 4.9, the first sets the limit to 5, 5.2 isn't below it, and
            // 4.9 is taken and sets it to 4.
            least = std::trunc(distance);
            nearest = go;
        }
    }
    return nearest;
}

GameObj* GameObjects::GetGOByIndex(int slot) {
    // A negative slot, such as the -1 that lastGenIndex can hold, gives null like one past the
    // end.
    return slot >= 0 && size_t(slot) < objs.size() ? objs[size_t(slot)].get() : nullptr;
}

std::vector<GameObj*> GameObjects::GetGameObjListByName(std::string_view name) {
    return FindAll([name](const GameObj& go) { return go.name == name; });
}

std::vector<GameObj*> GameObjects::GetGameObjListByNameList(std::string_view namesWithCommas) {
    std::vector<GameObj*> found;
    // The result is grouped by the order of the names, and by slot only within each name. A name
    // that is listed twice gives its objects twice.
    for (const std::string& name : Utils::Split(namesWithCommas))
        for (GameObj* go : GetGameObjListByName(name)) found.push_back(go);
    return found;
}

std::vector<GameObj*> GameObjects::GetGameObjListByFlag(std::string_view fieldName) {
    return FindAll([fieldName](const GameObj& go) { return go.GetFlagByName(fieldName); });
}

int GameObjects::CountActive() {
    return CountActiveIn(objs);
}

int GameObjects::CountStaticActive() {
    return CountActiveIn(staticObjs);
}

int GameObjects::CountByName(std::string_view name) {
    return int(GetGameObjListByName(name).size());
}
