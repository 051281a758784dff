// What the pictures of the maker's other games show, each about 60 x 60 units around the origin.
#pragma once
#include "LicPackage/adverts/OtherGamesData.h"

class Canvas;

void DrawEmblem(Canvas& canvas, OtherGamesData::Emblem emblem);
