// What else a phone offers. As they stand here, none is supported; a port puts its own into Extensions.
#pragma once
#include <array>
#include <functional>
#include <string>

#include "platform/web/Form.h"

// Asks the player for stars in the store, when it sees fit.
class RatePrompt {
public:
    struct Wording {
        std::string title, text, rateLabel, laterLabel, neverLabel;
    };

    virtual ~RatePrompt() = default;
    virtual bool IsSupported() { return false; }
    // It waits for so many launches, events and days.
    virtual void Create(const std::string& /*applicationId*/, const Wording&, std::array<int, 3> /*counts*/) {
    }
    virtual void UseTestMode() {}
    virtual void IncrementEvent() {}
};

class SocialSharing {
public:
    enum class Event {
        DialogCancelled,
        DialogFailed,
        DialogFinished,
        LoggedIn,
        LoggedOut,
        LoginCancelled,
        LoginFailed,
        RequestFailed,
        RequestResponse,
    };
    struct Post {
        std::string name, caption, message, description, linkUrl, imageUrl;
        Form extraParams;
    };

    virtual ~SocialSharing() = default;
    virtual bool IsSupported() { return false; }
    virtual void Create() {}

    virtual void StartFacebook(const std::string& /*applicationId*/, const std::string& /*suffix*/) {}
    virtual bool IsFacebookAuthenticated() { return false; }
    virtual void AuthenticateWithFacebook(const std::string& /*permission*/) {}
    virtual void ShowFeedDialog(const Post&) {}

    virtual bool IsTweetSheetAvailable() { return false; }
    virtual void ShowTweetSheet(const std::string& /*text*/) {}

    std::function<void(Event)> onFacebookEvent, onTwitterEvent;
};

class PushService {
public:
    virtual ~PushService() = default;
    virtual bool IsSupported() { return false; }
    virtual bool AreNotificationsAvailable() { return false; }
    // The switches allow alerts, sounds and badges.
    virtual void Start(const std::string& /*applicationKey*/, const std::string& /*secret*/,
                       const std::string& /*senderNumber*/, std::array<bool, 3> /*switches*/) {}
};
