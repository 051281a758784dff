// Gets the art ready at start-up. In the game only the font is left to make; in the art build every drawing
// on the list becomes sprites here.
#pragma once
#include <span>
#include <string>
#include <vector>

#include "render/TexturePackage/PreparingObject.h"
#include "render/TexturePackage/UIGraphic.h"

class Preparing {
public:
    static std::vector<PreparingObject>& GetPreparingList();

    // Adds the drawings of the UI layout and gives every entry its rule. Call once, before the rest.
    static void Modify(std::span<const UIGraphic> ofLayout);

    static void DoPreparingObject(const PreparingObject& entry);

private:
    static void AddInUIX(std::span<const UIGraphic> ofLayout);
    static void AddSideViewSprites();
};
