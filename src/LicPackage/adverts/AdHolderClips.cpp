// The adverts as clips.
#include <algorithm>
#include <cmath>
#include <utility>

#include "LicPackage/LicDef.h"
#include "LicPackage/adverts/AdHolder.h"
#include "LicPackage/adverts/OtherGames.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "platform/Desktop.h"
#include "platform/display/Boxes.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/Display.h"
#include "platform/services/Extensions.h"

namespace {

// The picture is stretched to that size. Empty while it isn't loaded.
ClipPtr GetCustomClip(const AdItem& item, double width, double height) {
    // Width and height are scaled apart, so proportions aren't kept: a picture of 600 x 460 pixels
    // gets the factors 0.4 and 0.5 to fill 240 x 230.
    const ClipPtr clip = DisplayClip::Make();
    if (item.picture)
        clip->graphics.DrawImage(
            item.picture, {width / item.picture->Width(), 0, 0, height / item.picture->Height(), 0, 0});
    return clip;
}

// Weak, so that this note doesn't keep the clip alive. A newer interstitial takes its place.
std::weak_ptr<DisplayClip> contentAdvert;  // the outside service's, within the last interstitial

ClipPtr GetIntersitialClip_CPMStar() {
    const ClipPtr clip = DisplayClip::Make();
    const std::string spotId = AdHolder::ChooseSpotId(LicDef::CPMStarIntersitialsSpotIDs);
    contentAdvert = clip->AddChild(Extensions::browserAdverts->MakeContentAdvert(spotId));
    return clip;
}

// Only one service has such adverts.
ClipPtr GetIntersitialClip() {
    return GetIntersitialClip_CPMStar();
}

// The service may hold on to its clip, and must see that it is no longer shown.
void RemoveIntersitialClip(DisplayClip& holder) {
    // Taking the note and emptying it is one step. It gives null when no interstitial was made or
    // its clip is gone.
    holder.RemoveChild(std::exchange(contentAdvert, {}).lock());
}

ClipPtr GetPrequelClip() {
    return ClipLibrary::Create("PrequelAd");
}

ClipPtr GetBlankClip() {
    return DisplayClip::Make();
}

// That game has no picture yet.
ClipPtr GetPradonRacersClip() {
    return GetBlankClip();
}

// The address is the clip's own: the list may have been loaded anew since the clip was made.
void AdClicked(DisplayEvent& event) {
    Desktop::OpenLink(event.currentTarget->State<AdItem>().url_mobile_google);
}

// An item whose picture hasn't loaded still has the type othergames and falls to the blank clip.
// The text panel may give no clip at all, which GetAd passes on.
ClipPtr MakeClip(const AdItem& item) {
    switch (item.type) {
        case AdItem::Type::othergamestext:
            return OtherGames::GetOtherGamesClip(4, OtherGames::Style::Text);
        case AdItem::Type::intersitial:
            return GetIntersitialClip();
        case AdItem::Type::prequel:
            return GetPrequelClip();
        case AdItem::Type::pradonracers:
            return GetPradonRacersClip();
        case AdItem::Type::custom:
            return GetCustomClip(item, 240, 230);
        default:
            return GetBlankClip();
    }
}

}  // namespace

int AdHolder::RandBetweenInt(int low, int high) {
    return Utils::RandBetweenInt(low, high);
}

std::string AdHolder::ChooseSpotId(const std::vector<std::string>& ids) {
    // A draw of 499 takes the first id and one of 500 the second. Three or more ids give an empty
    // text, as none do.
    if (ids.size() == 2) return ids[RandBetweenInt(0, 1000) < 500 ? 0 : 1];
    return ids.size() == 1 ? ids[0] : "";
}

ClipPtr AdHolder::GetAd() {
    // A reload or a catalogue without usable rows can leave the list empty, and the remainder
    // below must not divide by 0.
    if (items.empty()) items.push_back(std::make_shared<AdItem>());
    // Steps before serving: from the starting index 0, three items are served as 1, 2, 0. The turn
    // is used up even if no clip comes of it.
    adIndex = (adIndex + 1) % int(items.size());
    const AdItem& item = *items[size_t(adIndex)];
    const ClipPtr clip = MakeClip(item);
    if (!clip) return nullptr;
    ScreenSize::ScaleClip(*clip);
    if (item.url.empty()) return clip;

    // The parts inside take no mouse events, so the whole advert acts as one button.
    clip->mouseChildren = false;
    clip->useHandCursor = true;
    clip->State<AdItem>() = item;
    clip->On(EventType::Click, AdClicked);
    return clip;
}

// Holds one advert at a time, so RemoveAd has to be called before the next one is added.
void AdHolder::AddAd(DisplayClip& parent) {
    currentAd = parent.AddChild(GetAd());
}

void AdHolder::RemoveAd(DisplayClip& parent) {
    if (!currentAd) return;
    // The service's clip leaves its holder first, while currentAd still points to it. Emptying
    // currentAd afterwards makes a second call harmless.
    RemoveIntersitialClip(*currentAd);
    parent.RemoveChild(std::exchange(currentAd, nullptr));
}

ClipPtr AdHolder::GetPreAdCustomClip(const DisplayClip* box) {
    constexpr double width = 300, height = 250, margin = 45;
    // An empty clip instead of none lets the caller add the result without a check.
    if (!IsLoadedPreAdAvailable()) return DisplayClip::Make();
    const ClipPtr clip = GetCustomClip(*GetPreAdItem(), width, height);
    if (!GetPreAdItem()->fullScreen || !box) return clip;

    // The smaller factor makes the whole picture fit. In an area of 900 x 590, across is 3 and
    // down is (590 - 90) / 250 = 2, so the picture becomes 600 x 500 and is placed at 150, 45.
    // When the width is the tighter side, it starts at the upper left corner.
    const double across = Defs::displayarea_w / width, down = (Defs::displayarea_h - 2 * margin) / height;
    clip->scaleX = clip->scaleY = std::min(across, down);
    // The clip will be a child of the box, so the box's own position is taken off to count from
    // the parent's corner.
    clip->x = -box->x + (across > down ? (Defs::displayarea_w - width * down) / 2 : 0);
    clip->y = -box->y + (across > down ? margin : 0);
    return clip;
}

void AdHolder::PreAdClicked() {
    if (const Item item = GetPreAdItem()) Desktop::OpenLink(item->url);
}

Rectangle AdHolder::getVisibleBounds(DisplayClip& clip) {
    const Rectangle bounds = clip.GetBounds();
    // Rounded up, so that a part of a pixel at the edge isn't cut off: a width of 10.2 gives 11
    // pixels.
    Image picture(int(std::ceil(bounds.width)), int(std::ceil(bounds.height)));
    // Moves the corner of the bounds to 0, 0, since content may lie at negative coordinates,
    // outside the picture.
    Display::Draw(clip, picture, {1, 0, 0, 1, -bounds.x, -bounds.y});
    Rectangle seen;
    // Visits each pixel, so the cost grows with the area. Pixels at 3, 2 and 5, 4 give a rectangle
    // at 3, 2 of 3 x 3. A clip that is wholly clear leaves it empty.
    for (int y = 0; y < picture.Height(); ++y)
        for (int x = 0; x < picture.Width(); ++x)
            if (picture.GetPixel(x, y) != 0) seen = Boxes::Union(seen, {double(x), double(y), 1, 1});
    return seen;
}
