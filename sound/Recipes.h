// Every sound that the game looks up by name has one function that makes it.
#pragma once

#include "studio/Dynamics.h"
#include "studio/Loudness.h"
#include "studio/Rooms.h"
#include "synth/Delay.h"
#include "synth/Filters.h"
#include "synth/Oscillators.h"
#include "synth/Overdrive.h"
#include "synth/PluckedString.h"

// motor_sounds.cpp
Stereo EngineLoop();
Stereo KneeScrapeLoop();
Stereo NitroStart();
Stereo NitroBoost();

// impact_sounds.cpp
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

// voice_sounds.cpp
Stereo CowMoo();
Stereo FallingScream(int variant);
Stereo FallingAway();
Stereo ManGrunt();
Stereo BirdSquawk();
Stereo BirdWings();

// signal_sounds.cpp
Stereo ButtonClick();
Stereo ScreenSwish();
Stereo UpgradeInstalled();
Stereo Achievement();
Stereo CountdownBeep();
Stereo ClockTick();
Stereo RaceWon();
Stereo CashPickup();
Stereo NitroPickup();
Stereo HealthPickup();
Stereo ColourPickup();
Stereo TimePickup();
Stereo ChestPickup();
Stereo JumpUp();
Stereo MineJump();
Stereo SwitchClack();
Stereo Portal();
Stereo TextAppears();
Stereo Parked();

// race_music.cpp, menu_music.cpp, stingers.cpp
Stereo RaceMusic();
Stereo MenuMusic();
Stereo WinStinger();
Stereo FailStinger();
