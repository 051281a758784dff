// What a script can read of a side-view level.
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/walkthrough/WalkthroughRecordings.h"
#include "objects/Camera.h"
#include "objects/GameObjects.h"
#include "objects/particles/Particles.h"
#include "physics/PhysicsBase.h"
#include "programs/pilot/Script.h"
#include "shell/Game.h"

namespace {

std::string CountBodies() {
    const PhysicsSpace* space = PhysicsBase::GetPhysicsSpace();
    return std::to_string(space ? space->GetBodies().size() : 0);
}

// Angles are in degrees.
const Readings sideViewReadings{
    {"bodies", CountBodies},
    {"particles", [] { return NumberToText(Particles::CountActive()); }},
    {"angle", [] { return NumberToText(GameVars::playerGO ? Utils::RadToDeg(GameVars::playerGO->dir) : 0); }},
    {"bays", [] { return NumberToText(GameVars::nextBayToGet); }},  // those that the car has parked in
    {"health", [] { return NumberToText(GameVars::playerGO ? GameVars::playerGO->health : 0); }},
    {"camera.x", [] { return NumberToText(Game::camera.x); }},
    {"camera.y", [] { return NumberToText(Game::camera.y); }},
    {"leveltime", [] { return NumberToText(Game::levelTimer); }},  // ticks of play
    {"walkthroughs", WalkthroughRecordings::ToXML},
};

// Such as object.crate1.x, by the id of a placed object, a line or a joint. Of one that has gone, all but
// `active` reads as "none".
std::optional<std::string> ReadObject(const std::string& name) {
    constexpr std::string_view start = "object.";
    const size_t dot = name.rfind('.');
    if (!name.starts_with(start) || dot < start.size()) return {};
    const GameObj* go = GameObjects::GetGameObjById(name.substr(start.size(), dot - start.size()));
    const std::string field = name.substr(dot + 1);
    if (field == "active") return go ? "1" : "0";
    if (field == "x") return go ? NumberToText(go->xpos) : "none";
    if (field == "y") return go ? NumberToText(go->ypos) : "none";
    if (field == "angle") return go ? NumberToText(Utils::RadToDeg(go->dir)) : "none";
    if (field == "state") return go ? NumberToText(go->state) : "none";
    return {};
}

const ReadingFamilies sideViewFamilies{{"object.ID.FIELD", ReadObject}};

}  // namespace
