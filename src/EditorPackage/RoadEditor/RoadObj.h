// One thing that is drawn on the road: a billboard, a game object, or a placed object in the road editor.
#pragma once

struct BillboardDef;
class EdObj;
class GameObj;
struct RoadDrawSegNew;

struct RoadObj {
    double xpos = 0, ypos = 0, zpos = 0;  // across (-width to width), height, distance in segments
    double scale = 0;                     // times the billboard's own
    bool xflip = false;
    bool useAbsoluteYpos = false;  // the height doesn't follow the road's
    double zmaxmod = 0;            // a billboard shows within this percentage of the drawn distance
    int type = 0;                  // the billboard's number in the catalogue

    const BillboardDef* billboard = nullptr;  // one of these three
    const EdObj* editorObject = nullptr;
    GameObj* gameObject = nullptr;

    RoadDrawSegNew* rds = nullptr;  // the draw record that holds it in this frame
};
