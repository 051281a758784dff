// One entry of the preparing list: a drawing or a bitmap font that the game needs.
#pragma once
#include <string>

struct PreparingModifier;

struct PreparingObject {
    std::string type;  // "gfx", "font" or "skip"
    std::string name;
    const PreparingModifier* modifier = nullptr;

    // Of a font: the name of its metrics file.
    std::string fontXMLClass = "";
};
