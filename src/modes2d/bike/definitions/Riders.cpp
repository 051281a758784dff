#include "modes2d/bike/definitions/CharDef.h"

// The skills of each add up to 300: none is the best.
std::vector<CharDef> CharDef::GetBuiltInRiders() {
    return {
        {"juno", "rider_juno", "Juno", 0, {50, 50, 50, 50, 50, 50}, "Good at everything, and knows it."},
        {"rusty", "rider_rusty", "Rusty", 0, {70, 40, 30, 45, 55, 60}, "Has never washed a bike."},
        {"pip", "rider_pip", "Pip", 1, {30, 70, 55, 75, 45, 25}, "Small, quick and late for school."},
        {"marlow", "rider_marlow", "Marlow", 0, {80, 45, 35, 30, 40, 70}, "Thinks that bends are a rumour."},
        {"odile", "rider_odile", "Odile", 1, {45, 55, 80, 50, 40, 30}, "Brakes last and still makes it."},
        {"bram", "rider_bram", "Bram", 2, {65, 30, 60, 25, 35, 85}, "Smells of petrol on Sundays, too."},
        {"tansy", "rider_tansy", "Tansy", 1, {35, 50, 40, 85, 65, 25}, "Happiest upside down."},
        {"cormac", "rider_cormac", "Cormac", 2, {75, 35, 70, 30, 30, 60}, "Rides as he drives his tractor."},
        {"isolde", "rider_isolde", "Isolde", 1, {55, 65, 45, 40, 60, 35}, "Waves to everyone she passes."},
        {"fitz", "rider_fitz", "Fitz", 0, {40, 85, 30, 55, 40, 50}, "Wins every start and few finishes."},
        {"nuala", "rider_nuala", "Nuala", 1, {50, 40, 45, 55, 85, 25}, "Takes the ground as a suggestion."},
        {"gideon", "rider_gideon", "Gideon", 2, {85, 30, 50, 25, 35, 75}, "Slow to begin, hard to stop."},
        {"wren", "rider_wren", "Wren", 1, {30, 60, 50, 70, 70, 20}, "Weighs less than her helmet."},
        {"hollis", "rider_hollis", "Hollis", 0, {60, 55, 60, 40, 40, 45}, "Reads the manual twice."},
        {"sabine", "rider_sabine", "Sabine", 1, {70, 60, 35, 45, 35, 55}, "Has a trophy room and no kitchen."},
        {"otto", "rider_otto", "Otto", 2, {45, 35, 90, 35, 45, 50}, "Taught half the field to stop."},
        {"kestrel", "rider_kestrel", "Kestrel", 1, {55, 45, 25, 65, 80, 30}, "Looks for the landing afterwards."},
        {"dunstan", "rider_dunstan", "Dunstan", 2, {60, 40, 55, 30, 25, 90}, "Brews his own nitro."},
        {"mirela", "rider_mirela", "Mirela", 1, {50, 75, 50, 50, 35, 40}, "Delivers parcels between races."},
        {"jory", "rider_jory", "Jory", 0, {35, 55, 35, 90, 55, 30}, "Counts his rolls out loud."},
        {"thea", "rider_thea", "Thea", 1, {65, 50, 65, 35, 50, 35}, "Never a scratch on her paint."},
        {"lazlo", "rider_lazlo", "Lazlo", 0, {90, 50, 20, 35, 45, 60}, "Sold his brakes for a bigger engine."},
        {"bea", "rider_bea", "Bea", 1, {40, 45, 60, 55, 50, 50}, "Brings cake for the marshals."},
        {"anselm", "rider_anselm", "Anselm", 2, {55, 25, 75, 45, 40, 60}, "Has raced since the roads were gravel."},
        {"zinnia", "rider_zinnia", "Zinnia", 1, {45, 70, 30, 60, 60, 35}, "Louder than her exhaust."},
        {"rafe", "rider_rafe", "Rafe", 0, {70, 65, 40, 40, 30, 55}, "Combs his hair at the lights."},
        {"coral", "rider_coral", "Coral", 1, {40, 50, 45, 45, 75, 45}, "Learned to jump on a surfboard."},
        {"ivo", "rider_ivo", "Ivo", 0, {50, 60, 70, 55, 35, 30}, "Measures every ramp beforehand."},
        {"perpetua", "rider_perpetua", "Perpetua", 2, {75, 45, 45, 30, 55, 50}, "Somebody's grandmother, and gaining."},
        {"milo", "rider_milo", "Milo", 0, {25, 65, 55, 60, 50, 45}, "Borrowed the bike from his sister."},
        {"vesper", "rider_vesper", "Vesper", 1, {80, 55, 30, 50, 45, 40}, "Only ever seen from behind."},
    };
}
