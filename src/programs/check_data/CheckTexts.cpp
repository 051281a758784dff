#include "core/rules/DataRules.h"
#include "programs/check_data/Checks.h"
#include "render/TextPackage/TextStrings.h"

void CheckLetters(const DataSet& data, const XmlElement& where, std::string_view text) {
    if (!DataRules::CanBeShown(text))
        data.Complain(where, "the font lacks a letter of \"" + std::string(text) + "\"");
}

void CheckTexts(const DataSet& data) {
    data.NeedNames("textstring");
    for (const XmlElement& row : data.Rows("textstring"))
        for (const std::string_view language : TextStrings::languageLabels)
            CheckLetters(
                data, row,
                language == "en" ? row.Attribute("en").value_or("") : data.NeedText(row, language.data()));
}
