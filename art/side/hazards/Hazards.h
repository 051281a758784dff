// The dangers of the side view. The origin is the middle, unless it says otherwise.
#pragma once

class Canvas;

namespace Hazards {

// A bandit on his feet, his muzzle at (-23, -44) (Bandit.cpp).
constexpr int banditPoses = 4, banditStrides = 12;  // ready, firing, recoiling, knocked over
void DrawBandit(Canvas& canvas, int pose);
void DrawRunningBandit(Canvas& canvas, int stride);
void DrawBullet(Canvas& canvas, int frame);

// Machines.cpp
constexpr int flickers = 5;
void DrawHelicopter(Canvas& canvas, int frame);
void DrawBlades(Canvas& canvas, int flicker);
void DrawFlameThrower(Canvas& canvas, int frame);  // the origin is its nozzle, 150 above the ground
void DrawFence(Canvas& canvas, int flicker);       // stands on the origin
void DrawMine(Canvas& canvas, int frame);          // lies on the origin
void DrawBomb(Canvas& canvas, int frame);

// Fire, water and stone (Elements.cpp). The first rock and stalactite are whole, the others are crumbs.
constexpr int variants = 4;
void DrawRock(Canvas& canvas, int variant);
void DrawStalactite(Canvas& canvas, int variant);
void DrawBoulder(Canvas& canvas, int frame);
void DrawFlame(Canvas& canvas, int frame);
void DrawJet(Canvas& canvas, int flicker);  // rises from the origin
void DrawRays(Canvas& canvas, int frame);
void DrawFireball(Canvas& canvas, int frame);
void DrawWreckage(Canvas& canvas, int variant);
void DrawSmoke(Canvas& canvas, int variant);

}  // namespace Hazards
