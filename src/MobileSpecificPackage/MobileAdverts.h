// The three networks that show full-screen adverts. A part of MobileSpecific; AdMediator gives them their
// turns.
#pragma once
#include <functional>
#include <memory>
#include <string>

#include "platform/services/AdNetwork.h"

class MobileAdverts {
public:
    // Each shows nothing when its network has nothing ready.
    static void Heyzap_ShowIntersitial();
    static void AppSponsor_ShowIntersitial();
    static void AdBuddiz_ShowIntersitial();

    // A fresh interstitial in place of the last.
    static void ReloadAppSponsor();

protected:
    static void InitHeyzap();
    static void InitAdBuddiz();

public:
    // Dormant: nothing in the game calls these.
    //
    // Adverts that the player watches for a reward. The callback runs once, when the outcome is known.
    using RewardCallback = std::function<void(bool earned, const std::string& detail)>;
    static bool Heyzap_IsIncentivizedAvailable();
    static void Heyzap_ShowIncentivized(RewardCallback callback);
    static bool AppSponsor_IsIncentivizedReady();
    static void AppSponsor_ShowIncentivized(RewardCallback callback);
    inline static std::shared_ptr<Advert> appSponsorRewardAd;  // none until a game has a reward to give

    // For whoever shows that network's videos: keeps one in store.
    static void HeyzapVideoAdEventCB(Advert& video, Advert::Event event);
};
