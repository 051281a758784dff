// What a script can read of the road that is ridden.
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObjects.h"
#include "objects/PhysObj.h"
#include "programs/pilot/Script.h"
#include "road_racing/GameRoad.h"

namespace {

// Such as thing.cone.z: of the first object of that definition that has come to life.
std::optional<std::string> ReadThing(const std::string& name) {
    const std::vector<std::string> parts = Utils::Split(name, '.');
    if (parts.size() != 3 || parts[0] != "thing" || (parts[2] != "x" && parts[2] != "z")) return {};
    for (const auto& go : GameObjects::objs)
        if (go->active && go->physobj && go->physobj->name == parts[1])
            return NumberToText(parts[2] == "x" ? go->xpos : go->zpos);
    return "none";
}

std::string ReadRoadWidth() {
    return NumberToText(GameRoad::road.GetRoadWidth(GameVars::playerGO ? GameVars::playerGO->zpos : 0));
}

const Readings roadContentsReadings{{"roadwidth", ReadRoadWidth}};
const ReadingFamilies roadContentsFamilies{{"thing.DEFINITION.FIELD", ReadThing}};

}  // namespace
