// Seen from above there is no ground to rub on: whatever rolls or slides in a parking lot slows itself.
#pragma once
#include "objects/GameObj.h"
#include "platform/physics/RigidBody.h"

// Leaves this share of its first body's speed and spin.
inline void Damp(GameObj& go, double share) {
    RigidBody& body = go.GetBody();
    body.ScaleVelocity(share);
    body.SetAngularVelocity(body.GetAngularVelocity() * share);
}
