// A light effect of the side view: a sprite that moves by itself for a moment, and that nothing refers to.
//
// Particles::Add gives one; exactly one of the Init functions makes it a kind.
#pragma once
#include <string_view>

#include "core/Point.h"

class DisplayObj;

class Particle {
public:
    // Those that drift (ParticlesDrifting.cpp).
    void InitSmoke(std::string_view sprite);
    void InitFeather(std::string_view sprite, int ofFrame);
    void InitInfoPopup(std::string_view sprite, int ofFrame);  // shoots up and stands
    void InitExhaustSmoke();                                   // rises toward the viewer
    // Those that stay where they are.
    void InitTurboFlame();
    void InitCollision(std::string_view sprite);  // a star that grows
    void InitWaterSplash();

    // Those that are thrown and fall (ParticlesThrown.cpp). A strength goes from 0 to 1.
    void InitSurfaceFX(double strength, std::string_view sprite);
    void InitCarDebris(double strength, std::string_view sprite, int firstOfThreeFrames);
    void InitRockDebris(bool wide = false);
    void InitStalagtiteDebris();
    // A piece that lay at this offset in an object which was turned by that angle.
    void InitBreakablePiece(std::string_view sprite, Point offset, double objectAngle);

    bool IsMessage() const { return active && updateFunction == &Particle::UpdateInfoPopup; }

    void (Particle::*updateFunction)() = nullptr;  // once a tick

    bool active = false, visible = true;
    double xpos = 0, ypos = 0, camZ = 0;
    double xvel = 0, yvel = 0, zvel = 0;  // a tick
    double timer = 0, timerMax = 0;       // ticks

    DisplayObj* dobj = nullptr;
    double frame = 0, frameVel = 0;
    double scale = 1;
    double dir = 0, angle = 0;  // radians: how its sprite is set, and how far it has tumbled from there
    double angleVel = 0;        // how fast a piece tumbles
    double alpha = 1, alphaAdd = 0;

private:
    void ShowFrame(std::string_view sprite, int ofFrame);
    void ShowAnyFrame(std::string_view sprite);
    void SetVelocity(double heading, double speed);
    void Move();
    void CountDown();  // it ends with its timer

    void PlayOnce(std::string_view sprite, double framesPerTick);
    void Splash(double speed);
    void Crumble(std::string_view sprite, double largestScale, double spread);

    void UpdateSmoke();
    void UpdateFeather();
    void UpdateInfoPopup();
    void UpdateExhaustSmoke();
    void UpdateFading();
    void UpdateCollision();
    void UpdatePlayedAnimation();
    void UpdateSplash();
    void UpdateBreakablePiece();

public:
    // Dormant: nothing in the game calls these.
    void InitSparkle(std::string_view sprite, int ofFrame) { InitFeather(sprite, ofFrame); }

    void InitExplosion_Small() { PlayOnce("explosion_2", 1); }
    void InitExplosion_Large() { PlayOnce("explosion_3", 1); }
    void InitExplosion_Mushroom() { PlayOnce("mushroomCloud", 1); }
    void InitExplosion_Shockwave() { PlayOnce("shockWave", 1); }
    void InitExplosion_BloodPuff() { PlayOnce("bloodPuff", 1); }

    void InitMudSplash(double strength) { InitSurfaceFX(strength, "MudSpray"); }
    void InitSandSplash(double strength) { InitSurfaceFX(strength, "SandSpray"); }

    void InitDivot() { Shower("divots"); }
    void InitSandShower() { Shower("sandParticles"); }
    void InitCloudShower() { Shower("sandParticles"); }
    void InitStarShower();
    void InitShard(int gem);  // 0 to 7
    double dirVel = 0;        // how fast a shard tumbles

private:
    void Shower(std::string_view sprite);
    void UpdateShower();
    void UpdateShard();
};
