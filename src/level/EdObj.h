// A placed object: one instance of an object definition, somewhere in a level.
#pragma once
#include <limits>
#include <string>

#include "level/EditableObjectBase.h"

class EdObj : public EditableObjectBase {
public:
    EdObj() { classType = "obj"; }

    std::string instanceName;
    std::string typeName;  // the object definition
    // On a road x runs from -1000 at the left edge to 1000 at the right one, z along it in segments.
    double x = 0, y = 0, z = 0;
    double rot = std::numeric_limits<double>::quiet_NaN();  // degrees; road objects have none
    double scale = 1;
    bool isXFlipped = false;
    int columnID = 0;  // the road editor's column
};
