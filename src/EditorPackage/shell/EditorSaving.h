// How what has been edited reaches the files of data/, and how a level is added.
#pragma once
#include <string>
#include <string_view>

class EditorSaving {
public:
    // F8: the current mode's own file if it has one, else the levels.
    static void DoSave();

    // Each asks where to put the file and proposes its place in data/. A write that fails is said in the
    // console.
    static void SaveLevels();
    static void SaveTemplates();
    static void SaveObjectDefinitions();
    static void SaveLayout();
    static void SaveFile(std::string_view dataSetName, std::string text);

    static std::string ExportLevelAsXml();  // the current one's element

    // Asks first.
    static void AddNewLevel();

    // Dormant: nothing in the game calls these.
    static void ExportAllLevelsAsXml();  // hands all of them to ExternalData
};
