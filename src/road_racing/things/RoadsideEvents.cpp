// What a level stages along the road without touching anybody.
#include "game/GameVars.h"
#include "objects/InitFunctions.h"

namespace {

constexpr int crossing_Waiting = 0, crossing_Driving = 1;

// A car waits unseen, and races across the road just before the player gets there.
void UpdateRoadObject_HorizCarEvent(GameObj& car) {
    constexpr double lead = 60, fromX = -4000, toX = 8000, speed = 500;
    if (car.state == crossing_Driving) {
        car.visible = true;
        car.xpos += car.xvel;
        if (car.xpos > toX) car.RemoveObject();
    } else if (GameVars::playerGO->zpos >= car.zpos - lead) {
        car.state = crossing_Driving;
        car.xpos = fromX;
        car.xvel = speed;
    }
}

void InitRoadObject_HorizCarEvent(GameObj& car) {
    car.InitRoadObject();
    car.state = crossing_Waiting;
    car.visible = false;
    car.updateFunction = [&car] { UpdateRoadObject_HorizCarEvent(car); };
}

// A mark for whoever lays out the road: it goes as soon as it has come.
void UpdateRoadObject_CarGroup(GameObj& mark) {
    mark.RemoveObject();
}

void InitRoadObject_CarGroup(GameObj& mark) {
    mark.is3DObject = true;
    mark.xpos = 0;
    mark.ypos = mark.GetGroundY();
    mark.updateFunction = [&mark] { UpdateRoadObject_CarGroup(mark); };
}

}  // namespace

const InitFunctions roadsideEventFunctions{
    {"InitRoadObject_HorizCarEvent", InitRoadObject_HorizCarEvent},
    {"InitRoadObject_CarGroup", InitRoadObject_CarGroup},
};
