/*
 * Holds the networks' adverts ready and shows them on request. The Init functions create the
 * adverts and fetch the interstitials; after that, Heyzap's events fetch the next one, while
 * AppSponsor's interstitial is replaced as a whole by ReloadAppSponsor. A request for a rewarded
 * advert leaves its callback in incentivizedCB, where the advert's event handler picks it up.
 */
#include "MobileSpecificPackage/MobileAdverts.h"

#include <optional>
#include <utility>

#include "MobileSpecificPackage/MobileSpecificData.h"
#include "platform/services/Extensions.h"

namespace {

using enum Advert::Event;

// Null until they are created, which is why each use from outside tests them first.
std::shared_ptr<Advert> heyzapAd, heyzapRewardAd, appSponsorAd, adBuddizAd;
// Both networks share this one slot, so just one rewarded advert can be waited for at a time.
MobileAdverts::RewardCallback incentivizedCB;

bool IsReady(const std::shared_ptr<Advert>& advert) {
    return advert && advert->IsReady();
}

// Whether an event counts as a reward earned. None for those that say nothing of a showing.
std::optional<bool> OutcomeOf(Advert::Event event) {
    if (event == Failed || event == Hidden || event == IncentiveIncomplete) return false;
    if (event == Shown || event == IncentiveCompleted || event == Clicked) return true;
    return std::nullopt;
}

void IncentivizedAd_Respond(bool earned, const std::string& detail) {
    // The slot is emptied before the call. A further event of the same showing then finds nothing
    // to call, and a callback that asks for another advert doesn't have its new request wiped out.
    if (const auto callback = std::exchange(incentivizedCB, nullptr)) callback(earned, detail);
}

// A fetch that failed isn't tried again.
void HeyzapEventCB(Advert::Event event, const std::string&) {
    // Only whether there is an outcome matters here: false leads to a fetch just as true does.
    if (OutcomeOf(event).has_value()) heyzapAd->Fetch();
}

void HeyzapIncentivzedCallback(Advert::Event event, const std::string& type) {
    const std::optional<bool> earned = OutcomeOf(event);
    if (!earned.has_value()) return;
    // The next advert is requested before the callback runs, so the order holds even if the
    // callback asks for one straight away.
    heyzapRewardAd->Fetch();
    IncentivizedAd_Respond(*earned, type);
}

void AppSponsorRewardAd_eventReceived(Advert::Event event, const std::string&) {
    if (event == RewardEnded)
        IncentivizedAd_Respond(true, MobileAdverts::appSponsorRewardAd->GetRewardStatus());
}

}  // namespace

void MobileAdverts::InitHeyzap() {
    constexpr int noAutomaticFetching = 1;
    Extensions::heyzap->Start(MobileSpecificData::HEYZAP_PUBLISHER_ID(), noAutomaticFetching);
    heyzapAd = Extensions::heyzap->NewAdvert(Advert::Kind::Interstitial, "");
    heyzapRewardAd = Extensions::heyzap->NewAdvert(Advert::Kind::Rewarded, "");
    // The handler is set before the fetch, so that no event of the fetch can be missed.
    heyzapAd->onEvent = HeyzapEventCB;
    heyzapAd->Fetch();
}

void MobileAdverts::InitAdBuddiz() {
    Extensions::adBuddiz->Start(MobileSpecificData::ADBUDDIZ_ID_ANDROID(), 0);
    adBuddizAd = Extensions::adBuddiz->NewAdvert(Advert::Kind::Interstitial, "");
    adBuddizAd->Fetch();
}

void MobileAdverts::ReloadAppSponsor() {
    appSponsorAd = Extensions::appSponsor->NewAdvert(Advert::Kind::Interstitial,
                                                     MobileSpecificData::APPSPONSOR_ID_ANDROID());
    appSponsorAd->Fetch();
}

void MobileAdverts::Heyzap_ShowIntersitial() {
    if (IsReady(heyzapAd)) heyzapAd->Show();
}

void MobileAdverts::AppSponsor_ShowIntersitial() {
    if (IsReady(appSponsorAd)) appSponsorAd->Show();
}

// This network decides for itself.
void MobileAdverts::AdBuddiz_ShowIntersitial() {
    if (adBuddizAd) adBuddizAd->Show();
}

bool MobileAdverts::Heyzap_IsIncentivizedAvailable() {
    return IsReady(heyzapRewardAd);
}

void MobileAdverts::Heyzap_ShowIncentivized(RewardCallback callback) {
    // Stored before the test for an advert, because IncentivizedAd_Respond takes the callback from
    // the slot: without an advert it is called at once with false.
    incentivizedCB = std::move(callback);
    if (!heyzapRewardAd) return IncentivizedAd_Respond(false, "");
    heyzapRewardAd->onEvent = HeyzapIncentivzedCallback;
    heyzapRewardAd->Show();
}

bool MobileAdverts::AppSponsor_IsIncentivizedReady() {
    return IsReady(appSponsorRewardAd);
}

void MobileAdverts::AppSponsor_ShowIncentivized(RewardCallback callback) {
    incentivizedCB = std::move(callback);
    if (!appSponsorRewardAd) return IncentivizedAd_Respond(false, "");
    appSponsorRewardAd->onEvent = AppSponsorRewardAd_eventReceived;
    appSponsorRewardAd->Show();
}

// Works on the advert passed in, not on those held here, so the caller's own video is the one that
// is refilled.
void MobileAdverts::HeyzapVideoAdEventCB(Advert& video, Advert::Event event) {
    if (OutcomeOf(event).has_value()) video.Fetch();
}
