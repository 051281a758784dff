// The pools of all objects that act in a level.
//
// Objects are never made during play: taking one marks a free slot as active. A full pool grows by one. Slots
// keep their address for the whole run, so pointers to objects stay valid, though their user may change.
#pragma once
#include <functional>
#include <limits>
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
    // slot comes later; what is queued meanwhile is made after the killed ones have gone, and stays queued
    // until it is cleared.
    static void ClearAddList();
    static void Update();
    static void KillObjects();
    static void DoAddList();

    static void AddToAddList(std::function<void()> request);

    // Around a step of the physics world, for the objects that have exactly one body: they note where they
    // are, and then follow it or run their slot for that.
    static void PreUpdateGOsBeforePhysics();
    static void UpdateGOsFromPhysics_Engine();
    // Puts an object where its first body is, without turning it.
    static void UpdateSingleGOsFromPhysics(GameObj& go);

    // The update of those objects that act while a walkthrough is shown.
    static void UpdateWalkthroughObjects();

    // Draws the objects of both pools that are near the screen, those of the greatest `zpos` first. Among
    // those with the same whole part, the static ones come first, and higher slots before lower ones.
    static void Render() {
        Render([] {}, -std::numeric_limits<double>::infinity());
    }
    // The same, with something else drawn behind those whose `zpos` is below `depth`.
    static void Render(const std::function<void()>& drawBetween, double depth);

    // Lookups among the objects that act, in the order of their slots (GameObjectsLookups.cpp).
    //
    // By the name of their behaviour, by the id of what they were placed as, or by that of their line.
    static GameObj* GetGameObjByName(std::string_view name);
    static GameObj* GetGameObjById(std::string_view id);
    static GameObj* GetGameObjByLineName(std::string_view lineId);

    static std::vector<GameObj*> GetGameObjListByName(std::string_view name);
    static std::vector<GameObj*> GetGameObjVectorByName(std::string_view name) {
        return GetGameObjListByName(name);
    }

    // `visit` may make objects; it reaches those whose slot comes later.
    static void ForEachActive(const std::function<void(GameObj&)>& visit);

    static int CountActive();
    static int CountByName(std::string_view name);

    inline static std::vector<std::unique_ptr<GameObj>> objs, staticObjs;

    // Dormant: nothing in the game calls these.
    //
    // Drops the free slots of the static pool, and their objects with them.
    static void CompactStatics();

    // Takes the last free slot. When there is none, it gives an object that never acts and is never drawn.
    static GameObj& AddObjAtEnd(double x, double y, double z);

    // The slot of `objs` that was taken last; -1 when there was none to take.
    inline static int lastGenIndex = -1;

    // Distances count in whole units: of those equally near, the first.
    static GameObj* GetNearestGameObjByName(std::string_view name, double x, double y);
    // Whatever is in that slot, in use or not. None when there is no such slot.
    static GameObj* GetGOByIndex(int slot);

    static std::vector<GameObj*> GetGameObjListByNameList(std::string_view namesWithCommas);
    static std::vector<GameObj*> GetGameObjListByFlag(std::string_view fieldName);

    static int CountStaticActive();
};
