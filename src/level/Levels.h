// All levels, in the order of data/Levels_Data.xml, and which one is current; and the editor's templates.
#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "level/Level.h"

class Levels {
public:
    // Reads the levels and then the templates. The object definitions must have been read.
    static void LoadAll();
    static void LoadTemplates();

    // Appends the level of that number in the file, with its head alone; and reads the body of one that lacks
    // it.
    static void PreLoadLevel(int index);
    static void LoadLevel(int index);
    // Appends one that no file has.
    static void AddEmptyLevel();

    // None for an index that no level has. These, and GetLevelById, see to it that the body is there.
    static Level* GetCurrent() { return GetLevel(currentIndex); }
    static Level* GetLevel(int index);
    static EdObjList* GetCurrentLevelInstances();
    static EdJointList* GetCurrentLevelJoints();
    // As it is, with or without its body.
    static Level* GetLevelLight(int index);

    // The first of that id; none when there isn't one.
    static Level* GetLevelById(std::string_view id);

    // Makes the neighbour current; the list is a ring.
    static void IncrementLevel();
    static void DecrementLevel();

    // Forgets the progress of all levels.
    static void ClearAll();

    // The progress of all levels, one behind the other. A record of an earlier version of the game can hold
    // another number of levels: what it lacks stays as it is, what it has too much is skipped.
    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record, int levelsInRecord);

    static int CountCompleteLevels();

    // A placed object that is in no level yet. The turn is in degrees.
    static std::shared_ptr<EdObj> CreateLevelObjInstanceAt(std::string_view typeName, double x, double y,
                                                           double rot, double scale,
                                                           std::string_view instanceName = "",
                                                           std::string_view parameters = "",
                                                           bool xflip = false);

    // The line of the level file with what this game alone keeps of a level.
    static std::string GetGameSpecificLevelDataXML(int index);

    inline static int currentIndex = 0;
    inline static std::vector<std::unique_ptr<Level>> list;
    inline static std::vector<std::shared_ptr<LayoutTemplate>> templates;

    // Dormant: nothing in the game calls these.
    //
    // The first of that id or name; the indices are 0 when there is none.
    static int GetLevelIndexById(std::string_view id);
    static Level* GetLevelByName(std::string_view name);  // with or without its body
    static int GetLevelIndexByName(std::string_view name);

    // Makes the last of that name current, if there is one.
    static void SetCurrentByName(std::string_view name);

    static int CountPerfectLevels();             // complete, with a rating that isn't 0
    static int GetHighestAvailableLevelIndex();  // 0 when none is
};
