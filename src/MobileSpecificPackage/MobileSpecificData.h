// How the services of a phone are set up. The ids stand in data/Services.xml.
#pragma once
#include <string>

#include "core/Services.h"

struct MobileSpecificData {
    inline static bool useAccelerometer = true;

    inline static bool RATEBOX_USETESTMODE = false;
    static constexpr const char* RATEBOX_TITLE = "Please Rate Ridgeburn";
    static constexpr const char* RATEBOX_TEXT = "If you're enjoying this, please give us 5 stars.";

    static std::string HEYZAP_PUBLISHER_ID() { return Services::Get("heyzapPublisherId"); }
    static std::string APPSPONSOR_ID_ANDROID() { return Services::Get("appSponsorZoneId"); }
    static std::string ADBUDDIZ_ID_ANDROID() { return Services::Get("adBuddizPublisherId"); }

    // Dormant: nothing in the game calls these.
    static std::string FACEBOOK_APP_ID() { return Services::Get("facebookAppId"); }
};
