#include "UIPackage/screens/options/UI_LanguageSelect.h"

#include <algorithm>

#include "UIPackage/UIX.h"
#include "game/SaveData.h"
#include "render/TextPackage/TextStrings.h"

namespace {

// In the order of the pictures, which are counted from 1.
constexpr std::array<std::string_view, 9> availableFlags{"en", "es", "de", "fr", "nl",
                                                         "pt", "tr", "se", "it"};

int FlagOf(int language) {
    const auto found = std::ranges::find(availableFlags, TextStrings::languageLabels.at(size_t(language)));
    return found == availableFlags.end() ? 1 : int(found - availableFlags.begin()) + 1;
}

}  // namespace

void UI_LanguageSelect::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("btn_back", "title");
    TextStrings::ReplaceInstText(Child("textTitle"), "languages");
    for (int language : TextStrings::supportedLanguages) {
        const std::string flag = Numbered("flag", language + 1);
        SetFrame(flag, FlagOf(language));
        AddButton(flag, [this, language] { Choose(language); });
    }
}

void UI_LanguageSelect::Choose(int languageID) {
    TextStrings::currentLanguage = languageID;
    TextStrings::ReplaceInstText(Child("textTitle"), "languages");
    SaveData::Save();
}
