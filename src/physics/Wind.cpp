/*
 * Adds a fixed speed along the given angle to a player's object, and remembers the object so that
 * further hits before EndTick do nothing.
 */
#include "physics/Wind.h"

#include <algorithm>

#include "core/PointMath.h"
#include "core/Vars.h"
#include "modes2d/things/Things.h"
#include "objects/GameObj.h"

Wind::Wind() : force_strength(Vars::GetVarAsNumber("windforce")) {}

void Wind::Push(GameObj* other, double angle) {
    if (!Things::IsPlayer(other) || std::ranges::count(pushed, other) > 0) return;
    pushed.push_back(other);
    const Point push = Rotated({force_strength, 0}, angle);
    other->ApplyForce(push.x, push.y);
}
