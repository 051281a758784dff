// Explosions and smoke. They are only seen: none has a body. Each function takes an object fresh from the
// pool.
#pragma once

class GameObj;

// The end of a bike: rays and clouds for nearly three seconds, with flames and wreckage flying out.
void InitExplosion(GameObj& go);
void InitExplosionFlameParticle(GameObj& go);
void InitExplosionDebris(GameObj& go, bool trail);

// Half a second of a growing flash.
void InitBulletHitExplosion(GameObj& go);
void InitMineExplosion(GameObj& go);

void InitSmokeParticle(GameObj& go);
