// Parameter texts, taken apart.
#include "core/Utils.h"

namespace {

// The key and its value; what stands behind a second equals sign doesn't count.
std::pair<std::string, std::optional<std::string>> TakeApart(std::string_view entry) {
    std::vector<std::string> parts = Utils::Split(entry, '=');
    if (parts.size() == 1) return {parts[0], std::nullopt};
    return {parts[0], parts[1]};
}

}  // namespace

void Utils::GetParams(std::string_view text) {
    paramDictionary.clear();
    paramNames.clear();
    paramValues.clear();
    if (text.empty()) return;

    const std::vector<std::string> entries = Split(text);
    for (size_t i = 0; i < entries.size(); ++i) {
        auto [key, value] = TakeApart(entries[i]);
        paramDictionary[key] = value;
        const bool behindLastComma = i + 1 == entries.size() && i > 0 && entries[i].empty();
        if (behindLastComma) break;  // the lists end with the last real entry
        paramNames.push_back(std::move(key));
        paramValues.push_back(std::move(value));
    }
}

bool Utils::GetParamExists(std::string_view key) {
    return GetParamExistsDict(paramDictionary, key);
}

std::string Utils::GetParam(std::string_view key, std::string_view defaultText) {
    const auto entry = paramDictionary.find(key);
    return entry == paramDictionary.end() ? std::string(defaultText) : entry->second.value_or("true");
}

std::string Utils::GetParamString(std::string_view key, std::string_view defaultText) {
    return GetParam(key, defaultText);
}

double Utils::GetParamNumber(std::string_view key, double defaultNumber) {
    return GetParamNumberDict(paramDictionary, key, defaultNumber);
}

int Utils::GetParamInt(std::string_view key, int defaultNumber) {
    return GetParamIntDict(paramDictionary, key, defaultNumber);
}

bool Utils::GetParamBool(std::string_view key, bool defaultValue) {
    return GetParamExists(key) ? GetParam(key) == "true" : defaultValue;
}

void Utils::PrintParams() {
    for (size_t i = 0; i < paramNames.size(); ++i) print(paramNames[i], " ", paramValues[i].value_or("true"));
}

bool Utils::GetParamExistsDict(const ParamDictionary& dictionary, std::string_view key) {
    return dictionary.contains(key);
}

double Utils::GetParamNumberDict(const ParamDictionary& dictionary, std::string_view key,
                                 double defaultNumber) {
    const auto entry = dictionary.find(key);
    return entry == dictionary.end() ? defaultNumber : TextToNumber(entry->second.value_or("true"));
}

int Utils::GetParamIntDict(const ParamDictionary& dictionary, std::string_view key, int defaultNumber) {
    return ToInt(GetParamNumberDict(dictionary, key, defaultNumber));
}
