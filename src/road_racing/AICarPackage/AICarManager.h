// The kinds of computer-driven vehicles, and who drives them.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "road_racing/AICarPackage/AICarType.h"

class AICarBase;

// A mix of vehicles for a stretch of traffic. A type that stands twice comes twice as often.
struct AICarGroup {
    std::string name;
    std::vector<std::string> carList;
};

class AICarManager {
public:
    // Reads them from the road data, which must be loaded.
    static void InitOnce();

    // None, and a message, for a name that isn't there.
    static const AICarType* GetCarTypeByName(std::string_view name);
    static const AICarGroup* GetGroupByName(std::string_view name);
    static std::unique_ptr<AICarBase> GetInstanceFromString(std::string_view className);

    static std::string GetGroupListString();  // all names, joined by commas

    inline static std::vector<AICarType> list;
    inline static std::vector<AICarGroup> groups;
};
