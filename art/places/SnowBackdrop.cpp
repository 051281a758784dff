/*
 * Paints a plain snow backdrop from sky to ground; the night reuses the day's drawing, so only the
 * colours passed in differ.
 */
#include "art/places/Snow.h"

#include "art/places/Horizon.h"

void Snow::DrawDay(Canvas& canvas, const Place& place) {
    Horizon::Sky(canvas, place);
    Horizon::Sun(canvas, place, {640, -160}, 56);
    Horizon::Hills(canvas, place.far, 30, 90, 5, 1);
    Horizon::Hills(canvas, place.near, 4, 50, 7, 2);
    Horizon::Ground(canvas, place);
}

void Snow::DrawNight(Canvas& canvas, const Place& place) {
    DrawDay(canvas, place);
}
