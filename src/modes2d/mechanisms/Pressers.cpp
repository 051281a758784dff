// What the switches answer to. Ball switches know a ball by its collision type, the others their presser by
// its name.
#include "objects/InitFunctions.h"

namespace {

void InitFootball(GameObj& go) {
    go.collisionType = "football";
}

void InitBeachball(GameObj& go) {
    go.collisionType = "beachball";
}

void InitMissile(GameObj& go) {
    go.name = "missile";
}

// It flies along a line and flips the plain switches that it passes.
void InitBug(GameObj& go) {
    go.CallInitFunction("InitGameObj_Path");
    go.name = "bug";
}

}  // namespace

const InitFunctions presserFunctions{{"InitFootball", InitFootball},
                                     {"InitBeachball", InitBeachball},
                                     {"InitMissile", InitMissile},
                                     {"InitBug", InitBug}};
