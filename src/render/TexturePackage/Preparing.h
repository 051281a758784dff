// Gets the art ready at start-up. In the game only the font is left to make; in the art build every drawing
// on the list becomes sprites here.
#pragma once
#include <string>
#include <vector>

#include "render/TexturePackage/PreparingObject.h"

class Preparing {
public:
    static std::vector<PreparingObject>& GetPreparingList();

    // Adds the drawings of the UI layout and gives every entry its rule. Call once, before the rest.
    static void Modify();

    static void DoPreparingObject(const PreparingObject& entry);

    // Art build: the UI layout, whose components name most drawings of the menus and the HUD.
    inline static std::string uiLayout;

    // Art build: the entries that have no drawing, a line each.
    inline static std::vector<std::string> problems;

private:
    static void AddInUIX();
};
