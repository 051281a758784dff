// The kinds of computer-driven vehicles, and who drives them.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "road_racing/AICarPackage/AICarType.h"

class AICarBase;
class XmlElement;

class AICarManager {
public:
    // Reads them from the road data, which must be loaded, and then calls back.
    static void InitOnce(const std::function<void()>& callback = {});
    static void DecodeXML(const XmlElement& root);

    // Where the game is configured for it, reads the road data in the folder data/ beside the program's
    // again, and calls back when that has worked. Vehicles that are on the road keep their types.
    static void ReloadXML(const std::function<void()>& callback = {});

    // None, and a message, for a name that isn't there.
    static const AICarType* GetCarTypeByName(std::string_view name);
    static const AICarGroup* GetGroupByName(std::string_view name);
    static std::unique_ptr<AICarBase> GetInstanceFromString(std::string_view className);

    static std::string GetGroupListString();  // all names, joined by commas

    // The reference holds until the next one is added.
    static AICarType& AddCar(const std::string& name, const std::string& clipBaseName, double scale);

    inline static std::vector<AICarType> list;
    inline static std::vector<AICarGroup> groups;
    inline static double aiBaseSpeed = 0;  // the speeds of the types are multiplied by it as they are read

    // Dormant: nothing in the game calls these.
    static const AICarType* GetRandomType();  // none when there are none
};
