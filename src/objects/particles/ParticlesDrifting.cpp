// The particles that have no weight.
#include <algorithm>

#include "core/Utils.h"
#include "objects/particles/Particle.h"
#include "render/TexturePackage/DisplayObj.h"

namespace {

double GetExhaustFadeStep() {
    return Utils::RandBetweenFloat(0.01, 0.015);
}

}  // namespace

// Drifts at a steady speed, as UpdateSmoke changes neither velocity, and ends after 30 to 50
// ticks.
void Particle::InitSmoke(std::string_view sprite) {
    ShowAnyFrame(sprite);
    xvel = Utils::RandBetweenFloat(-3, 3);
    yvel = -Utils::RandBetweenFloat(0.5, 2);
    scale = Utils::RandBetweenFloat(1, 2);
    timer = Utils::RandBetweenInt(30, 50);
    updateFunction = &Particle::UpdateSmoke;
}

void Particle::UpdateSmoke() {
    Move();
    CountDown();
}

void Particle::InitFeather(std::string_view sprite, int ofFrame) {
    ShowFrame(sprite, ofFrame);
    xvel = Utils::RandBetweenFloat(-2, 2);
    yvel = -Utils::RandBetweenFloat(1, 2);
    angle = Utils::RandCircle();
    timer = 60;
    updateFunction = &Particle::UpdateFeather;
}

void Particle::UpdateFeather() {
    constexpr double fadingTicks = 10;
    UpdateSmoke();
    // UpdateSmoke has counted already, so alpha is 1 at timer 10, 0.5 at 5 and 0 as the particle
    // ends. UpdateShower relies on this fade too.
    if (timer <= fadingTicks) alpha = timer / fadingTicks;
}

void Particle::InitInfoPopup(std::string_view sprite, int ofFrame) {
    ShowFrame(sprite, ofFrame);
    yvel = -10;
    timer = 50;
    updateFunction = &Particle::UpdateInfoPopup;
}

void Particle::UpdateInfoPopup() {
    Move();
    // The climb slows by 0.3 a tick from 10 and stops in the 34th tick, some 172 pixels up. The
    // popup then stands for the remaining 16 of its 50 ticks.
    yvel = std::min(yvel + 0.3, 0.0);
    CountDown();
}

void Particle::InitExhaustSmoke() {
    ShowAnyFrame("smoke_particles");
    dir = Utils::RandCircle();
    const double heading = Utils::RandCircle();
    SetVelocity(heading, Utils::RandBetweenFloat(0.01, 0.15));
    zvel = -1;
    // Starts unseen and has no timer: it thickens to the densest value, thins again and ends when
    // alpha is back at 0.
    alpha = 0;
    alphaAdd = GetExhaustFadeStep();
    scale = Utils::RandBetweenFloat(0.3, 0.6);
    updateFunction = &Particle::UpdateExhaustSmoke;
}

void Particle::UpdateExhaustSmoke() {
    constexpr double densest = 0.5;
    Move();
    camZ += zvel;
    // Adds the step before it tests for 0, so the first tick doesn't end a puff that starts at
    // alpha 0.
    UpdateFading();
    if (alpha <= densest) return;
    alpha = densest;
    // A new random step, so a puff may thin at another pace than it thickened. From 0.5 that takes
    // roughly 34 to 50 ticks.
    alphaAdd = -GetExhaustFadeStep();
}

void Particle::InitTurboFlame() {
    ShowAnyFrame("flameParticle");
    scale = Utils::RandBetweenFloat(0.8, 1.2);
    // From the default alpha of 1 the flame is gone in about 7 to 10 ticks.
    alphaAdd = -Utils::RandBetweenFloat(0.1, 0.15);
    updateFunction = &Particle::UpdateFading;
}

void Particle::UpdateFading() {
    // The bound makes alpha exactly 0 at the end, which the next line compares with.
    alpha = std::max(alpha + alphaAdd, 0.0);
    if (alpha == 0) active = false;
}

void Particle::InitCollision(std::string_view sprite) {
    ShowAnyFrame(sprite);
    scale = 0.1;
    updateFunction = &Particle::UpdateCollision;
}

void Particle::UpdateCollision() {
    // Grows from 0.1 to full size in about 18 ticks and ends there; the bound makes the comparison
    // with 1 hold.
    scale = std::min(scale + 0.05, 1.0);
    if (scale == 1) active = false;
}

void Particle::InitWaterSplash() {
    scale = Utils::RandBetweenFloat(0.5, 1);
    PlayOnce("WaterSplash", Utils::RandBetweenFloat(0.3, 0.6));
}

void Particle::PlayOnce(std::string_view sprite, double framesPerTick) {
    ShowFrame(sprite, 0);
    frameVel = framesPerTick;
    updateFunction = &Particle::UpdatePlayedAnimation;
}

void Particle::UpdatePlayedAnimation() {
    // Without a sprite the last frame is 0, so the particle ends in its first update.
    const double maxframe = dobj ? dobj->GetNumFrames() : 0;
    // Steps may be fractions: at 0.5 a tick a sprite of 10 frames lasts 20 ticks.
    frame = std::min(frame + frameVel, maxframe);
    if (frame == maxframe) active = false;
}
