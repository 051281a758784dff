// The parameters that every line and polygon drawn in a level carries.
#pragma once
#include <string>
#include <vector>

class PolyDefs {
public:
    // Adds the definitions and fills the two lists. Call after ObjectParameters and PolyMaterials have begun.
    static void InitOnce();

    // What a new line or polygon begins with: names, and their values at the same places.
    inline static std::vector<std::string> instanceParams, instanceParamsDefaults;
};
