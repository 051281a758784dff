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
constexpr HttpLimits pictureLimits{.bytes = 1 << 20};
constexpr int longestSide = 1024;  // pixels
constexpr size_t mostRows = 32;    // of each kind

// What the rows of a catalogue say.
struct Catalogue {
    std::vector<AdItem> ads, preads;
};

std::function<void()> initOnceCompleteCallback;
// Shares its items with the lists of AdHolder, so a picture stored through it shows up there. The
// items before loadIndex have their pictures; the one at loadIndex is next.
std::vector<Item> loadList;
size_t loadIndex = 0;
int urlXMLLoader = 0, pictureLoader = 0;  // the last request of each kind

// Completion, failure and the timer of InitOnce all end here, and the first to come wins. The
// callback is taken out before it runs, so the later ones find nothing to call.
void DoCompletedCallback() {
    if (const auto callback = std::exchange(initOnceCompleteCallback, nullptr)) callback();
}

Item NewItem(AdItem item = {}) {
    return std::make_shared<AdItem>(std::move(item));
}

std::string Read(const XmlElement& row, const char* attribute) {
    return XmlHelper::GetAttrString(row.Attribute(attribute));
}

AdItem ReadRow(const XmlElement& row) {
    return {.name = Read(row, "id"), .original_url = Read(row, "clickurl"), .swfurl = Read(row, "swfurl")};
}

AdItem ReadAd(const XmlElement& row) {
    AdItem item = ReadRow(row);
    item.url_mobile_google = Read(row, "clickurl_mobile_google");
    item.url_mobile_ios = Read(row, "clickurl_mobile_ios");
    item.url_mobile_amazon = Read(row, "clickurl_mobile_amazon");
    item.swfurl_mobile_google = Read(row, "swfurl_mobile_google");
    item.swfurl_mobile_ios = Read(row, "swfurl_mobile_ios");
    item.swfurl_mobile_amazon = Read(row, "swfurl_mobile_amazon");
    item.adtype1 = Read(row, "adtype1");
    item.adtype2 = Read(row, "adtype2");
    return item;
}

AdItem ReadPreAd(const XmlElement& row) {
    AdItem item = ReadRow(row);
    item.fullScreen = XmlHelper::GetAttrBoolean(row.Attribute("fullscreen"));
    return item;
}

std::optional<Catalogue> ReadCatalogue(const std::string& text) {
    const XmlDocument document(text);
    // A text that can't be read gives no catalogue, which counts as a failure. A readable one
    // without rows is a success with two empty lists.
    if (!document.Problem().empty() || !document.Root()) return {};
    Catalogue catalogue;
    for (const XmlElement& row : document.Root().Children("ad")) catalogue.ads.push_back(ReadAd(row));
    for (const XmlElement& row : document.Root().Children("pread"))
        catalogue.preads.push_back(ReadPreAd(row));
    return catalogue;
}

std::optional<ImagePtr> ReadPicture(const std::string& file) {
    const ImagePtr picture = Image::Decode(file, longestSide);
    return picture ? std::optional(picture) : std::nullopt;
}

// In editions without that service the row still makes an item, an empty slot, so its turn is kept
// but shows nothing.
Item MakeIntersitialItem() {
    return LicDef::GetCurrentSku().adtype == LicDef::ADTYPE_CPMSTAR ? NewItem({"Intersitial", intersitial})
                                                                    : NewItem();
}

// None for any other id.
Item MakeBuiltInItem(const std::string& id) {
    // The braces fill name, type and url in the order of AdItem. The first three ids get no url,
    // so their clips take no clicks from GetAd.
    if (id == "OtherGames") return NewItem();
    if (id == "OtherGamesText") return NewItem({id, othergamestext});
    if (id == "Intersitial") return MakeIntersitialItem();
    if (id == "Prequel") return NewItem({id, prequel, Services::GetPage("partnerPortal", "games/velmarrow")});
    if (id == "PradonRacers")
        return NewItem({id, pradonracers, Services::GetPage("makerSite", "games.php?game=PradonRacers")});
    return nullptr;
}

// None for a row without content. It joins the pictures to load.
Item MakeCustomItem(const AdItem& row) {
    // The same shared item goes to loadList and to the caller's list. Until its picture arrives it
    // has the default type and is shown as an empty slot.
    return row.swfurl.empty() ? nullptr : loadList.emplace_back(NewItem(row));
}

