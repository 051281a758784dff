// A pooled object of a level.
#pragma once
#include "objects/GameObj_Base.h"

class GameObj : public GameObj_Base {};
