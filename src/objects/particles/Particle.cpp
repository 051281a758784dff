// What the kinds of particles share.
#include "objects/particles/Particle.h"

#include <cmath>

#include "render/TexturePackage/GraphicObjects.h"

void Particle::ShowFrame(std::string_view sprite, int ofFrame) {
    dobj = GraphicObjects::GetDisplayObjByName(sprite);
    frame = ofFrame;
}

void Particle::ShowAnyFrame(std::string_view sprite) {
    ShowFrame(sprite, 0);
    // An unknown sprite leaves dobj null, and the frame stays 0.
    if (dobj) frame = dobj->GetRandomFrame();
}

// A heading of 0 goes right, and a negative one up, since y grows downward.
void Particle::SetVelocity(double heading, double speed) {
    xvel = std::cos(heading) * speed;
    yvel = std::sin(heading) * speed;
}

void Particle::Move() {
    xpos += xvel;
    ypos += yvel;
}

void Particle::CountDown() {
    // A timer of 1 ends the particle in this very tick.
    if (--timer <= 0) active = false;
}
