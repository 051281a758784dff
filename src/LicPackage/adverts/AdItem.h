// One advert of the catalogue.
#pragma once
#include <string>

#include "platform/Image.h"

struct AdItem {
    enum class Type {
        othergames,      // an empty slot
        othergamestext,  // a list of the maker's other games
        intersitial,     // of an outside service
        custom,          // a picture that has been loaded
        pradonracers,
        prequel,
        blank,
    };

    std::string name = "OtherGames";
    Type type = Type::othergames;

    // Where a click leads. While `url` is empty the advert takes no clicks; a picture gets it once it has
    // loaded.
    std::string url = {}, original_url = {};
    // Where the picture lies. Rows with the same `swfurl` share one.
    std::string swfurl = {};
    // The catalogue has both for each store. The game follows and loads those of the first.
    std::string url_mobile_google = {}, url_mobile_ios = {}, url_mobile_amazon = {};
    std::string swfurl_mobile_google = {}, swfurl_mobile_ios = {}, swfurl_mobile_amazon = {};

    std::string adtype1 = {}, adtype2 = {};  // free labels of the catalogue

    bool fullScreen = false;  // of an advert before the game
    bool urlLoaded = false;
    ImagePtr picture = {};

    bool CompareSwfUrlWith(const AdItem& other) const { return swfurl == other.swfurl; }
};
