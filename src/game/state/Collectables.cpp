/*
 * Keeps the tallies of coins, trophies and cash, and writes the first two into boxes on the
 * screen. Coins are rows in one table, from which both the total and the current level's count are
 * derived. Cash works as a chain: its level picks the payment, and its timer drops the level back
 * to 0 when it runs out. For a chain to begin at 10, the payment has to be read before the level
 * is raised. The boxes come in two kinds, clips and page nodes, which share the same texts and
 * child names.
 */
#include "game/state/Collectables.h"

#include <algorithm>
#include <string>

#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "level/Levels.h"
#include "platform/display/TextField.h"

namespace {

constexpr int coinsOfLevel = 10;
// Indexed by cashPickupLevel; the array's length also sets where the chain stops climbing.
constexpr std::array cashOfChain{10, 30, 60};

std::string GetCoinsText() {
    return std::to_string(Collectables::GetTotalCoinsCollected()) + "/" +
           std::to_string(Collectables::GetTotalGameCoins());
}

std::string GetTrophiesText() {
    return std::to_string(Collectables::GetNumTrophies()) + "/" +
           std::to_string(Collectables::TrophiesCollected.size());
}

std::string GetTrophyName(int index) {
    // Children are numbered from 1 and trophies from 0: index 0 is "trophy1".
    return "trophy" + std::to_string(index + 1);
}

}  // namespace

void Collectables::ResetCollectables() {
    InitCoinsOnce();
    TrophiesCollected = {};
}

void Collectables::InitCollectablesForLevel() {
    numCashPickups = totalCashPickups = 0;
    ResetCashPickupTimer();
    InitCoinsForLevel();
}

void Collectables::CollectCoin(int id) {
    // Adds a row without looking for an equal one, so IsCoinCollected has to be asked first if a
    // coin mustn't count twice.
    coinsTable.emplace_back(Levels::currentIndex, id);
    CalculateNumLevelCoinsCollected();
}

bool Collectables::IsCoinCollected(int id) {
    // Both numbers must match, as the same id can occur in several levels.
    return std::ranges::find(coinsTable, std::pair(Levels::currentIndex, id)) != coinsTable.end();
}

void Collectables::CalculateNumLevelCoinsCollected() {
    numLevelCoinsCollected =
        int(std::ranges::count(coinsTable, Levels::currentIndex, &std::pair<int, int>::first));
}

void Collectables::CalculateNumCoinsInLevel() {
    const Level* level = Levels::GetCurrent();
    totalLevelCoins = level ? level->totalCoins : 0;
}

int Collectables::GetTotalGameCoins() {
    // With 12 levels this gives 120, whatever totalCoins the single levels name.
    totalGameCoins = int(Levels::list.size()) * coinsOfLevel;
    return totalGameCoins;
}

int Collectables::GetNumTrophies() {
    return int(std::ranges::count(TrophiesCollected, true));
}

void Collectables::InitCoinBoxClip(DisplayClip& box) {
    if (const FieldPtr count = box.Field("coinsCollected")) count->SetText(GetCoinsText());
}

void Collectables::InitTrophiesClip(DisplayClip& shelf) {
    // A child that the shelf lacks is passed over, so a shelf may show fewer trophies than there
    // are.
    for (int i = 0; i < int(TrophiesCollected.size()); ++i)
        if (const ClipPtr trophy = shelf.Child(GetTrophyName(i)))
            trophy->filter = HasTrophy(i) ? ClipFilter::None : ClipFilter::Black;
    if (const FieldPtr count = shelf.Field("numberText")) count->SetText(GetTrophiesText());
}

void Collectables::UIX_InitCoinBoxClip(UIX_Instance& box) {
    if (UIX_Instance* count = box.Child("coinsCollected")) count->SetText(GetCoinsText());
}

void Collectables::UIX_InitTrophiesClip(UIX_Instance& shelf) {
    for (int i = 0; i < int(TrophiesCollected.size()); ++i)
        if (UIX_Instance* trophy = shelf.Child(GetTrophyName(i))) trophy->blackout = !HasTrophy(i);
    if (UIX_Instance* count = shelf.Child("numberText")) count->SetText(GetTrophiesText());
}

int Collectables::GetCashFromLevel() {
    // A level outside the table pays 0 instead of reading past its end.
    const bool inChain = cashPickupLevel >= 0 && cashPickupLevel < int(cashOfChain.size());
    return inChain ? cashOfChain[size_t(cashPickupLevel)] : 0;
}

void Collectables::IncrementCashLevel() {
    // Stops at the last entry: the third pickup of a chain and all later ones pay 60.
    cashPickupLevel = std::min(cashPickupLevel + 1, int(cashOfChain.size()) - 1);
}

void Collectables::StartCashPickupTimer() {
    // One second in ticks. The chain's level isn't touched, so each pickup can start the time
    // anew.
    cashPickupTimer = int(Defs::fps);
}

void Collectables::UpdateCashPickupTimer() {
    // Can run with no chain going: the timer drops from 0 to -1 and is set straight back to 0.
    if (--cashPickupTimer <= 0) ResetCashPickupTimer();
}
