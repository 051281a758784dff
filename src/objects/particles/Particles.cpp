/*
 * Keeps the particles in a ring of fixed size that is filled once and then reused. Adding takes
 * the next slot whether or not its particle has ended; updating and drawing pass over the inactive
 * ones. InitOnce must come before the first Add, for an empty ring has no slot to give.
 */
#include "objects/particles/Particles.h"

#include <algorithm>

#include "core/Numbers.h"
#include "objects/GameObj_Base.h"

void Particles::InitOnce(int size) {
    list.assign(size_t(size), {});
    nextIndex = 0;
}

void Particles::Reset() {
    for (Particle& particle : list) particle.active = false;
    nextIndex = 0;
}

Particle& Particles::Add(double x, double y) {
    Particle* particle = &TakeNext();
    // Looks at each slot once at most. If all hold messages, the last one looked at gives way.
    for (size_t passed = 1; particle->IsMessage() && passed < list.size(); ++passed) particle = &TakeNext();
    // Sets the other fields back to their defaults, so nothing of the slot's former particle
    // remains.
    return *particle = {.active = true, .xpos = x, .ypos = y};
}

Particle& Particles::TakeNext() {
    Particle& next = list.at(size_t(nextIndex));
    nextIndex = (nextIndex + 1) % int(list.size());
    return next;
}

void Particles::Update() {
    for (Particle& particle : list)
        if (particle.active && particle.updateFunction) (particle.*particle.updateFunction)();
}

void Particles::Render() {
    static GameObj_Base painter;
    for (const Particle& particle : list) {
        if (!particle.active || !particle.visible) continue;
        painter.camZ = particle.camZ;
        painter.RenderDispObjAt(
            particle.xpos, particle.ypos, particle.dobj, ToInt(particle.frame),
            {.rot = particle.dir + particle.angle, .scale = particle.scale, .alpha = particle.alpha});
    }
}

int Particles::CountActive() {
    return int(std::ranges::count(list, true, &Particle::active));
}
