// One named setting of an editable thing. Values are always texts.
#pragma once
#include <optional>
#include <string>

struct ObjParameter {
    std::string name;
    std::optional<std::string> value;  // none when neither a value nor a registered default was at hand
    bool multipleValues = false;       // stands for several differing values of a selection
    bool temporary = false;            // left out of what is stored
    std::string origVariableName;      // the owner's field that this one mirrors; empty when there is none
    std::string origVariableType = "number";
    std::optional<std::string> defaultValue;  // what SetAllDefaults restores
};
