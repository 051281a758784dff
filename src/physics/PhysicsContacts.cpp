#include "physics/PhysicsContacts.h"

#include <algorithm>

#include "objects/GameObj.h"
#include "physics/PhysObj_BodyUserData.h"
#include "platform/physics/PhysicsSpace.h"

namespace {

struct HitKind {
    bool isSensor, isOngoing;
};

// An object may go and leave its body behind: the next user of its slot knows nothing of that.
GameObj* GetOwner(const PhysObj_BodyUserData& link, const RigidBody& body) {
    if (!link.gameObject) return nullptr;
    const auto& bodies = link.gameObject->phys_bodies;
    return std::ranges::count(bodies, &body, &std::shared_ptr<RigidBody>::get) > 0 ? link.gameObject
                                                                                   : nullptr;
}

void NoteHit(GameObj* go, const Arbiter& arbiter, HitKind hit) {
    if (!go) return;
    go->hitContactPoint_Engine = hit.isSensor ? std::nullopt : std::optional(arbiter.position);
    go->hitIsSensor = hit.isSensor;
    go->hitIsOngoing_Engine = hit.isOngoing;
}

void Tell(GameObj& go, GameObj& other, HitKind hit) {
    const GameObj::HitSlot& slot = hit.isOngoing ? go.onHitPersistFunction : go.onHitFunction;
    if (slot) slot(&other);
}

void Dispatch(const InteractionCallback& callback, HitKind hit) {
    const auto* link1 = std::any_cast<PhysObj_BodyUserData>(&callback.body1.userData);
    const auto* link2 = std::any_cast<PhysObj_BodyUserData>(&callback.body2.userData);
    if (!link1 || !link2) return;
    for (const Arbiter& arbiter : callback.arbiters) {
        if (!callback.body1.GetSpace() || !callback.body2.GetSpace()) return;  // a slot has taken it out
        GameObj* first = GetOwner(*link1, callback.body1);
        GameObj* second = GetOwner(*link2, callback.body2);
        NoteHit(first, arbiter, hit);
        NoteHit(second, arbiter, hit);
        if (!first || !second) return;
        Tell(*first, *second, hit);
        Tell(*second, *first, hit);
    }
}

}  // namespace

void PhysicsContacts::BeginCollide(const InteractionCallback& callback) {
    Dispatch(callback, {.isSensor = false, .isOngoing = false});
}

void PhysicsContacts::OngoingCollide(const InteractionCallback& callback) {
    Dispatch(callback, {.isSensor = false, .isOngoing = true});
}

void PhysicsContacts::BeginSensor(const InteractionCallback& callback) {
    Dispatch(callback, {.isSensor = true, .isOngoing = false});
}

void PhysicsContacts::OngoingSensor(const InteractionCallback& callback) {
    Dispatch(callback, {.isSensor = true, .isOngoing = true});
}
