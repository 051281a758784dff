/*
 * Reads one row of the text table and picks the wording for the language in force. An absent
 * attribute leaves its slot unset, and GetLocalisedText then falls back to English and at last to
 * the name.
 */
#include "render/TextPackage/TextString.h"

#include "core/XmlHelper.h"
#include "platform/Xml.h"
#include "render/TextPackage/TextStrings.h"

void TextString::FromXML(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    for (size_t language = 0; language < texts.size(); ++language) {
        const auto attribute = element.Attribute(TextStrings::languageLabels[language]);
        if (!attribute) continue;
        std::string text(*attribute);
        constexpr std::string_view sharpS = "ß";
        if (const size_t at = text.find(sharpS); at != std::string::npos)
            text.replace(at, sharpS.size(), "ss");
        texts[language] = text;
    }
    // Only an empty English attribute is filled here; a missing one stays unset and reaches the
    // name through value_or.
    auto& english = texts[TextStrings::LANGUAGE_EN];
    if (english && english->empty()) english = name;
}

std::string TextString::GetLocalisedText() const {
    const auto& text = texts[size_t(TextStrings::currentLanguage)];
    return text ? *text : texts[TextStrings::LANGUAGE_EN].value_or(name);
}
