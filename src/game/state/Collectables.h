// What is picked up in side-view levels: coins, trophies and chains of cash. A part of GameVars; none of it
// is saved.
#pragma once
#include <array>
#include <cstddef>
#include <utility>
#include <vector>

class DisplayClip;
class UIX_Instance;

class Collectables {
public:
    // A coin is known by its level and its id there. The counts are the current level's.
    static void InitCoinsOnce() { coinsTable.clear(); }
    static void InitCoinsForLevel() { totalLevelCoins = currentCoinIndex = 0; }
    static void CalculateNumLevelCoinsCollected();

    // Cash that is picked up within a second of the last pays more: 10, 30, then 60.
    static int GetCashFromLevel();
    static void IncrementCashLevel();
    static void StartCashPickupTimer();
    static void UpdateCashPickupTimer();
    static void ResetCashPickupTimer() { cashPickupTimer = cashPickupLevel = 0; }

    inline static std::vector<std::pair<int, int>> coinsTable;  // level index, id
    inline static std::array<bool, 10> TrophiesCollected{};
    inline static int cashPickupTimer = 0, cashPickupLevel = 0;

protected:
    static void ResetCollectables();
    static void InitCollectablesForLevel();

public:
    // Dormant: nothing in the game calls these.
    static void CollectCoin(int id);
    static bool IsCoinCollected(int id);
    static void CalculateNumCoinsInLevel();
    static int GetTotalCoinsCollected() { return int(coinsTable.size()); }
    static int GetTotalGameCoins();  // ten a level

    static int GetNumTrophies();
    static bool HasTrophy(int index) { return TrophiesCollected.at(size_t(index)); }
    static void SetHasTrophy(int index) { TrophiesCollected.at(size_t(index)) = true; }

    // Fill in a box that counts the coins, and a shelf on which the missing trophies are dark: the clips
    // "CoinBox" and "TrophyShelf", or nodes of a page that have the same children.
    static void InitCoinBoxClip(DisplayClip& box);
    static void InitTrophiesClip(DisplayClip& shelf);
    static void UIX_InitCoinBoxClip(UIX_Instance& box);
    static void UIX_InitTrophiesClip(UIX_Instance& shelf);

    // Nothing reads these.
    inline static int totalGameCoins = 0, currentCoinIndex = 0;
    inline static int numLevelCoinsCollected = 0, totalLevelCoins = 0;
    inline static int numCashPickups = 0, totalCashPickups = 0;  // taken, and there in the level
};
