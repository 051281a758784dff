// A rider, a bike or a bell of the side-view game, as something that the player can own.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <string>

struct BellDef;
struct BikeDef;
struct CharDef;

struct InventoryItem {
    std::string name, displayName, smallName, description;
    std::string type = "object";
    int index = 0, bikeID = 0;
    bool owned = false, beenUsed = false, used = true;

    // What it is: one of the three.
    const CharDef* charDef = nullptr;
    const BikeDef* bikeDef = nullptr;
    const BellDef* bellDef = nullptr;
};
