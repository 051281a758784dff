// What placed objects, lines and joints of a level have in common: an id and their settings.
#pragma once
#include <string>

#include "level/ObjParameters.h"

class EditableObjectBase {
public:
    virtual ~EditableObjectBase() = default;

    std::string prev_id;  // of the thing that this one was copied from
    std::string id;       // by which joints, switches and links refer to it
    ObjParameters objParameters;
    double xoff = 0, yoff = 0;
    std::string switchName;
    std::string classType = "base";
    double sort_zpos = 0;

protected:
    EditableObjectBase() = default;
    EditableObjectBase(const EditableObjectBase&) = default;
    EditableObjectBase& operator=(const EditableObjectBase&) = default;
};
