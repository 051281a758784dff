/*
 * Builds a panel of games chosen at random and sends a click on one of them to its page. A request
 * passes the edition's check and the choice before a clip is made, which is then filled with lines
 * of text or with pictures. A click carries the game's name to OtherGamesData, which finds the
 * address and comes back through DoLink here; that adds currentPage and goes on to Lic. So
 * currentPage is read at the click, not when the panel is built.
 */
#include "LicPackage/adverts/OtherGames.h"

#include <algorithm>
#include <vector>

#include "LicPackage/Lic.h"
#include "LicPackage/adverts/OtherGamesData.h"
#include "LicPackage/buttons/LicUI.h"
#include "core/Utils.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

namespace {

using Games = std::vector<OtherGamesData::Game>;

// Indexed by the number of the Style, so the order must stay that of the enum: Style::Text is 2
// and takes "otherGamesTextClip".
constexpr const char* clipsOfStyles[] = {"otherGamesClip", "otherGamesClip_TitleScreen", "otherGamesTextClip",
                                         "otherGamesClip_PauseScreen"};
// FillLines looks for the children game1 to game4 in the text clip, so another number here needs a
// clip to match.
constexpr int textLines = 4;

Games Choose(const Games& catalogue, int count) {
    constexpr int swaps = 500;
    std::vector<int> places;
    for (size_t i = 0; i < catalogue.size(); ++i)
        if (catalogue[i].select && !OtherGamesData::GetLink(catalogue[i].name).empty())
            places.push_back(int(i));
    // The clamp keeps resize from lengthening the list, which would fill it up with place 0. With
    // 10 games to choose from, a count of 4 keeps 4, 12 keeps 10 and -1 keeps none.
    OtherGames::ShuffleIntList(places, swaps).resize(size_t(std::clamp(count, 0, int(places.size()))));

    Games chosen;
    for (int place : places) chosen.push_back(catalogue[size_t(place)]);
    return chosen;
}

LicUI::Callback Open(const OtherGamesData::Game& game) {
    // The name is copied into the callback, because the list of chosen games is gone by the time
    // of a click.
    return [name = game.name](DisplayEvent&) { OtherGamesData::DoLinkFromName(name); };
}

LicUI::Callback ShowName(bool shown) {
    return [shown](DisplayEvent& event) { event.currentTarget->Child("nameHolder")->visible = shown; };
}

void FillLines(DisplayClip& panel, const Games& chosen) {
    for (size_t i = 0; i < textLines; ++i) {
        const ClipPtr line = panel.Child("game" + std::to_string(i + 1));
        line->visible = i < chosen.size();
        if (!line->visible) continue;
        line->Field("nameText")->SetText(chosen[i].display);
        line->useHandCursor = true;
        line->On(EventType::Click, Open(chosen[i]));
    }
}

// The chosen take the places of the first.
void PlacePictures(DisplayClip& panel, const Games& catalogue, const Games& chosen) {
    std::vector<Point> slots;
    for (const OtherGamesData::Game& game : catalogue) {
        const ClipPtr button = panel.Child(game.button);
        button->visible = false;
        // All places are noted in catalogue order before a button moves; a button moved earlier
        // would give its new place instead of its own. If rows 5, 0 and 9 are chosen, their
        // buttons go to the places of the first, second and third button.
        slots.push_back({button->x, button->y});
    }
    for (size_t i = 0; i < chosen.size(); ++i) {
        const ClipPtr button = panel.Child(chosen[i].button);
        button->visible = true;
        button->x = slots[i].x;
        button->y = slots[i].y;
        button->Child("nameHolder")->visible = false;
        LicUI::AddClipButton(button, Open(chosen[i]), ShowName(true), ShowName(false));
    }
}

}  // namespace

ClipPtr OtherGames::GetOtherGamesClip(int count, Style style) {
    if (!LicDef::AreOtherGamesAdsAllowed()) return nullptr;
    const Games otherGamesList = OtherGamesData::GetGamesList();
    // The text style ignores the caller's count, as its clip has a fixed number of lines.
    const Games chosen = Choose(otherGamesList, style == Style::Text ? textLines : count);
    if (chosen.empty()) return nullptr;
    const ClipPtr panel = ClipLibrary::Create(clipsOfStyles[int(style)]);
    if (style == Style::Text)
        FillLines(*panel, chosen);
    else
        PlacePictures(*panel, otherGamesList, chosen);
    return panel;
}

void OtherGames::DoLink(const std::string& address, const std::string& label) {
    Lic_DoLink(address, currentPage, label);
}

void OtherGames::Lic_DoLink(const std::string& address, const std::string& page, const std::string& extra) {
    Tracked_Link(Lic::WithEditionsReferral(address), page, extra);
}

void OtherGames::Tracked_Link(const std::string& address, const std::string& page, const std::string& extra) {
    Lic::Tracked_Link(address, page, extra);
}

int OtherGames::RandBetweenInt(int low, int high) {
    return Utils::RandBetweenInt(low, high);
}

std::vector<int>& OtherGames::ShuffleIntList(std::vector<int>& list, int swaps) {
    return Utils::ShuffleIntList(list, swaps);
}
