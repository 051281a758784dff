// The pools of all objects that act in a level.
//
// Objects are never made during play: taking one marks a free slot as active. A full pool grows by one. Slots
// keep their address for the whole run, so pointers to objects stay valid, though their user may change.
#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "objects/GameObj.h"

class GameObjects {
public:
    // Makes both pools, the first with this many slots.
    static void InitOnce(int size);

    // Frees all slots, without a word to their users.
    static void ClearAll();

    // Takes the first free slot: of the objects that act, or of those that are only drawn.
    static GameObj& AddObj(double x, double y, double z);
    static GameObj& AddStaticObj(double x, double y, double z);

    // The object step of a tick, in this order. Update reaches objects that it makes itself only when their
    // slot comes later; what is queued meanwhile is made after the killed ones have gone.
    static void ClearAddList();
    static void Update();
    static void KillObjects();
    static void DoAddList();

    static void AddToAddList(std::function<void()> request);

    // Active objects by the name of their behaviour, or by the id of what they were placed as.
    static GameObj* GetGameObjByName(std::string_view name);
    static GameObj* GetGameObjById(std::string_view id);
    static std::vector<GameObj*> GetGameObjVectorByName(std::string_view name);
    static int CountActive();

    inline static std::vector<std::unique_ptr<GameObj>> objs, staticObjs;
    inline static int lastGenIndex = -1;  // the slot that AddObj took last
};
