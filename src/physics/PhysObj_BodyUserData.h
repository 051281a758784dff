// The way back from a body to the object that owns it: the user data of all bodies of a level.
#pragma once
#include <string>

class GameObj;

struct PhysObj_BodyUserData {
    std::string type;          // the object's definition; empty for a line
    std::string bodyName;      // "wall" for a line
    int gameObjectIndex = -1;  // in the pool of the objects that act
    GameObj* gameObject = nullptr;
    GameObj* independantGO = nullptr;  // the owner, when it is in neither pool

    // Dormant: nothing in the game calls these.
    //
    // The same for another object, which the caller fills in.
    PhysObj_BodyUserData Clone() const { return {type, bodyName, gameObjectIndex, nullptr, independantGO}; }
};
