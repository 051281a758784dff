// A fence that flickers with sparks, and does nothing to the bike.
#include "modes2d/things/Things.h"
#include "objects/InitFunctions.h"

namespace {

void UpdateElectricFence(GameObj& go) {
    go.frame = Things::GetAnyFrame(go.dobj);
}

void InitElectricFence(GameObj& go) {
    go.updateFunction = [&go] { UpdateElectricFence(go); };
}

}  // namespace

const InitFunctions fenceFunctions{{"InitElectricFence", InitElectricFence}};
