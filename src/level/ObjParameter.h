// One named setting of an editable thing. Values are always texts.
#pragma once
#include <optional>
#include <string>

class ParameterOwner;

struct ObjParameter {
    // Writes the value into the owner's field that this one mirrors. A flag takes "true" and "false" alone;
    // nothing happens without a field, or for a "vector3".
    void SetOriginalValue(ParameterOwner& owner) const;

    std::string name;
    std::optional<std::string> value;  // none when neither a value nor a registered default was at hand
    bool multipleValues = false;       // stands for several differing values of a selection
    bool temporary = false;            // left out of what is stored
    std::string origVariableName;      // the owner's field that this one mirrors; empty when there is none
    std::string origVariableType = "number";  // or "int", "bool", "string", "vector3"
};
