// Posts to social networks, and push notifications. A part of MobileSpecific. Both stay off until they are
// started.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <string>

#include "platform/services/PhoneServices.h"

class MobileSharing {
public:
    using Post = SocialSharing::Post;

    static void InitSocialSharing();
    inline static bool socialSharingActive = false;

    static Post CreateFacebookFeedObject(std::string name, std::string caption, std::string message,
                                         std::string description, std::string linkUrl = "",
                                         std::string imageUrl = "", Form extraParams = {});
    // A user who isn't logged in is asked to, and gets the dialog once more afterwards.
    static void FacebookFeed(const Post& post);
    static void PostTwitter(const std::string& text);

    static void InitPushService();
};
