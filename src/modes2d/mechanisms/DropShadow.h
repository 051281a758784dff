// The hard shadow at the lower right of moving platforms and parked cars: the frame of "carsShadows" that has
// the number of the object's own.
#pragma once
#include "core/Point.h"

class GameObj;

constexpr Point dropShadowOffset{6, 6};

void RenderWithShadow(const GameObj& go);

// From now on the object is drawn with it.
void AddDropShadow(GameObj& go, void (*render)(const GameObj&) = RenderWithShadow);

// Shadow and object, into the batch of static objects that is being built.
void AppendStaticShadowObj(const GameObj& go);
