// What bursts into pieces: wood and stone under a moving bike, street furniture at any touch, and the
// snowball.
#include <span>
#include <vector>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "modes2d/things/Things.h"
#include "modes2d/things/breakables/BreakablePieces.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "platform/physics/RigidBody.h"

namespace {

enum State { Whole, Breaking, Rolling = 10 };

using Pieces = std::span<const BreakablePieceDef>;

struct Breakable {
    std::vector<BreakablePieceDef> breakable_piece_def_list;
};

void SetPieces(GameObj& go, Pieces pieces) {
    go.kind.Add(Breakable{{pieces.begin(), pieces.end()}});
}

void GenerateBreakableBits(const GameObj& go) {
    const Placement whole = go.GetPlacement();
    for (const BreakablePieceDef& piece : go.kind.Find<Breakable>()->breakable_piece_def_list) {
        Particle& particle = Particles::Add(whole.origin.x, whole.origin.y);
        particle.InitBreakablePiece(piece.objname, whole.Sized({piece.x, piece.y}), whole.angle);
        particle.scale = whole.scale;
    }
}

void OnHit_Breakable_Pieces(GameObj& go, const GameObj* other) {
    constexpr double breakingSpeed = 1;
    if (!Things::IsPlayer(other) || Length(other->GetBody().GetVelocityBefore()) < breakingSpeed) return;
    go.frame = 0;
    go.frameVel = 1;
    go.state = Breaking;
    go.onHitFunction = {};
}

void Update_Breakable_Pieces(GameObj& go) {
    if (go.state != Breaking) return;
    go.SFX_OneShot("sfx_wood_snap" + std::to_string(Utils::RandBetweenInt(1, 4)));
    go.RemovePhysObj();
    go.RemoveObject();
    GenerateBreakableBits(go);
}

void Init_Breakable_Pieces(GameObj& go, Pieces pieces) {
    SetPieces(go, pieces);
    go.updateFunction = [&go] { Update_Breakable_Pieces(go); };
    go.onHitFunction = [&go](GameObj* other) { OnHit_Breakable_Pieces(go, other); };
    go.frame = 0;
}

void InitBreakable_Sandcastle(GameObj& go) {
    std::array<BreakablePieceDef, 10> lumps;
    for (BreakablePieceDef& lump : lumps)
        lump = {Utils::RandBetweenFloat(-60, 60), Utils::RandBetweenFloat(-75, -20), "sandParticle"};
    Init_Breakable_Pieces(go, lumps);
}

void InitBreakable_SwitchCover(GameObj& go) {
    go.name = "switch_cover";
    Init_Breakable_Pieces(go, BreakablePieces::switchCover);
}

void UpdateSnowball(GameObj& go) {
    Update_Breakable_Pieces(go);
    if (go.state == Whole && Things::IsPlayerWithin(go, 1000)) {
        go.state = Rolling;
        go.PhysicsSetActive();
    } else if (go.state == Rolling && Things::IsLeftBehind(go)) {
        go.RemoveObjectWithBodies();
    }
}

void InitSnowball(GameObj& go) {
    Init_Breakable_Pieces(go, BreakablePieces::snowball);
    go.updateFunction = [&go] { UpdateSnowball(go); };
    go.PhysicsSetInactive();
}

// It stands for one more step, so that the bike feels it.
void OnHitCollidable_RemoveAfterHit(GameObj& go, const GameObj* other) {
    if (go.state != Whole || !Things::IsPlayer(other)) return;
    go.state = Breaking;
    go.timer = 2;
}

void UpdateCollidable_RemoveAfterHit(GameObj& go) {
    if (go.state != Breaking || !Things::CountDown(go.timer)) return;
    go.RemoveObjectWithBodies();
    GenerateBreakableBits(go);
}

void InitCollidable_RemoveAfterHit(GameObj& go, Pieces pieces) {
    SetPieces(go, pieces);
    go.onHitFunction = [&go](GameObj* other) { OnHitCollidable_RemoveAfterHit(go, other); };
    go.updateFunction = [&go] { UpdateCollidable_RemoveAfterHit(go); };
}

void UpdateBreakable_Piece_Physics(GameObj& go) {
    if (Things::CountDown(go.timer)) go.RemoveObjectWithBodies();
}

void InitBreakable_Piece_Physics(GameObj& go) {
    go.updateFunction = [&go] { UpdateBreakable_Piece_Physics(go); };
}

auto BreaksInto(Pieces pieces) {
    return [pieces](GameObj& go) { Init_Breakable_Pieces(go, pieces); };
}

auto VanishesInto(Pieces pieces) {
    return [pieces](GameObj& go) { InitCollidable_RemoveAfterHit(go, pieces); };
}

}  // namespace

const InitFunctions breakableFunctions{
    {"InitBreakable_WoodenCrate", BreaksInto(BreakablePieces::woodenCrate)},
    {"InitBreakable_WoodenPost", BreaksInto(BreakablePieces::woodenPost)},
    {"InitBreakable_Block", BreaksInto(BreakablePieces::block)},
    {"InitBreakable_Wood", BreaksInto(BreakablePieces::wood)},
    {"InitBreakable_Sandcastle", InitBreakable_Sandcastle},
    {"InitBreakable_SwitchCover", InitBreakable_SwitchCover},
    {"InitBreakable_Piece_Physics", InitBreakable_Piece_Physics},
    {"InitSnowball", InitSnowball},
    {"InitCollidable_RemoveAfterHit", VanishesInto({})},
    {"InitCollidable_RemoveAfterHit_Phonebooth", VanishesInto(BreakablePieces::phonebooth)},
    {"InitCollidable_RemoveAfterHit_Barrier", VanishesInto(BreakablePieces::barrier)},
    {"InitCollidable_RemoveAfterHit_Cone", VanishesInto(BreakablePieces::cone)},
    {"InitCollidable_RemoveAfterHit_Postbox", VanishesInto(BreakablePieces::postbox)},
    {"InitCollidable_RemoveAfterHit_Hydrant", VanishesInto(BreakablePieces::hydrant)},
};
