#include "art/Clip.h"
#include "art/side/hazards/Hazards.h"

using namespace Hazards;

namespace {

constexpr Clip clips[] = {
    {"BaddieWithGun", banditPoses, DrawBandit},
    {"BaddieRunning", banditStrides, DrawRunningBandit},
    {"bullet", 1, DrawBullet},
    {"helicopter", 1, DrawHelicopter},
    {"heliblades", flickers, DrawBlades},
    {"flame_thrower", 1, DrawFlameThrower},
    {"Flame", 1, DrawFlame},
    {"electric_fence", flickers, DrawFence},
    {"mine", 1, DrawMine},
    {"mine_bomb", 1, DrawBomb},
    {"FallingRock1", variants, DrawRock},
    {"Stalagtite", variants, DrawStalactite},
    {"rolling_rock", 1, DrawBoulder},
    {"hydrant_waterspray", flickers, DrawJet},
    {"explosion_rays", 1, DrawRays},
    {"explosion_cloud", 1, DrawFireball},
    {"debris", variants, DrawWreckage},
    {"SmokeParticle", variants, DrawSmoke},
    {"fx_smoke", 1, DrawSmoke},
};

}  // namespace

std::span<const Clip> HazardClips() {
    return clips;
}
