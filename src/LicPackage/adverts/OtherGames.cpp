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

constexpr const char* clipsOfStyles[] = {"otherGamesClip", "otherGamesClip_TitleScreen", "otherGamesTextClip",
                                         "otherGamesClip_PauseScreen"};
constexpr int textLines = 4;

Games Choose(int count) {
    constexpr int swaps = 500;
    Games games = OtherGamesData::GetGamesList();
    std::erase_if(games, [](const OtherGamesData::Game& game) {
        return !game.select || OtherGamesData::GetLink(game.name).empty();
    });
    Utils::RandomiseArray(games, swaps).resize(size_t(std::clamp(count, 0, int(games.size()))));
    return games;
}

LicUI::Callback Open(const OtherGamesData::Game& game) {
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
void PlacePictures(DisplayClip& panel, const Games& chosen) {
    std::vector<Point> slots;
    for (const OtherGamesData::Game& game : OtherGamesData::GetGamesList()) {
        const ClipPtr button = panel.Child(game.button);
        button->visible = false;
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
    const Games chosen = Choose(style == Style::Text ? textLines : count);
    if (chosen.empty()) return nullptr;
    const ClipPtr panel = ClipLibrary::Create(clipsOfStyles[int(style)]);
    if (style == Style::Text)
        FillLines(*panel, chosen);
    else
        PlacePictures(*panel, chosen);
    return panel;
}

void OtherGames::DoLink(const std::string& address, const std::string& label) {
    Lic::DoLink(address, currentPage, label);
}
