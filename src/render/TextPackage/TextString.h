// One row of the text table: a text in all languages.
#pragma once
#include <array>
#include <optional>
#include <string>

class XmlElement;

class TextString {
public:
    void FromXML(const XmlElement& element);

    // In the current language; English where the row lacks it, else the name.
    std::string GetLocalisedText() const;

    std::string name;  // the key, and the English wording

    // By language; none where the row has no such attribute.
    std::array<std::optional<std::string>, 9> texts;
};
