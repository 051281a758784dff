// Gets the art ready at start-up. In the game only the font is left to make; in the art build every drawing
// on the list becomes sprites here.
#pragma once
#include <span>
#include <string>
#include <vector>

#include "render/TexturePackage/PreparingObject.h"
#include "render/TexturePackage/UIGraphic.h"

class DisplayObj;

class Preparing {
public:
    static std::vector<PreparingObject>& GetPreparingList();

    // Adds the drawings of the UI layout and gives every entry its rule. Call once, before the rest.
    static void Modify(std::span<const UIGraphic> ofLayout);

    static void DoPreparingObject(const PreparingObject& entry);

    // Gives the frames the offsets that the exported bitmaps' data set has for them.
    static void ApplyExternalOffsets(DisplayObj* object);

    // A sprite that has its frames needs its drawing no more.
    static void RemoveUnwantedClip(DisplayObj* object);
    static void RemoveAllUnwantedClips();

private:
    static void AddInUIX(std::span<const UIGraphic> ofLayout);
    static void AddGameDrawings();

public:
    // Dormant: nothing in the game calls these.
    //
    // All the preparing and the pages in one go, once; with baked pages only the pages.
    static void Start(std::span<const UIGraphic> ofLayout);
};
