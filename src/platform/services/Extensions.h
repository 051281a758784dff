// The outside services that the game can use where a platform has them. A desktop has none, and these
// stand-bys say so. Put others in their place before start-up.
#pragma once
#include <memory>

#include "platform/services/AdNetwork.h"
#include "platform/services/PhoneServices.h"
#include "platform/services/PortalServices.h"

struct Extensions {
    inline static auto heyzap = std::make_shared<AdNetwork>();
    inline static auto appSponsor = std::make_shared<AdNetwork>();
    inline static auto adBuddiz = std::make_shared<AdNetwork>();

    inline static auto ratePrompt = std::make_shared<RatePrompt>();
    inline static auto socialSharing = std::make_shared<SocialSharing>();
    inline static auto pushService = std::make_shared<PushService>();

    inline static auto browserAdverts = std::make_shared<BrowserAdverts>();
    inline static auto portalStatistics = std::make_shared<PortalStatistics>();
    inline static auto scoreboardWidget = std::make_shared<ScoreboardWidget>();
    inline static auto scoreTable = std::make_shared<ScoreTable>();
};
