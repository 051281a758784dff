// One object, or one piece at the cursor, on its way through the definitions of the library.
//
// What is set of it stays wherever the definition has that, also when others in between lack it. The rest
// takes the definition's defaults.
#pragma once
#include <string>

#include "level/ObjParameters.h"

class PhysObj;

class DefinitionSteps {
public:
    // To the definition that stands so many places on. The library is a ring.
    void Step(std::string& typeName, ObjParameters& parameters, int places);
    void GoTo(const PhysObj& definition, std::string& typeName, ObjParameters& parameters);

private:
    ObjParameters settings;  // those of all definitions that it has come from
};
