// What the object mode holds at the cursor and stamps into the level with each click.
#pragma once
#include <optional>
#include <string>

#include "EditorPackage/modes/DefinitionSteps.h"
#include "level/ObjParameters.h"
#include "level/Stance.h"

struct EdPlacementObj : Stance {
    explicit EdPlacementObj(std::string name = "", std::optional<ObjParameters> parameters = {})
        : typeName(std::move(name)), objParameters(std::move(parameters)) {}

    std::string typeName;                        // the definition
    std::optional<ObjParameters> objParameters;  // in place of the definition's defaults
    DefinitionSteps steps;
    double xpos = 0, ypos = 0;
    double xoff = 0, yoff = 0;  // of its picture
};
