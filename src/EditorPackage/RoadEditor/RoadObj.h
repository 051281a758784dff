// One thing that is drawn on the road: a billboard, or the place of a game object in the picture.
#pragma once

struct BillboardDef;
class GameObj;
struct RoadDrawSegNew;

struct RoadObj {
    double xpos = 0, ypos = 0, zpos = 0;  // across (-width to width), height, distance in segments
    double scale = 0;                     // times the billboard's own
    bool xflip = false;
    bool useAbsoluteYpos = false;  // the height doesn't follow the road's
    double zmaxmod = 0;            // a billboard shows within this percentage of the drawn distance
    int type = 0;                  // the billboard's number in the catalogue

    const BillboardDef* billboard = nullptr;  // one of these two
    GameObj* gameObject = nullptr;

    RoadDrawSegNew* rds = nullptr;  // the draw record that holds it in this frame
};
