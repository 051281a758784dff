// The particles that are thrown and fall.
#include <numbers>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/particles/Particle.h"

namespace {

// Negative because y grows downward.
constexpr double upward = -std::numbers::pi / 2;
constexpr double gentleGravity = 0.3;  // pixels a tick, each tick

// Indexed by gem, which isn't the number in the name: 0 gives gem1_shards and 6 gives gem9_shards.
// The order therefore matters.
constexpr std::string_view shardSprites[] = {"gem1_shards", "gem2_shards", "gem3_shards", "gem4_shards",
                                             "gem5_shards", "gem6_shards", "gem9_shards", "gem8_shards"};

}  // namespace

void Particle::InitSurfaceFX(double strength, std::string_view sprite) {
    ShowAnyFrame(sprite);
    // The speed lies between 1 and 3 at strength 0, and between 4 and 6 at strength 1.
    Splash(1 + 3 * strength + Utils::RandBetweenFloat(0, 2));
}

void Particle::InitCarDebris(double strength, std::string_view sprite, int firstOfThreeFrames) {
    InitSurfaceFX(strength, sprite);
    // Replaces the random frame that InitSurfaceFX picked from the whole sprite, so it has to come
    // after it.
    frame = firstOfThreeFrames + Utils::RandBetweenInt(0, 2);
}

void Particle::InitRockDebris(bool wide) {
    Crumble("FallingRock1", 0.6, wide ? 30 : 10);
}

void Particle::InitStalagtiteDebris() {
    Crumble("Stalagtite", 0.5, 10);
}

void Particle::Crumble(std::string_view sprite, double largestScale, double spread) {
    ShowAnyFrame(sprite);
    scale = Utils::RandBetweenFloat(0.4, largestScale);
    // Scatters the pieces about the given place, so that several added at one point don't start as
    // one heap.
    xpos += Utils::RandBetweenFloat(-spread, spread);
    ypos += Utils::RandBetweenFloat(-spread, spread);
    angle = Utils::RandCircle();
    Splash(Utils::RandBetweenFloat(1, 3));
}

// Up, and mostly backward: wheels roll to the right.
void Particle::Splash(double speed) {
    // Leans up to 1 radian to the left of straight up, but only 0.2 to the right.
    SetVelocity(upward + Utils::RandBetweenFloat(-1, 0.2), speed);
    timer = Utils::RandBetweenInt(40, 60);
    updateFunction = &Particle::UpdateSplash;
}

void Particle::UpdateSplash() {
    Move();
    // Falls by the game's own gravity, where the other thrown kinds use gentleGravity.
    yvel += GameVars::gravity_GO;
    CountDown();
}

void Particle::InitStarShower() {
    ShowAnyFrame("star_particle");
    const double heading = Utils::RandCircle();
    SetVelocity(heading, Utils::RandBetweenFloat(3, 6));
    angle = Utils::RandCircle();
    // UpdateShower ends in the feather's fade, so a star is solid for the first half of its life
    // and fades in the second.
    timer = 20;
    updateFunction = &Particle::UpdateShower;
}

// Like stars, but always upward.
void Particle::Shower(std::string_view sprite) {
    // Comes first, since the sprite and the upward speed below replace what it sets. The sideways
    // speed stays that of a star.
    InitStarShower();
    ShowAnyFrame(sprite);
    yvel = -Utils::RandBetweenFloat(3, 6);
}

void Particle::UpdateShower() {
    yvel += gentleGravity;
    UpdateFeather();
}

void Particle::InitShard(int gem) {
    // A gem outside the table gets no sprite, yet moves and ends like the others.
    if (gem >= 0 && gem < std::ssize(shardSprites)) ShowAnyFrame(shardSprites[gem]);
    SetVelocity(Utils::RandCircle(), 3);
    // Starts two ticks of travel, 6 pixels, away from the centre, so the shards form a ring at
    // once.
    xpos += 2 * xvel;
    ypos += 2 * yvel;
    angle = Utils::RandCircle();
    dirVel = Utils::RandBetweenFloat(-0.4, 0.4);
    updateFunction = &Particle::UpdateShard;
}

void Particle::UpdateShard() {
    constexpr double lowest = 500;
    Move();
    yvel += gentleGravity;
    angle += dirVel;
    // A shard has no timer; it lives until it has fallen below this height.
    if (ypos > lowest) active = false;
}

void Particle::InitBreakablePiece(std::string_view sprite, Point offset, double objectAngle) {
    ShowFrame(sprite, 0);
    // The offset is in the object's own space. Turning it puts the piece where it sat in the
    // turned object, and the angle below matches.
    const Point turned = Rotated(offset, objectAngle);
    xpos += turned.x;
    ypos += turned.y;
    angle = objectAngle;
    // Between straight up and straight right.
    const double heading = Utils::RandBetweenFloat(upward, 0);
    SetVelocity(heading, Utils::RandBetweenFloat(10, 15));
    angleVel = Utils::RandBetweenFloat(0.1, 0.2);
    if (Utils::RandBool()) angleVel = -angleVel;
    // The full time is kept for the fade in UpdateBreakablePiece, which divides by it.
    timer = timerMax = Utils::RandBetweenInt(30, 40);
    updateFunction = &Particle::UpdateBreakablePiece;
}

void Particle::UpdateBreakablePiece() {
    angle += angleVel;
    Move();
    yvel += gentleGravity;
    CountDown();
    // Fades over its whole life: with 30 ticks, alpha is 0.5 after 15 and 0 in the last.
    alpha = timer / timerMax;
}
