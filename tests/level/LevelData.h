// Reads object definitions and levels of a test's own, with the game's materials and layers.
#pragma once
#include <string>

#include "core/DataFiles.h"
#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "level/GameLayers.h"
#include "level/Levels.h"
#include "level/PolyDefs.h"
#include "level/PolyMaterials.h"
#include "objects/PhysObjs.h"

// All three texts are replaced even if the caller gives none, so none of the game's own objects or
// levels get in. The replacing has to come before Load, which reads the texts, and the definitions
// before the levels, whose objects look them up.
inline void LoadLevelData(const std::string& objects = "<data/>", const std::string& levels = "<data/>",
                          const std::string& templates = "<data/>") {
    DataFiles::Replace("Objects_Data.xml", objects);
    DataFiles::Replace("Levels_Data.xml", levels);
    DataFiles::Replace("Templates_Data.xml", templates);
    ExternalData::Load([] {});
    PolyMaterials::InitOnce();
    ObjectParameters::InitOnce();
    PolyDefs::InitOnce();
    GameLayers::InitOnce();
    PhysObjs::objectDefs.InitFromXml(ExternalData::xml);
    Levels::LoadAll();
}
