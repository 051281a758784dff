// The maker's own adverts: a catalogue from the advert server, the pictures that it names, and the turns in
// which they are shown. Only pictures are fetched, and only small ones. Whatever fails leaves an empty slot.
#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "LicPackage/adverts/AdItem.h"
#include "core/XmlHelper.h"
#include "platform/display/DisplayClip.h"

class AdHolder {
public:
    using Item = std::shared_ptr<AdItem>;

    // Calls back once: when all has loaded, at the first failure, or after 3 seconds while loading goes on.
    // At once when nothing is asked for.
    static void InitOnce(std::function<void()> callback);
    // Asks for the catalogue again, in place of what is still under way.
    static void ReloadIngameAds();
    // False when the edition allows no such adverts or there is no advert server.
    static bool LoadCustomAdXML();

    // The next advert in turn, 240 x 230 in the design area and scaled for the window. None when it would be
    // a panel that the edition doesn't allow or that has no links.
    static ClipPtr GetAd();

    // The advert before the game, 300 x 250; one for the full screen is fitted to the parent of `box`.
    static bool IsLoadedPreAdAvailable();
    static Item GetPreAdItem();
    static ClipPtr GetPreAdCustomClip(const DisplayClip* box);
    static void PreAdClicked();

    // Of one id that one, of two either, else none.
    static std::string ChooseSpotId(const std::vector<std::string>& ids);
    static int RandBetweenInt(int low, int high);

    inline static std::vector<Item> items, pread_items;
    inline static int adIndex = 0;  // of the item that was served last

    // Dormant: nothing in the game calls these.
    //
    // Puts the next advert into a clip, and takes it out again.
    static void AddAd(DisplayClip& parent);
    static void RemoveAd(DisplayClip& parent);
    static Item GetAdItemByName(std::string_view name);  // none when there is no such one

    // The readers of XmlHelper, under the catalogue's names for them.
    using Attribute = XmlHelper::Attribute;
    static std::string XML_GetAttrString(const Attribute& attribute, std::string_view defaultText = "") {
        return XmlHelper::GetAttrString(attribute, defaultText);
    }
    static double XML_GetAttrNumber(const Attribute& attribute, double defaultNumber = 0) {
        return XmlHelper::GetAttrNumber(attribute, defaultNumber);
    }
    static int XML_GetAttrInt(const Attribute& attribute, int defaultNumber = 0) {
        return XmlHelper::GetAttrInt(attribute, defaultNumber);
    }
    static bool XML_GetAttrBoolean(const Attribute& attribute, bool defaultValue = false) {
        return XmlHelper::GetAttrBoolean(attribute, defaultValue);
    }

    // The rectangle around a clip's pixels that aren't clear, from the upper left corner of its bounds.
    static Rectangle getVisibleBounds(DisplayClip& clip);

private:
    inline static ClipPtr currentAd;  // of AddAd
};
