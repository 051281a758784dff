// The game's texts in nine languages, from data/Texts.xml. A text is asked for by its English wording;
// capitals don't matter.
#pragma once
#include <array>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "render/TextPackage/TextString.h"

class DisplayClip;
class TextField;
class XmlDocument;

class TextStrings {
public:
    static constexpr int LANGUAGE_EN = 0, LANGUAGE_FR = 1, LANGUAGE_DE = 2, LANGUAGE_PT = 3, LANGUAGE_ES = 4,
                         LANGUAGE_NL = 5, LANGUAGE_TR = 6, LANGUAGE_SE = 7, LANGUAGE_IT = 8;
    static constexpr std::array<const char*, 9> languageLabels{"en", "fr", "de", "pt", "es",
                                                               "nl", "tr", "se", "it"};
    // Those that the player may choose.
    static constexpr std::array supportedLanguages{LANGUAGE_EN, LANGUAGE_FR, LANGUAGE_DE, LANGUAGE_PT,
                                                   LANGUAGE_ES, LANGUAGE_NL, LANGUAGE_TR, LANGUAGE_SE};
    inline static int currentLanguage = LANGUAGE_EN;

    static void InitOnce();
    static void Load(const XmlDocument& table);

    // The name itself when the table lacks it.
    static std::string GetLocalisedText(std::string_view name);

    // The row of a key in small letters; none when there is none.
    static const TextString* GetTextString(std::string_view key);

    // Translates the text of a node of the UI layout, or gives it the text of that name. A name that the
    // table lacks is shown as it is; so is one that isn't given in small letters.
    template <class Node>
    static void ReplaceInstText(Node* node, std::optional<std::string_view> name = std::nullopt) {
        if (!node) return;
        const TextString* row = GetTextString(name ? std::string(*name) : KeyOf(node->GetText()));
        if (row)
            node->SetText(row->GetLocalisedText());
        else if (name)
            node->SetText(std::string(*name));
    }

    // The same for a text field, which is then shrunk until its text fits on one line.
    static void ReplaceTextFieldText(const std::shared_ptr<TextField>& field,
                                     std::optional<std::string_view> name = std::nullopt);

    // The same for the label of an animated clip button. A name that the table lacks changes nothing.
    static void SetAnimatedButtonText(DisplayClip& button,
                                      std::optional<std::string_view> name = std::nullopt);

    inline static std::vector<TextString> list;

private:
    // Small letters, without the line break.
    static std::string KeyOf(std::string text);
    static std::string WithoutLineBreak(std::string text);

    inline static bool initialised = false;  // the table has been read

public:
    // Dormant: nothing in the game calls these.
    static const char* GetLabelFromIndex(int language) { return languageLabels.at(size_t(language)); }
};
