/*
 * Reads the edition's settings from Services into static members and looks up editions by their
 * number. InitFromPreloader fills the list and the settings, while GetCurrentSku can fill the list
 * by itself.
 */
#include "LicPackage/LicDef.h"

#include <algorithm>
#include <stdexcept>

#include "core/Services.h"
#include "core/Utils.h"
#include "platform/web/Form.h"

namespace {

std::vector<std::string> GetList(std::string_view setting) {
    std::vector<std::string> list = Utils::Split(Services::Get(setting));
    // Drops empty parts, so a blank setting gives an empty list and not one blank ID.
    std::erase(list, "");
    return list;
}

}  // namespace

void LicDef::InitFromPreloader(const ClipPtr& root) {
    InitSkus();
    stg = root;

    authorLinks = {Services::Get("makerSite")};
    std::erase(authorLinks, "");
    AD_URL = Services::GetPage("advertHost", "Ads_Ridgeburn.php");
    MochiAdID = Services::Get("mochiAdId");
    CPMStarContentSpotIDs = GetList("contentSpotIds");
    CPMStarIntersitialsSpotIDs = GetList("interstitialSpotIds");
    peltrixHighScore_devKey = Services::Get("peltrixDeveloperKey");
    peltrixHighScore_gameKey = Services::Get("peltrixGameKey");
    tiverne_hiscore_url = Services::Get("tiverneScores");
}

std::string LicDef::GetPageParameter(std::string_view name) {
    std::string page = Services::Get("hostingPage");
    // The fragment goes first, since a question mark after the # begins no query. From
    // "page?a=1#top" the name "a" gives "1".
    page = page.substr(0, page.find('#'));
    const size_t query = page.find('?');
    return query == std::string::npos ? "" : Form::Decode(page.substr(query + 1)).Get(name);
}

const LicSku* LicDef::GetSku(int id) {
    const auto found = std::ranges::find(skus, id, &LicSku::id);
    // Points into skus, so it holds only until that vector is changed.
    return found == skus.end() ? nullptr : &*found;
}

const LicSku& LicDef::GetCurrentSku() {
    if (skus.empty()) InitSkus();  // pages are also shown without a preloader before them
    const LicSku* sku = GetSku(licensor);
    if (!sku) throw std::logic_error("this edition isn't in the list");
    return *sku;
}
