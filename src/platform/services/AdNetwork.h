// A phone's advert network. As it stands here it has nothing to show; a port puts its own into Extensions.
#pragma once
#include <functional>
#include <memory>
#include <string>

// A full-screen advert, which the network shows above the game by itself.
class Advert {
public:
    enum class Kind { Interstitial, Rewarded, Video };
    enum class Event {
        Available,
        FetchFailed,
        Shown,
        Clicked,
        Hidden,
        Failed,
        IncentiveIncomplete,
        IncentiveCompleted,
        RewardEnded,
    };

    virtual ~Advert() = default;
    virtual void Fetch() {}
    virtual bool IsReady() { return false; }
    virtual void Show() {}
    virtual std::string GetRewardStatus() { return ""; }

    // The network calls it between frames, when it is set, with the event and its own word for it.
    std::function<void(Event event, const std::string& type)> onEvent;
};

class AdNetwork {
public:
    virtual ~AdNetwork() = default;
    virtual void Start(const std::string& /*publisherId*/, int /*flags*/) {}

    // Never none. Only some networks have zones.
    virtual std::shared_ptr<Advert> NewAdvert(Advert::Kind, const std::string& /*zoneId*/) {
        return std::make_shared<Advert>();
    }
};
