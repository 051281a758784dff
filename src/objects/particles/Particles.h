// The ring of all particles. Taking one never fails: the oldest gives way, but for messages, which the pieces
// of one crash would wipe off before they are read.
//
//     Particles::Add(x, y).InitSmoke("SmokeParticle");
#pragma once
#include <vector>

#include "objects/particles/Particle.h"

class Particles {
public:
    static void InitOnce(int size);
    static void Reset();  // ends them all

    static Particle& Add(double x, double y);

    static void Update();
    static void Render();  // in the order of the ring

    static int CountActive();

    inline static std::vector<Particle> list;

private:
    static Particle& TakeNext();

    inline static int nextIndex = 0;

public:
    // Dormant: nothing in the game calls these.
    static int GetNextIndex() { return nextIndex; }
};
