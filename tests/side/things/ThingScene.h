// A bike among the game's own pickups, breakables and hazards.
#pragma once
#include "objects/PhysObjs.h"
#include "side/bike/BikeScene.h"

class ThingScene : public BikeScene {
protected:
    ThingScene() { PhysObjs::objectDefs.InitFromXml(ExternalData::xml); }

    // Into the level that is running, as the editor would place it.
    static GameObj& Add(const Text& type, double x, double y, double rotation = 0) {
        const PhysObj& definition = *PhysObjs::objectDefs.FindByName(type);
        const Text params = definition.GetInstanceParamsAsString();
        if (definition.bodies.empty()) return *Game::AddGameObjectAt(type, x, y, rotation, 1, params);
        return *PhysicsBase::AddPhysObjAt(type, x, y, rotation, 1, params);
    }

    static std::vector<GameObj*> All(const Text& type) {
        std::vector<GameObj*> found;
        GameObjects::ForEachActive([&](GameObj& go) {
            if (go.physobj && go.physobj->name == type) found.push_back(&go);
        });
        return found;
    }

    static void Touch(GameObj& go) {
        if (go.onHitFunction) go.onHitFunction(&Bike());
    }

    // The ticks until it holds; -1 when that takes too long.
    template <class Condition>
    static int TicksUntil(Condition holds, int most = 600) {
        for (int ticks = 0; ticks <= most; ++ticks) {
            if (holds()) return ticks;
            Tick();
        }
        return -1;
    }
    static int TicksUntilGone(const Text& type) {
        return TicksUntil([&] { return CountOfDefinition(type) == 0; });
    }
};
