// The ring of particles, and how long each kind lives.
#include "side/SideScene.h"

namespace {

using ParticleRing = SideScene;

// Fills the ring to its limit, so that the next particle has to take a slot in use. Comparing
// addresses shows which one: the slot handed out first. The count stays at the limit, since one
// particle replaces another.
TEST_F(ParticleRing, LetsTheOldestGiveWayAndIsEmptiedByALevel) {
    const Particle* first = &Particles::Add(0, 0);
    for (int i = 1; i < Defs::maxParticles; ++i) Particles::Add(0, 0);
    EXPECT_EQ(&Particles::Add(5, 5), first);
    EXPECT_EQ(Particles::CountActive(), Defs::maxParticles);
    Start("");
    EXPECT_EQ(Particles::CountActive(), 0);
    EXPECT_EQ(Particles::GetNextIndex(), 0);
}

TEST_F(ParticleRing, LeavesMessagesToBeRead) {
    Start("");
    Particle& popup = Particles::Add(0, 0);
    popup.InitInfoPopup("", 0);
    // Three rounds of the ring pass the popup's slot several times, and each time it must be
    // skipped.
    for (int i = 0; i < 3 * Defs::maxParticles; ++i) EXPECT_NE(&Particles::Add(0, 0), &popup);
    EXPECT_EQ(Particles::CountActive(), Defs::maxParticles);

    // With nothing but messages in the ring there is no other slot to give, so Add has to fall
    // back on one of them instead of searching on or exceeding the limit.
    for (int i = 0; i < 2 * Defs::maxParticles; ++i) Particles::Add(0, 0).InitInfoPopup("", 0);
    EXPECT_EQ(Particles::CountActive(), Defs::maxParticles);
}

TEST_F(ParticleRing, EndsEveryKindInItsTime) {
    struct Kind {
        const char* name;
        std::function<void(Particle&)> init;
        int fewestTicks, mostTicks;
    };
    const Kind kinds[] = {
        {"smoke", [](Particle& p) { p.InitSmoke(""); }, 30, 50},
        {"feather", [](Particle& p) { p.InitFeather("", 0); }, 60, 60},
        {"popup", [](Particle& p) { p.InitInfoPopup("", 0); }, 50, 50},
        {"star", [](Particle& p) { p.InitCollision(""); }, 18, 18},
        {"mud", [](Particle& p) { p.InitMudSplash(1); }, 40, 60},
        {"rock", [](Particle& p) { p.InitRockDebris(true); }, 40, 60},
        {"piece", [](Particle& p) { p.InitBreakablePiece("", {}, 0); }, 30, 40},
        {"shard", [](Particle& p) { p.InitShard(99); }, 45, 72},
        {"divot", &Particle::InitDivot, 20, 20},
        {"flame", &Particle::InitTurboFlame, 7, 11},
        {"exhaust", &Particle::InitExhaustSmoke, 67, 102},
    };
    Start("");
    for (const Kind& kind : kinds) {
        kind.init(Particles::Add(0, 0));
        // A kind with a varying life must still be there one tick before its shortest and be gone
        // at its longest. For smoke that is 29 ticks, then 50 - 30 + 1 = 21 more, which makes 50.
        // The ring is empty again before the next kind starts.
        Tick(kind.fewestTicks - 1);
        EXPECT_EQ(Particles::CountActive(), 1) << kind.name;
        Tick(kind.mostTicks - kind.fewestTicks + 1);
        EXPECT_EQ(Particles::CountActive(), 0) << kind.name;
    }
}

TEST_F(ParticleRing, LetsAPopupRiseAndStand) {
    Start("");
    Particle& popup = Particles::Add(0, 0);
    popup.InitInfoPopup("", 0);
    Tick(3);
    EXPECT_NEAR(popup.ypos, -29.1, 1e-9);
    // This makes 34 ticks, and the next 10 make 44, still within the popup's life of 50.
    Tick(31);
    const double top = popup.ypos;
    Tick(10);
    EXPECT_EQ(popup.ypos, top);
}

TEST_F(ParticleRing, ThrowsAPieceFromWhereItLayAndDrawsItTumbling) {
    LoadArt();
    Start("");
    Particle& piece = Particles::Add(100, 100);
    // The offset 10, 0 turned by 90 degrees becomes 0, 10, which puts the piece at 100, 110.
    piece.InitBreakablePiece("spikes", {10, 0}, Utils::DegToRad(90));
    EXPECT_AT((Point{piece.xpos, piece.ypos}), 100, 110, 1e-9);
    // The direction of the first edge drawn gives the angle of the picture, whatever the piece
    // itself stores.
    const auto slant = [this] {
        const std::vector<GpuVertex> corners = Drawn(Particles::Render);
        return std::atan2(corners.at(1).y - corners.at(0).y, corners.at(1).x - corners.at(0).x);
    };
    EXPECT_NEAR(slant(), Utils::DegToRad(90), 1e-3);
    Tick();
    // One tick turns the piece by about 0.1 to 0.2 radians; the absolute value admits both
    // directions.
    EXPECT_NEAR(std::abs(slant() - Utils::DegToRad(90)), 0.15, 0.051);
}

}  // namespace
