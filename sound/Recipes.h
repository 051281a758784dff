// Every sound of the game has one function that makes it.
#pragma once
#include "studio/Stereo.h"

// effects/EngineSound.cpp
Stereo EngineLoop();

// effects/RidingSounds.cpp
Stereo KneeScrapeLoop();
Stereo NitroStart();
Stereo NitroBoost();

// effects/ImpactSounds.cpp; the variants differ as two real blows do
Stereo BodyScrape(int variant);
Stereo CarImpact(int variant);
Stereo CarCrash(int variant);
Stereo Explosion();
Stereo ObstacleKnock();
Stereo HumpThump();
Stereo Landing(int variant);
Stereo ConeKnock(int variant);
Stereo WoodSnap(int variant);
Stereo Gunshot();
Stereo MineBlast();

// effects/VoiceSounds.cpp
Stereo CowMoo();
Stereo FallingScream(int variant);
Stereo FallingAway();
Stereo ManGrunt();
Stereo BirdSquawk();
Stereo BirdWings();

// effects/MenuSounds.cpp
Stereo ButtonClick();
Stereo ScreenSwish();
Stereo UpgradeInstalled();
Stereo AchievementReached();
Stereo CountdownBeep();
Stereo ClockTick();
Stereo RaceWon();
Stereo TextAppears();

// effects/PickupSounds.cpp
Stereo CashPickup();
Stereo CoinPickup();
Stereo NitroPickup();
Stereo HealthPickup();
Stereo ColourPickup();
Stereo TimePickup();
Stereo ChestPickup();
Stereo Parked();

// effects/CourseSounds.cpp
Stereo JumpUp();
Stereo MineJump();
Stereo SwitchClack();
Stereo Portal();

// music/
Stereo RaceMusic();
Stereo MenuMusic();
Stereo WinStinger();
Stereo FailStinger();
