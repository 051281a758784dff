// The table of the editions. Their addresses come from data/Services.xml.
#include "LicPackage/LicDef.h"
#include "core/Config.h"
#include "core/Services.h"

namespace {

// Takes the row by value and hands the changed copy back, so a row written in place can be
// wrapped. What the row itself gave for these four links is overwritten, while its other links
// stay: the row of Sorbend And Quorvel keeps its own secondaryIntroLinkURL.
LicSku WithMakersLinks(LicSku sku) {
    sku.linkURL = Services::Get("makerSite");
    sku.facebookLinkURL = Services::Get("makerFacebook");
    sku.twitterLinkURL = Services::Get("makerTwitter");
    sku.downloadLinkURL = Services::GetPage("makerSite", "addgame.php");
    return sku;
}

// They lead to another game of the maker.
LicSku WithStoreLinks(LicSku sku) {
    // These fields are apart from those of WithMakersLinks, so the two can be nested in either
    // order.
    sku.mobileGamesLinkURL_Android = Services::Get("androidStore");
    sku.mobileGamesLinkURL_iOS = Services::Get("iosStore");
    sku.mobileGamesLinkURL_Amazon = Services::Get("amazonStore");
    return sku;
}

// A file in the same folder as the page that hosts the game.
std::string BesideHostingPage(const std::string& file) {
    // The query and the fragment go first, since a slash within them would pass for the end of the
    // folder. For example, "play/index.html?from=a/b" is cut to "play/index.html", and its last
    // slash, at 4, gives "play/walkthrough.html".
    std::string page = Services::Get("hostingPage");
    page = page.substr(0, page.find_first_of("?#"));
    // An empty result means no link. Without this return the row would get "/walkthrough.html",
    // which looks like one.
    if (page.empty()) return "";
    const size_t slash = page.rfind('/');
    // The slashes of "//" don't end a folder. With "//" at 6 its second slash is at 7, so a last
    // slash at 7 means a bare host, and the file goes behind the whole of it. Without "//" the
    // search gives npos, which wraps to 0 when 1 is added, and a slash beyond the first character
    // counts.
    const bool hasPath = slash != std::string::npos && slash > page.find("//") + 1;
    return (hasPath ? page.substr(0, slash) : page) + "/" + file;
}

// Serves both Drumvale rows, so a change here reaches the two of them. What differs beyond id and
// name is set by InitSkus on its copy.
LicSku Drumvale(int id, const char* name) {
    // Designated initialisers have to stand in the order in which LicSku declares its fields.
    // Moving a field there means moving it in the rows too.
    return {.id = id,
            .name = name,
            .mainLogoName = "drumvale",
            .allowOtherGames = true,
            .linkURL = Services::Get("drumvaleSite"),
            .facebookLinkURL = Services::Get("drumvaleFacebook"),
            .downloadLinkURL = Services::GetPage("drumvaleSite", "games_for_your_site"),
            .prequelLinkURL = Services::GetPage("makerSite", "games.php?game=Velmarrow"),
            .walkthroughURL = Services::GetPage("makerSite", "walkthrough.php?game=Ridgeburn")};
}

// The maker's own edition. Developers skip what plays before the game.
LicSku Quorvel() {
    // Read when the table is built, so a later change of the flag needs another InitSkus to show.
    // It drives four fields together. LicAds::ShowAd tests skipPreloader before the advert type,
    // and then calls back without a screen.
    const bool skips = Config::usedebug;
    return WithStoreLinks(WithMakersLinks({.id = LicDef::LICENSOR_QUORVEL,
                                           .name = "Quorvel",
                                           .adtype = skips ? LicDef::ADTYPE_NONE : LicDef::ADTYPE_CPMSTAR,
                                           .mainLogoName = "quorvel",
                                           .introName = skips ? "" : "Intro_Quorvel",
                                           .allowOtherGames = true,
                                           .skipPreloaderContinueButton = skips,
                                           .skipPreloader = skips}));
}

}  // namespace

// Builds the table anew and replaces the old one. The addresses are read here and kept as text in
// the rows, so the services have to be loaded before this runs.
void LicDef::InitSkus() {
    // Begins as the plain Drumvale row and has to be finished before the list below, which takes a
    // copy of it.
    LicSku drumvaleOnSite = Drumvale(LICENSOR_DRUMVALE_ONSITE, "Drumvale OnSite");
    drumvaleOnSite.introName = "Intro_Drumvale";
    // With this flag the loading screen presses its own continue button once the waiting is over.
    drumvaleOnSite.skipPreloaderContinueButton = true;

    // A row names just what departs from the defaults of LicSku. Mind that these differ in
    // direction: other games are off until a row allows them, while the author link, remote
    // adverts, the disclaimer and the button for more games are on until a row forbids them. "No
    // branding" gives an id and a name, and so has no logo, intro or links, yet still allows the
    // author link.
    skus = {
        {.id = LICENSOR_DEVELOPMENT,
         .name = "Development",
         .allowOtherGames = true,
         .skipPreloaderContinueButton = true},
        WithStoreLinks(WithMakersLinks({.id = LICENSOR_SORBEND_QUORVEL,
                                        .name = "Sorbend And Quorvel",
                                        .mainLogoName = "quorvel",
                                        .introName = "Intro_Sorbend",
                                        .secondaryIntroName = "Intro_Quorvel",
                                        .introFPS = 24,
                                        .allowOtherGames = true,
                                        .skipPreloaderContinueButton = true,
                                        .secondaryIntroLinkURL = Services::Get("sorbendSite")})),
        {.id = LICENSOR_EBBET,
         .name = "Ebbet",
         .mainLogoName = "ebbet",
         .showMoreGamesButton = false,
         .allowAuthorLink = false,
         .linkURL = Services::Get("ebbetSite")},
        WithMakersLinks({.id = LICENSOR_MOBILE,
                         .name = "Mobile",
                         .mainLogoName = "quorvel",
                         .allowOtherGames = true,
                         .skipPreloaderContinueButton = true,
                         .showDisclaimer = false}),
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
         .linkURL = Services::GetPage("broskSite", "arcade/"),
         .walkthroughURL = BesideHostingPage("walkthrough.html")},
        {.id = LICENSOR_PELTRIX,
         .name = "Peltrix",
         .mainLogoName = "peltrix",
         .introName = "Intro_Peltrix",
         .skipPreloaderContinueButton = true,
         .linkURL = Services::GetPage("peltrixSite", "MoreGames"),
         .facebookLinkURL = Services::Get("peltrixFriends")},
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
         .linkURL = Services::Get("sorbendSite")},
        {.id = LICENSOR_GRISTOW,
         .name = "Gristow",
         .adtype = ADTYPE_CPMSTAR,
         .mainLogoName = "gristow",
         .linkURL = Services::Get("gristowSite")},
        {.id = LICENSOR_DUSKWIN,
         .name = "Duskwin",
         .adtype = ADTYPE_CPMSTAR,
         .mainLogoName = "duskwin",
         .introName = "Intro_Duskwin",
         .scaleIntroToStage = true,
         .linkURL = Services::Get("duskwinSite")},
    };
}
