// Puts entities back on the game layer that their definition or material names.
#pragma once
#include "EditorPackage/shell/EditorLevel.h"

class GameLayerDefaults {
public:
    // Both tell the console what is amiss.
    static void SetDefaultGameLayers(const EntityList& entities);
    static void SetAllLevelsAllObjectsDefaultGameLayers();
};
