/*
 * Passes posts and the registration for push notifications on to the platform's services.
 * InitSocialSharing has to come first: until it finds support, FacebookFeed and PostTwitter return
 * without doing anything. A feed post from a user who isn't logged in is kept here, and
 * onFacebookEvent sends it when the login is reported.
 */
#include "MobileSpecificPackage/MobileSharing.h"

#include <utility>

#include "MobileSpecificPackage/MobileSpecificData.h"
#include "core/Utils.h"
#include "platform/services/Extensions.h"

namespace {

using PostFunction = void (*)(const MobileSharing::Post&);

// One post at most waits for the login, together with the function that sends it; a newer one
// takes its place.
PostFunction facebookAfterLoginFunction = nullptr;
MobileSharing::Post facebookAfterLoginData;

void onFacebookEvent(SocialSharing::Event event) {
    if (event != SocialSharing::Event::LoggedIn || !facebookAfterLoginFunction) return;
    // The function is cleared first, so one login sends the post once. The post goes out as a
    // copy, because FacebookFeed can come back to FacebookLoginTest and write
    // facebookAfterLoginData while it still needs its argument.
    std::exchange(facebookAfterLoginFunction, nullptr)(MobileSharing::Post(facebookAfterLoginData));
}

void onTwitterEvent(SocialSharing::Event event) {
    Utils::print("the post sheet has closed: ", int(event));
}

// Doesn't hold its caller back: FacebookFeed goes on to the dialog either way, and the login event
// calls it again.
void FacebookLoginTest(PostFunction function, const MobileSharing::Post& data) {
    if (Extensions::socialSharing->IsFacebookAuthenticated()) return;
    Extensions::socialSharing->AuthenticateWithFacebook("basic_info");
    facebookAfterLoginFunction = function;
    facebookAfterLoginData = data;
}

}  // namespace

void MobileSharing::InitSocialSharing() {
    SocialSharing& sharing = *Extensions::socialSharing;
    socialSharingActive = sharing.IsSupported();
    if (!socialSharingActive) return;
    sharing.Create();
    // Without an id just the start of Facebook is left out. The handlers are still set and sharing
    // stays active, so PostTwitter remains usable.
    if (MobileSpecificData::FACEBOOK_APP_ID() == "YOUR_FACEBOOK_APP_ID")
        Utils::print("the game has no id at the social network");
    else
        sharing.StartFacebook(MobileSpecificData::FACEBOOK_APP_ID(), "");
    sharing.onTwitterEvent = onTwitterEvent;
    sharing.onFacebookEvent = onFacebookEvent;
}

MobileSharing::Post MobileSharing::CreateFacebookFeedObject(std::string name, std::string caption,
                                                            std::string message, std::string description,
                                                            std::string linkUrl, std::string imageUrl,
                                                            Form extraParams) {
    // The values are matched by position and six of them are strings, so a swapped pair would
    // still compile.
    return {std::move(name),    std::move(caption),  std::move(message),    std::move(description),
            std::move(linkUrl), std::move(imageUrl), std::move(extraParams)};
}

void MobileSharing::FacebookFeed(const Post& post) {
    if (!socialSharingActive) return;
    FacebookLoginTest(FacebookFeed, post);
    Extensions::socialSharing->ShowFeedDialog(post);
}

void MobileSharing::PostTwitter(const std::string& text) {
    if (socialSharingActive && Extensions::socialSharing->IsTweetSheetAvailable())
        Extensions::socialSharing->ShowTweetSheet(text);
}

void MobileSharing::InitPushService() {
    PushService& push = *Extensions::pushService;
    if (!push.IsSupported() || !push.AreNotificationsAvailable()) return;
    push.Start(Services::Get("pushApplicationKey"), Services::Get("pushSecret"),
               Services::Get("pushSenderNumber"), {true, true, true});
}
