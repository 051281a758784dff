// What everything that acts in a level is made of: one wide record.
//
// Behaviour isn't a subclass but sits in function slots, which an init function chosen by name fills. Records
// are pooled: Init brings most fields back, and each init function sets what else it relies on.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "EditorPackage/RoadEditor/RoadObj.h"
#include "core/ColorTransform.h"
#include "objects/SimpleCollision.h"

class DisplayObj;
class RoadRender;
struct RoadDrawSegNew;

class GameObj_Base {
public:
    using Slot = std::function<void()>;

    Slot updateFunction;  // once a tick
    Slot renderFunction;  // draws the object where the pools are drawn
    // Draws the object on the road; without it the main sprite is drawn.
    std::function<void(RoadObj&, const RoadDrawSegNew&, RoadRender&)> roadRenderFunction;

    bool active = false;
    bool killed = false;
    bool visible = true;
    bool is3DObject = false;  // stands on the road

    double xpos = 0, ypos = 0, zpos = 0;  // on the road: across it, height, distance in segments
    double scale = 1;
    bool xflip = false;

    DisplayObj* dobj = nullptr;
    double frame = 0;
    ColorTransform ct;

    std::vector<SimpleCollision> collisionData;
    RoadObj roadObj;  // its entry in the picture of the road
};
