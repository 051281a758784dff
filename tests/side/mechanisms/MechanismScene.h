// The game's own switches and machines, on a floor at y 300.
#pragma once
#include "side/things/ThingScene.h"

class MechanismScene : public ThingScene {
protected:
    MechanismScene() { Define(Body("box", Box(40, 40)) + Body("ball", Circle(10))); }

    static Text Link(const Text& from, const Text& to) { return Joint("switch", from, to); }
    static Text Path(const Text& points, const Text& params = "") {
        return Line("poly_path", points, "way", params);
    }

    // A switch with the id "s" that is out of everybody's way, and what it does when it is set off.
    static Text RemoteSwitch() { return Obj("switch_once", "s", -900, -900); }
    static void Fire() { Game::DoSwitch(Get("s")); }

    // From now on `firings` counts how often this switch fires.
    void Listen(const Text& id) {
        GameObj& listener = GameObjects::AddObj(0, 0, 0);
        listener.switchName = id;
        listener.switchFunction = [this] { ++firings; };
        firings = 0;
    }
    static void Hit(const Text& id, const Text& by) { Get(id).onHitFunction(&Get(by)); }

    int firings = 0;
};
