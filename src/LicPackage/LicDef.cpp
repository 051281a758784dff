#include "LicPackage/LicDef.h"

#include <algorithm>
#include <stdexcept>

#include "shell/Game.h"

namespace {

const std::string makerSite = "https://quorvel.example/";
const std::string makerFacebook = "https://facebook.example/quorvel";
const std::string makerTwitter = "https://twitter.example/quorvel";
const std::string makerDownload = makerSite + "addgame.php";
const std::string drumvaleSite = "https://drumvale.example/";
const std::string sorbendSite = "https://sorbend.example/";

// Another game of the maker, in the shops.
const std::string androidShop = "https://android-shop.example/quorvel";
const std::string iosShop = "https://ios-shop.example/quorvel";
const std::string amazonShop = "https://amazon-shop.example/quorvel";

LicSku Drumvale(int id, const char* name) {
    return {.id = id,
            .name = name,
            .mainLogoName = "drumvale",
            .allowOtherGames = true,
            .linkURL = drumvaleSite,
            .facebookLinkURL = "https://facebook.example/drumvale",
            .downloadLinkURL = drumvaleSite + "games_for_your_site",
            .prequelLinkURL = makerSite + "games.php?game=Velmarrow",
            .walkthroughURL = makerSite + "walkthrough"};
}

// The maker's own edition. Developers skip what plays before the game.
LicSku Quorvel() {
    const bool skips = Game::usedebug;
    return {.id = LicDef::LICENSOR_QUORVEL,
            .name = "Quorvel",
            .adtype = skips ? LicDef::ADTYPE_NONE : LicDef::ADTYPE_CPMSTAR,
            .mainLogoName = "quorvel",
            .introName = skips ? "" : "Intro_Quorvel",
            .allowOtherGames = true,
            .skipPreloaderContinueButton = skips,
            .skipPreloader = skips,
            .linkURL = makerSite,
            .facebookLinkURL = makerFacebook,
            .twitterLinkURL = makerTwitter,
            .downloadLinkURL = makerDownload,
            .mobileGamesLinkURL_Android = androidShop,
            .mobileGamesLinkURL_iOS = iosShop,
            .mobileGamesLinkURL_Amazon = amazonShop};
}

}  // namespace

void LicDef::InitSkus() {
    LicSku drumvaleOnSite = Drumvale(LICENSOR_DRUMVALE_ONSITE, "Drumvale OnSite");
    drumvaleOnSite.introName = "Intro_Drumvale";
    drumvaleOnSite.skipPreloaderContinueButton = true;

    skus = {
        {.id = LICENSOR_DEVELOPMENT,
         .name = "Development",
         .allowOtherGames = true,
         .skipPreloaderContinueButton = true},
        {.id = LICENSOR_SORBEND_QUORVEL,
         .name = "Sorbend And Quorvel",
         .mainLogoName = "quorvel",
         .introName = "Intro_Sorbend",
         .secondaryIntroName = "Intro_Quorvel",
         .introFPS = 24,
         .allowOtherGames = true,
         .skipPreloaderContinueButton = true,
         .linkURL = makerSite,
         .secondaryIntroLinkURL = sorbendSite,
         .facebookLinkURL = makerFacebook,
         .twitterLinkURL = makerTwitter,
         .downloadLinkURL = makerDownload,
         .mobileGamesLinkURL_Android = androidShop,
         .mobileGamesLinkURL_iOS = iosShop,
         .mobileGamesLinkURL_Amazon = amazonShop},
        {.id = LICENSOR_EBBET,
         .name = "Ebbet",
         .mainLogoName = "ebbet",
         .showMoreGamesButton = false,
         .allowAuthorLink = false,
         .linkURL = "https://ebbet.example/"},
        {.id = LICENSOR_MOBILE,
         .name = "Mobile",
         .mainLogoName = "quorvel",
         .allowOtherGames = true,
         .skipPreloaderContinueButton = true,
         .showDisclaimer = false,
         .linkURL = makerSite,
         .facebookLinkURL = makerFacebook,
         .twitterLinkURL = makerTwitter,
         .downloadLinkURL = makerDownload},
        {.id = LICENSOR_HESPER,
         .name = "Hesper",
         .mainLogoName = "quorvel",
         .showMoreGamesButton = false,
         .allowRemoteAdLoading = false,
         .skipPreloaderContinueButton = true,
         .showDisclaimer = false},
        {.id = LICENSOR_OSGROVE,
         .name = "Osgrove",
         .mainLogoName = "quorvel",
         .showMoreGamesButton = false,
         .allowRemoteAdLoading = false,
         .skipPreloaderContinueButton = true,
         .allowAuthorLink = false,
         .showDisclaimer = false},
        Quorvel(),
        Drumvale(LICENSOR_DRUMVALE, "Drumvale"),
        drumvaleOnSite,
        {.id = LICENSOR_BROSK,
         .name = "Brosk",
         .mainLogoName = "brosk",
         .introName = "Intro_Brosk",
         .allowRemoteAdLoading = false,
         .allowAuthorLink = false,
         .linkURL = "https://brosk.example/arcade/",
         .walkthroughURL = "walkthrough.html"},
        {.id = LICENSOR_PELTRIX,
         .name = "Peltrix",
         .mainLogoName = "peltrix",
         .introName = "Intro_Peltrix",
         .skipPreloaderContinueButton = true,
         .linkURL = "https://peltrix.example/MoreGames",
         .facebookLinkURL = "https://friends.example/peltrix"},
        {.id = LICENSOR_LUNDA,
         .name = "Lunda",
         .mainLogoName = "lunda",
         .introName = "Intro_Lunda",
         .allowAuthorLink = false},
        {.id = LICENSOR_MARRISH, .name = "Marrish", .introName = "Intro_Marrish", .allowAuthorLink = false},
        {.id = LICENSOR_NOBRANDING, .name = "No branding"},
        {.id = LICENSOR_TIVERNE,
         .name = "Tiverne",
         .mainLogoName = "tiverne",
         .introName = "Intro_Tiverne",
         .introFPS = 30,
         .showMoreGamesButton = false,
         .allowAuthorLink = false},
        {.id = LICENSOR_SORBEND,
         .name = "Sorbend",
         .mainLogoName = "Sorbend",
         .introName = "Intro_Sorbend",
         .linkURL = sorbendSite},
        {.id = LICENSOR_GRISTOW,
         .name = "Gristow",
         .adtype = ADTYPE_CPMSTAR,
         .mainLogoName = "gristow",
         .linkURL = "https://gristow.example/"},
        {.id = LICENSOR_DUSKWIN,
         .name = "Duskwin",
         .adtype = ADTYPE_CPMSTAR,
         .mainLogoName = "duskwin",
         .introName = "Intro_Duskwin",
         .scaleIntroToStage = true,
         .linkURL = "https://duskwin.example/"},
    };
}

const LicSku* LicDef::GetSku(int id) {
    const auto found = std::ranges::find(skus, id, &LicSku::id);
    return found == skus.end() ? nullptr : &*found;
}

const LicSku& LicDef::GetCurrentSku() {
    const LicSku* sku = GetSku(licensor);
    if (!sku) throw std::logic_error("this edition isn't in the list");
    return *sku;
}
