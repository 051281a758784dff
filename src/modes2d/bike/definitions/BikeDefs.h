// The bikes, riders and bells of the side view. Everything else knows them by their index, which may come
// from a save or a server: one beyond either end of a table gives the entry at that end.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "modes2d/bike/definitions/BikeDef.h"
#include "modes2d/bike/definitions/CharDef.h"

struct BellDef {
    std::string name, displayName, soundName;
    int index = 0;
};

class BikeDefs {
public:
    // Builds the tables, while the vehicle data set is loaded.
    static void InitOnce() { ResetEverything(); }
    static void ResetEverything();

    // None only when there are no bikes.
    static BikeDef* GetByIndex(int index);
    static BikeDef* GetPlayerBike();

    static CharDef& GetCharByIndex(int index);

    inline static std::vector<BikeDef> list;
    inline static std::vector<CharDef> charList;
    inline static std::vector<BellDef> bellList;

    // Dormant: nothing in the game calls these.
    static CharDef* GetCharByName(std::string_view name);  // none when nobody has it
    static BellDef& GetBellByIndex(int index);
};
