#include "core/XmlHelper.h"

#include <algorithm>
#include <limits>

#include "core/Utils.h"

std::string XmlHelper::GetAttrString(const Attribute& attribute, std::string_view defaultText) {
    return std::string(attribute.value_or(defaultText));
}

double XmlHelper::GetAttrNumber(const Attribute& attribute, double defaultNumber) {
    return attribute ? TextToNumber(*attribute) : defaultNumber;
}

int32_t XmlHelper::GetAttrInt(const Attribute& attribute, int32_t defaultNumber) {
    return attribute ? TextToInt(*attribute) : defaultNumber;
}

bool XmlHelper::GetAttrBoolean(const Attribute& attribute, bool defaultValue) {
    if (!attribute) return defaultValue;
    return std::ranges::equal(*attribute, std::string_view("true"),
                              [](char letter, char wanted) { return (letter | 0x20) == wanted; });
}

Point XmlHelper::GetAttrPoint(const Attribute& attribute) {
    if (!attribute) return {};
    const size_t comma = attribute->find(',');
    if (comma == std::string_view::npos)
        return {TextToNumber(*attribute), std::numeric_limits<double>::quiet_NaN()};
    const std::string_view behind = attribute->substr(comma + 1);
    return {TextToNumber(attribute->substr(0, comma)), TextToNumber(behind.substr(0, behind.find(',')))};
}

void XmlHelper::ReadNumbers(const Attribute& attribute, std::span<double> numbers) {
    if (!attribute) return;
    const std::vector<std::string> pieces = Utils::Split(*attribute);
    const size_t count = std::min(pieces.size(), numbers.size());
    std::transform(pieces.begin(), pieces.begin() + std::ptrdiff_t(count), numbers.begin(), TextToNumber);
}

uint32_t XmlHelper::GetAttrColorUint(const Attribute& attribute) {
    std::string_view digits = attribute.value_or("");
    if (digits.starts_with("#"))
        digits.remove_prefix(1);
    else if (digits.starts_with("0x"))
        digits.remove_prefix(2);
    return HexToUint(digits);
}

int32_t XmlHelper::HexStringToInt(std::string_view digits) {
    return int32_t(HexToUint(digits));
}

std::string XmlHelper::Attr(std::string_view name, std::string_view value, bool leadingBlank) {
    std::string text = leadingBlank ? " " : "";
    text.append(name).append("=\"");
    for (char letter : value) {
        if (letter == '"')
            text += "&quot;";
        else if (letter == '&')
            text += "&amp;";
        else if (letter == '<')
            text += "&lt;";
        else if (letter == '>')
            text += "&gt;";
        else
            text += letter;
    }
    return text + '"';
}
