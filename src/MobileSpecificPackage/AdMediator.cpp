/*
 * Each call of Update takes the next entry of orderList, round and round, and has MobileSpecific
 * show that network's advert. InitOnce fills the list; while it is empty, Update counts nothing
 * and returns false.
 */
#include "MobileSpecificPackage/AdMediator.h"

#include "MobileSpecificPackage/MobileSpecific.h"
#include "core/Utils.h"

void AdMediator::InitOnce() {
    orderList = {AdMediatorType::HEYZAP, AdMediatorType::ADBUDDIZ, AdMediatorType::APPSPONSOR};
    initialSkip = totalCount = totalServed = 0;
}

bool AdMediator::Update() {
    if (orderList.empty()) return false;
    // With an initialSkip of 2 the turns run -2, -1, 0: two calls pass without an advert, and the
    // third takes the first entry.
    const int turn = totalCount++ - initialSkip;
    if (turn < 0) return false;
    const int network = orderList[size_t(turn) % orderList.size()];
    // An entry of NONE uses up its turn, but isn't counted as served.
    if (network == AdMediatorType::NONE) return false;

    ++totalServed;
    if (network == AdMediatorType::HEYZAP) MobileSpecific::Heyzap_ShowIntersitial();
    if (network == AdMediatorType::ADBUDDIZ) MobileSpecific::AdBuddiz_ShowIntersitial();
    if (network == AdMediatorType::APPSPONSOR) MobileSpecific::AppSponsor_ShowIntersitial();
    return true;
}

bool AdMediator::TestRewardAdAvailable() {
    return MobileSpecific::AppSponsor_IsIncentivizedReady();
}

void AdMediator::ShowRewardAd(const MobileAdverts::RewardCallback& callback) {
    if (TestRewardAdAvailable())
        MobileSpecific::AppSponsor_ShowIncentivized(callback);
    else
        callback(false, "");
}

std::vector<int>& AdMediator::ShuffleOrder(std::vector<int>& list, int swaps) {
    return Utils::RandomiseArray(list, swaps);
}
