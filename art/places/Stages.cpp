/*
 * Ties each stage to the colours of its place and to the three painters for backdrop, road and
 * verge, so that two stages can share a painter and still differ in colour.
 */
#include "art/places/Stages.h"

#include "art/places/Canyon.h"
#include "art/places/City.h"
#include "art/places/Coast.h"
#include "art/places/Forest.h"
#include "art/places/Meadow.h"
#include "art/places/Snow.h"
#include "art/places/Surfaces.h"

// The table is fixed before any code runs, so other start-up code may read it. A missing row
// doesn't compile, since the reference to a place can't be left empty.
constinit const std::array<Stage, 12> stages{{
    {Meadow::morning, Meadow::DrawMorning, Surfaces::DrawRoad, Surfaces::DrawGrass},
    {Canyon::noon, Canyon::DrawNoon, Surfaces::DrawDustyRoad, Surfaces::DrawSand},
    {Coast::day, Coast::DrawDay, Surfaces::DrawDustyRoad, Surfaces::DrawSand},
    {Forest::afternoon, Forest::DrawAfternoon, Surfaces::DrawDustyRoad, Surfaces::DrawLeaves},
    {City::dusk, City::DrawDusk, Surfaces::DrawCityRoad, Surfaces::DrawPavement},
    {Meadow::evening, Meadow::DrawEvening, Surfaces::DrawRoad, Surfaces::DrawGrass},
    {Snow::day, Snow::DrawDay, Surfaces::DrawIcyRoad, Surfaces::DrawSnow},
    {Canyon::sunset, Canyon::DrawSunset, Surfaces::DrawDustyRoad, Surfaces::DrawSand},
    {Coast::sunset, Coast::DrawSunset, Surfaces::DrawRoad, Surfaces::DrawSand},
    {Forest::dawn, Forest::DrawDawn, Surfaces::DrawWetRoad, Surfaces::DrawLeaves},
    {City::night, City::DrawNight, Surfaces::DrawCityRoad, Surfaces::DrawPavement},
    {Snow::night, Snow::DrawNight, Surfaces::DrawIcyRoad, Surfaces::DrawSnow},
}};
