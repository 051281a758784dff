// One edition of the game: whose name it carries, where its links lead and which adverts it may show. An
// empty link means that the edition has none.
#pragma once
#include <string>

#include "core/Defs.h"

struct LicSku {
    int id = 0;
    std::string name;
    int adtype = 0;  // one of LicDef's ADTYPE constants

    std::string mainLogoName = {};                        // the node that shows the logo
    std::string introName = {}, secondaryIntroName = {};  // clips that play before the game
    double introFPS = Defs::fps;
    bool scaleIntroToStage = false;

    bool allowOtherGames = false;  // adverts for the maker's other games
    bool showMoreGamesButton = true;
    bool allowRemoteAdLoading = true;
    bool skipPreloaderContinueButton = false;
    bool skipPreloader = false;
    bool allowAuthorLink = true;
    bool showDisclaimer = true;

    std::string linkURL = {}, mainLogoLinkURL = {}, secondaryIntroLinkURL = {};
    std::string facebookLinkURL = {}, twitterLinkURL = {}, downloadLinkURL = {};
    std::string mobileGamesLinkURL_Android = {}, mobileGamesLinkURL_iOS = {}, mobileGamesLinkURL_Amazon = {};
    std::string prequelLinkURL = {}, walkthroughURL = {};
};
