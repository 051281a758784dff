// How what has been edited reaches the files of data/, and how a level is added. The console tells what each
// save has written and what is still unsaved.
#pragma once
#include <string>
#include <string_view>

class EditorSaving {
public:
    // F8: the current mode's own file if it has one, else the levels.
    static void DoSave();

    // Each asks where to put the file and proposes its place in data/.
    static void SaveLevels();
    static void SaveTemplates();
    static void SaveObjectDefinitions();
    static void SaveLayout();

    // From the first call on, closing the window asks first while anything has changed that no file holds. To
    // close it again then counts as Yes. Call it before the first change.
    static void WatchChanges();
    // Such as "the levels and the pages"; empty when there is nothing to lose.
    static std::string DescribeUnsaved();

    static std::string ExportLevelAsXml();  // the current one's element

    // Asks first.
    static void AddNewLevel();

    // Dormant: nothing in the game calls these.
    static void ExportAllLevelsAsXml();  // hands all of them to ExternalData
};
