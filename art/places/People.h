// Those who stand beside the road.
#pragma once
#include <cstdint>

#include "core/Point.h"

class Canvas;

namespace People {

struct Person {
    uint32_t shirt, trousers, skin, hair;
    Point leftHand{-34, -96}, rightHand{34, -96};  // from the feet; shoulders are 128 up
    uint32_t cap = 0;                              // 0 leaves the head bare
    bool isSad = false;                            // the others shout
};
// About 176 high, feet at the origin, facing the road.
void DrawPerson(Canvas& canvas, const Person& person);

}  // namespace People
