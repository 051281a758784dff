// The editions in which the game is published, and which one this is.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "LicPackage/LicSku.h"
#include "platform/display/DisplayClip.h"

class LicDef {
public:
    static constexpr int LICENSOR_DEVELOPMENT = 0, LICENSOR_NOBRANDING = 1, LICENSOR_GRISTOW = 2,
                         LICENSOR_DUSKWIN = 4, LICENSOR_QUORVEL = 5, LICENSOR_DRUMVALE = 6,
                         LICENSOR_DRUMVALE_ONSITE = 7, LICENSOR_BROSK = 8, LICENSOR_PELTRIX = 9,
                         LICENSOR_PELTRIX_VIRAL = 10, LICENSOR_TIVERNE = 11, LICENSOR_SORBEND = 12,
                         LICENSOR_MARRISH = 13, LICENSOR_LUNDA = 14, LICENSOR_EBBET = 15,
                         LICENSOR_MOBILE = 16, LICENSOR_HESPER = 18, LICENSOR_SORBEND_QUORVEL = 19,
                         LICENSOR_OSGROVE = 20;

    static constexpr int ADTYPE_NONE = 0, ADTYPE_MOCHI = 1, ADTYPE_MOCHI_VC = 2, ADTYPE_CPMSTAR = 3,
                         ADTYPE_EPICGAMEADS = 4;

    // Lists the editions and reads the settings. Call once, when the configuration is set.
    static void InitFromPreloader(const ClipPtr& root);
    static void InitSkus();

    // The clip on which everything stands; none before start-up.
    static const ClipPtr& GetStage() { return stg; }

    // A value of the query of the page from which the game was started; empty when there is none.
    static std::string GetPageParameter(std::string_view name);

    // None for a number that no edition has.
    static const LicSku* GetSku(int id);
    static const LicSku& GetCurrentSku();
    static int GetLicensor() { return licensor; }

    static bool AreOtherGamesAdsAllowed() { return GetCurrentSku().allowOtherGames; }
    static bool IsRemoteAdLoadingAllowed() { return GetCurrentSku().allowRemoteAdLoading; }

    inline static int licensor = LICENSOR_MOBILE;  // this edition; set it before start-up
    inline static std::vector<LicSku> skus;

    static constexpr std::string_view referralName = "ridgeburn";
    // What a link says of where it was followed: the first begins the query of an address, the second goes
    // on.
    static constexpr std::string_view referralString = "?haref=ridgeburn&src=spon&cm=ridgeburn";
    static constexpr std::string_view referralStringAnd = "&haref=ridgeburn&src=spon&cm=ridgeburn";

    // From data/Services.xml.
    inline static std::vector<std::string> authorLinks;
    inline static std::string AD_URL;  // of the advert catalogue
    inline static std::string MochiAdID;
    inline static std::vector<std::string> CPMStarContentSpotIDs, CPMStarIntersitialsSpotIDs;
    inline static std::string peltrixHighScore_devKey, peltrixHighScore_gameKey;
    inline static std::string tiverne_hiscore_url;

    static constexpr const char* MochiAdRes = "800x512";
    static constexpr int CPMStarFixedTime = 6;  // seconds for which the preloader's advert stays at least

private:
    inline static ClipPtr stg;
};
