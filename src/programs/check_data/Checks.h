// The checks of the data, one function a file. To add one, write it and give it its row in check_data.cpp.
#pragma once
#include <string>

#include "programs/check_data/DataSet.h"

void CheckVars(const DataSet& data);
void CheckObjectParams(const DataSet& data);
void CheckMaterials(const DataSet& data);
void CheckGameLayers(const DataSet& data);
void CheckPolyMaterials(const DataSet& data);
void CheckVehicles(const DataSet& data);
void CheckObjects(const DataSet& data);
void CheckBodies(const DataSet& data);
void CheckEntities(const DataSet& data);
void CheckRides(const DataSet& data);
void CheckRoad(const DataSet& data);
void CheckLevels(const DataSet& data);
void CheckServices(const DataSet& data);
void CheckAchievements(const DataSet& data);
void CheckLayout(const DataSet& data);
void CheckTexts(const DataSet& data);

// Of every set: attributes that take one of a few words, settings that are cut short, and loose text.
void CheckWords(const DataSet& data);

// Every tuning variable, setting, sound, page, screen, sprite and object that the code names must exist. Call
// it after the others, which learn the settings.
void CheckNamesInCode(const std::string& sourceFolder);

DataSet::Names GetSoundNames();
extern const DataSet::Names achievementSettings;  // of the tests of awards

// What is shown must consist of letters that the font has.
void CheckLetters(const DataSet& data, const XmlElement& where, std::string_view text);

// As in ff3b2f.
void CheckColour(const DataSet& data, const XmlElement& where, const std::string& digits);

// Reads what the data under check says of settings, materials, layers and objects into the game's own lists.
void LoadDefinitions();

// A setting of a level, as in params="path_loop=true", must be what ObjectParameters knows and allows.
void CheckSetting(const DataSet& data, const XmlElement& where, const std::string& name,
                  const std::string& value);

// The box of a road object or a billboard.
void CheckCollision(const DataSet& data, const XmlElement& collision);

// The drawing that `clip` names must exist and have the frame, counted from 1, that `frame` names.
void NeedSprite(const DataSet& data, const XmlElement& row, const char* attribute = "clip");
