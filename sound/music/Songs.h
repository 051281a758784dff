// The compositions. They hold notes only; who plays them, and how, stands in RaceMusic.cpp and MenuMusic.cpp.
#pragma once
#include "music/Song.h"

Song WriteRaceSong();
Song WriteMenuSong();
