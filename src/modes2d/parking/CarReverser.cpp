// A car that backs out of its space and drives in again, for ever. It pushes whatever is in its way.
#include "core/Ease.h"
#include "core/PointMath.h"
#include "modes2d/mechanisms/DropShadow.h"
#include "modes2d/mechanisms/Ticks.h"
#include "objects/InitFunctions.h"

namespace {

enum { state_Stopped, state_Moving, state_FirstWait };

struct Reverser {
    Point reverser_PointA, reverser_PointB;         // its space, and straight behind that
    int reverser_movetime = 0, reverser_delay = 0;  // ticks of a move, and of a stop
    bool reverser_dir = false;                      // the next move begins at B
    bool reverser_startmoving = false;              // no stop follows the first wait
};

void Stop(GameObj& go, const Reverser& car) {
    go.state = state_Stopped;
    go.timer = car.reverser_delay;
}

void PlaceOnWay(GameObj& go, const Reverser& car, double share) {
    const Point from = car.reverser_dir ? car.reverser_PointB : car.reverser_PointA;
    const Point to = car.reverser_dir ? car.reverser_PointA : car.reverser_PointB;
    const Point place = from + (to - from) * share;
    go.xpos = place.x;
    go.ypos = place.y;
}

void Move(GameObj& go, Reverser& car) {
    PlaceOnWay(go, car, Ease::Power_InOut(++go.timer / car.reverser_movetime));
    if (go.timer < car.reverser_movetime) return;
    Stop(go, car);
    car.reverser_dir = !car.reverser_dir;
}

// Without any time for a move it stays at its start.
void Wait(GameObj& go, const Reverser& car) {
    if (--go.timer > 0 || car.reverser_movetime <= 0) return;
    if (go.state == state_FirstWait && !car.reverser_startmoving) return Stop(go, car);
    go.state = state_Moving;
    go.timer = 0;
}

void UpdateCarReverser(GameObj& go, Reverser& car) {
    if (go.state == state_Moving)
        Move(go, car);
    else
        Wait(go, car);
    go.SetBodyXForm(0, go.xpos, go.ypos, go.dir);
}

void InitCarReverser(GameObj& go) {
    Utils::GetParams(go.initParams);
    const Point space{go.xpos, go.ypos};
    Reverser& car = go.kind.Add(Reverser{
        .reverser_PointA = space,
        .reverser_PointB = space + Rotated({0, Utils::GetParamNumber("reverser_distance", 100)}, go.dir),
        .reverser_movetime = GetParamTicks("reverser_movetime", 2),
        .reverser_delay = GetParamTicks("reverser_stoptime", 2),
        .reverser_dir = Utils::GetParamBool("reverser_dir"),
        .reverser_startmoving = Utils::GetParamBool("reverser_startmoving"),
    });
    go.state = state_FirstWait;
    go.timer = GetParamTicks("reverser_initialdelay", 2);
    PlaceOnWay(go, car, 0);
    go.SetBodyXForm_Immediate(0, go.xpos, go.ypos, go.dir);
    AddDropShadow(go);
    go.updateFunction = [&go, &car] { UpdateCarReverser(go, car); };
}

}  // namespace

const InitFunctions carReverserFunctions{{"InitCarReverser", InitCarReverser}};
