// An object of the pools.
//
// A definition names the init function that gives it its behaviour. See InitFunctions.h for how to add one.
#pragma once
#include <string_view>

#include "road_racing/GameObj_Road.h"

class GameObj : public GameObj_Road {
public:
    // Calls the init function of that name. An empty name does nothing; one that nobody has prints a debug
    // message and leaves an object without behaviour.
    void CallInitFunction(std::string_view functionName);

    static bool HasInitFunction(std::string_view functionName);
};
