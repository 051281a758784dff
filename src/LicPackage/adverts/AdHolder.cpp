// Fetching the catalogue and its pictures.
#include "LicPackage/adverts/AdHolder.h"

#include <algorithm>
#include <utility>

#include "LicPackage/LicDef.h"
#include "core/Services.h"
#include "platform/Stage.h"
#include "platform/Xml.h"
#include "platform/web/Http.h"

namespace {

using Item = AdHolder::Item;
using enum AdItem::Type;

constexpr double longestWaitMs = 3000;  // of start-up
constexpr HttpLimits catalogueLimits{.bytes = 256 << 10}, pictureLimits{.bytes = 1 << 20};
constexpr int longestSide = 1024;  // pixels; more would hold a frame up
constexpr size_t mostRows = 32;    // of each kind

std::function<void()> initOnceCompleteCallback;
std::vector<Item> loadList;
size_t loadIndex = 0;
int urlXMLLoader = 0, pictureLoader = 0;  // the last request of each kind

void DoCompletedCallback() {
    if (const auto callback = std::exchange(initOnceCompleteCallback, nullptr)) callback();
}

Item NewItem(AdItem item = {}) {
    return std::make_shared<AdItem>(std::move(item));
}

std::string Read(const XmlElement& row, const char* attribute) {
    return XmlHelper::GetAttrString(row.Attribute(attribute));
}

Item MakeIntersitialItem() {
    return LicDef::GetCurrentSku().adtype == LicDef::ADTYPE_CPMSTAR ? NewItem({"Intersitial", intersitial})
                                                                    : NewItem();
}

// None for any other id.
Item MakeBuiltInItem(const std::string& id) {
    if (id == "OtherGames") return NewItem();
    if (id == "OtherGamesText") return NewItem({id, othergamestext});
    if (id == "Intersitial") return MakeIntersitialItem();
    if (id == "Prequel") return NewItem({id, prequel, Services::GetPage("partnerPortal", "games/velmarrow")});
    if (id == "PradonRacers")
        return NewItem({id, pradonracers, Services::GetPage("makerSite", "games.php?game=PradonRacers")});
    return nullptr;
}

// None for a row without content. It joins the pictures to load.
Item MakeCustomItem(const XmlElement& row) {
    if (Read(row, "swfurl").empty()) return nullptr;
    return loadList.emplace_back(NewItem(
        {.name = Read(row, "id"), .original_url = Read(row, "clickurl"), .swfurl = Read(row, "swfurl")}));
}

void ReadAd(const XmlElement& row) {
    if (const Item builtIn = MakeBuiltInItem(Read(row, "id"))) return AdHolder::items.push_back(builtIn);
    const Item item = MakeCustomItem(row);
    if (!item) return;
    item->url_mobile_google = Read(row, "clickurl_mobile_google");
    item->url_mobile_ios = Read(row, "clickurl_mobile_ios");
    item->url_mobile_amazon = Read(row, "clickurl_mobile_amazon");
    item->swfurl_mobile_google = Read(row, "swfurl_mobile_google");
    item->swfurl_mobile_ios = Read(row, "swfurl_mobile_ios");
    item->swfurl_mobile_amazon = Read(row, "swfurl_mobile_amazon");
    item->adtype1 = Read(row, "adtype1");
    item->adtype2 = Read(row, "adtype2");
    AdHolder::items.push_back(item);
}

void ReadPreAd(const XmlElement& row) {
    const Item item = MakeCustomItem(row);
    if (!item) return;
    item->fullScreen = XmlHelper::GetAttrBoolean(row.Attribute("fullscreen"));
    AdHolder::pread_items.push_back(item);
}

void LoadNextCustomAd();

// The first picture that fails ends the chain.
void TakePicture(const ImagePtr& picture) {
    if (!picture) return DoCompletedCallback();
    AdItem& item = *loadList[loadIndex++];
    item.picture = picture;
    item.urlLoaded = true;
    item.type = custom;
    item.url = item.original_url;
    LoadNextCustomAd();
}

void LoadNextCustomAd() {
    if (loadIndex == loadList.size()) return DoCompletedCallback();
    const AdItem& item = *loadList[loadIndex];
    for (size_t i = 0; i < loadIndex; ++i)
        if (loadList[i]->CompareSwfUrlWith(item)) return TakePicture(loadList[i]->picture);
    const auto arrived = [](const HttpReply& reply) {
        TakePicture(reply.ok ? Image::Decode(reply.body, longestSide) : nullptr);
    };
    pictureLoader = Http::Get(item.swfurl_mobile_google, arrived, pictureLimits);
}

void ReadCatalogue(const HttpReply& reply) {
    const XmlDocument catalogue(reply.ok ? reply.body : "");
    if (!catalogue.Problem().empty() || !catalogue.Root()) return DoCompletedCallback();
    loadList.clear();
    loadIndex = 0;
    AdHolder::items.clear();
    AdHolder::pread_items.clear();
    for (const XmlElement& row : catalogue.Root().Children("ad"))
        if (AdHolder::items.size() < mostRows) ReadAd(row);
    for (const XmlElement& row : catalogue.Root().Children("pread"))
        if (AdHolder::pread_items.size() < mostRows) ReadPreAd(row);
    LoadNextCustomAd();
}

}  // namespace

void AdHolder::InitOnce(std::function<void()> callback) {
    initOnceCompleteCallback = std::move(callback);
    items = {NewItem()};
    pread_items.clear();
    adIndex = 0;
    currentAd = nullptr;
    if (!LoadCustomAdXML()) return DoCompletedCallback();
    Stage::CallLater(longestWaitMs, DoCompletedCallback);
}

void AdHolder::ReloadIngameAds() {
    initOnceCompleteCallback = nullptr;
    items.clear();
    adIndex = 0;
    currentAd = nullptr;
    LoadCustomAdXML();
}

bool AdHolder::LoadCustomAdXML() {
    Http::Cancel(urlXMLLoader);
    Http::Cancel(pictureLoader);
    if (LicDef::AD_URL.empty() || !LicDef::IsRemoteAdLoadingAllowed()) return false;
    urlXMLLoader = Http::Get(LicDef::AD_URL + "?mobile=1", ReadCatalogue, catalogueLimits);
    return true;
}

Item AdHolder::GetAdItemByName(std::string_view name) {
    const auto found = std::ranges::find_if(items, [name](const Item& item) { return item->name == name; });
    return found == items.end() ? nullptr : *found;
}

Item AdHolder::GetPreAdItem() {
    return pread_items.empty() ? nullptr : pread_items.front();
}

bool AdHolder::IsLoadedPreAdAvailable() {
    return GetPreAdItem() && GetPreAdItem()->urlLoaded;
}