// Rows that make no item don't count.
void AddItems(std::vector<Item>& list, const std::vector<AdItem>& rows, Item (*make)(const AdItem&)) {
    // The limit is tested before the item is made, so a row beyond it doesn't join loadList
    // either: 40 picture rows for an empty list give 32 items and 32 pictures to load. Items
    // already in the list count towards the limit.
    for (const AdItem& row : rows)
        if (const Item item = list.size() < mostRows ? make(row) : nullptr) list.push_back(item);
}

void LoadNextCustomAd();

// The first picture that fails ends the chain.
void TakePicture(std::optional<ImagePtr> picture) {
    // Later pictures aren't asked for, and their items stay empty slots. Those loaded before keep
    // their pictures.
    if (!picture) return DoCompletedCallback();
    // The index has to move on before LoadNextCustomAd, which takes it for the next item to load.
    AdItem& item = *loadList[loadIndex++];
    item.picture = *picture;
    item.urlLoaded = true;
    item.type = custom;
    item.url = item.original_url;
    LoadNextCustomAd();
}

void LoadNextCustomAd() {
    // Also the way out for a catalogue without pictures, where both numbers are 0.
    if (loadIndex == loadList.size()) return DoCompletedCallback();
    const AdItem& item = *loadList[loadIndex];
    // Whatever lies before loadIndex has loaded, so its picture can be reused without a request.
    // Rows with the pictures A, B and A lead to two requests, and the third row takes the picture
    // of the first.
    for (size_t i = 0; i < loadIndex; ++i)
        if (loadList[i]->CompareSwfUrlWith(item)) return TakePicture(loadList[i]->picture);
    pictureLoader = Http::Get(item.swfurl_mobile_google, ReadPicture, TakePicture, pictureLimits);
}

void TakeCatalogue(const std::optional<Catalogue>& catalogue) {
    // The lists stay as they were: one empty slot after InitOnce, no items after ReloadIngameAds,
    // which GetAd copes with.
    if (!catalogue) return DoCompletedCallback();
    loadList.clear();
    loadIndex = 0;
    AdHolder::items.clear();
    AddItems(AdHolder::items, catalogue->ads, [](const AdItem& row) {
        const Item builtIn = MakeBuiltInItem(row.name);
        return builtIn ? builtIn : MakeCustomItem(row);
    });
    // Behind the old ones: the first may be on the screen, and clicks ask it where they lead.
    AddItems(AdHolder::pread_items, catalogue->preads, MakeCustomItem);
    LoadNextCustomAd();
}

}  // namespace

void AdHolder::InitOnce(std::function<void()> callback) {
    initOnceCompleteCallback = std::move(callback);
    // One empty slot gives GetAd something to serve until the catalogue arrives.
    items = {NewItem()};
    pread_items.clear();
    adIndex = 0;
    currentAd = nullptr;
    if (!LoadCustomAdXML()) return DoCompletedCallback();
    // The timer ends the wait but not the loading: pictures that arrive after it still fill their
    // items.
    Stage::CallLater(longestWaitMs, DoCompletedCallback);
}

void AdHolder::ReloadIngameAds() {
    // A reload has nobody waiting for it. The adverts before the game are left in place, as the
    // first may be in use.
    initOnceCompleteCallback = nullptr;
    items.clear();
    adIndex = 0;
    currentAd = nullptr;
    LoadCustomAdXML();
}

bool AdHolder::LoadCustomAdXML() {
    // Both old requests are stopped before the checks, so that a late answer can't write into the
    // new lists, even when nothing new is asked for.
    Http::Cancel(urlXMLLoader);
    Http::Cancel(pictureLoader);
    if (LicDef::AD_URL.empty() || !LicDef::IsRemoteAdLoadingAllowed()) return false;
    urlXMLLoader = Http::Get(LicDef::AD_URL + "?mobile=1", ReadCatalogue, TakeCatalogue);
    return true;
}

Item AdHolder::GetAdItemByName(std::string_view name) {
    // Of several items with one name the first is found. The adverts before the game aren't
    // searched.
    const auto found = std::ranges::find_if(items, [name](const Item& item) { return item->name == name; });
    return found == items.end() ? nullptr : *found;
}

Item AdHolder::GetPreAdItem() {
    return pread_items.empty() ? nullptr : pread_items.front();
}

bool AdHolder::IsLoadedPreAdAvailable() {
    // An item may be listed while its picture is still on the way; that isn't enough.
    return GetPreAdItem() && GetPreAdItem()->urlLoaded;
}
