// Clock and place texts, lists from texts, colours from texts, and messages for developers.
#include <algorithm>
#include <array>
#include <cmath>
#include <iostream>

#include "core/Defs.h"
#include "core/Utils.h"
#include "platform/Utf8.h"

std::string Utils::CounterToMinutesSecondsMilisecondsString(int ticks, bool build) {
    const int rate = int(Defs::fps);
    const int time = std::max(ticks, 0);
    const int seconds = time / rate;
    minutesString = AddLeadingZeroes(seconds / 60);
    secondsString = AddLeadingZeroes(seconds % 60);
    miliString = AddLeadingZeroes(100 * (time % rate) / rate);
    if (build) fullTimeString = minutesString + "." + secondsString + ":" + miliString;
    return fullTimeString;
}

std::string Utils::CounterToSecondsString(int ticks) {
    const int rate = int(Defs::fps), time = std::max(ticks, 0);
    return AddLeadingZeroes(time / rate) + ":" + AddLeadingZeroes(100 * (time % rate) / rate);
}

std::string Utils::CounterToMinutesSecondsString(int ticks) {
    const int seconds = std::max(ticks, 0) / int(Defs::fps);
    return AddLeadingZeroes(seconds / 60) + "." + AddLeadingZeroes(seconds % 60);
}

std::string Utils::GetCardinalString(int place) {
    constexpr std::array suffixes{"st", "nd", "rd", "th"};
    return std::to_string(place + 1) + suffixes[size_t(std::clamp(place, 0, 3))];
}

std::string Utils::AddLeadingZeroes(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

std::string Utils::NumberToString2DP(double value) {
    const double rounded = DP2(value);
    return NumberToText(rounded) + (rounded == std::trunc(rounded) ? ".00" : "");
}

std::string Utils::RemoveWhiteSpace(std::string_view text) {
    std::string result(text);
    const size_t blank = result.find(' ');
    return blank == std::string::npos ? result : result.erase(blank, 1);
}

std::vector<std::string> Utils::Split(std::string_view text, char separator) {
    std::vector<std::string> pieces;
    for (size_t end; (end = text.find(separator)) != std::string_view::npos; text.remove_prefix(end + 1))
        pieces.emplace_back(text.substr(0, end));
    pieces.emplace_back(text);
    return pieces;
}

std::vector<Point> Utils::PointArrayFromString(std::string_view text) {
    const std::vector<std::string> pieces = Split(text);
    std::vector<Point> points;
    if (pieces.size() % 2 != 0) {
        print("PointArrayFromString. Error, numpoints=", double(pieces.size()), " , string= ", text);
        return points;
    }
    for (size_t i = 0; i < pieces.size(); i += 2)
        points.push_back({TextToNumber(pieces[i]), TextToNumber(pieces[i + 1])});
    return points;
}

std::vector<int> Utils::HexArrayFromString(std::string_view text) {
    std::vector<int> digits;
    for (char16_t letter : DecodeUtf16(text))
        digits.push_back(letter >= '0' && letter <= '9' ? letter - '0' : 0);
    return digits;
}

std::optional<ColorTransform> Utils::HexStringToColorTransform(std::string_view text) {
    if (text.empty()) return std::nullopt;
    const auto offset = [text](size_t at) {
        return double(at < text.size() ? HexToUint(text.substr(at, 2)) : 0) - 255;
    };
    ColorTransform transform;
    transform.redOffset = offset(0);
    transform.greenOffset = offset(2);
    transform.blueOffset = offset(4);
    return transform;
}

void Utils::SetColorTransformFromIntArray(ColorTransform& transform, const std::array<int, 3>& rgb) {
    transform.redMultiplier = rgb[0] / 256.0;
    transform.greenMultiplier = rgb[1] / 256.0;
    transform.blueMultiplier = rgb[2] / 256.0;
}

std::optional<ColorTransform> Utils::CopyColorTransform(const ColorTransform* transform) {
    return transform ? std::optional(*transform) : std::nullopt;
}

uint32_t Utils::rgbStringToUint(std::string_view text) {
    std::vector<std::string> parts = Split(text);
    parts.resize(std::max<size_t>(parts.size(), 3));
    return TextToUint(parts[0]) << 16 | TextToUint(parts[1]) << 8 | TextToUint(parts[2]);
}

std::string Utils::rgbToHex(uint32_t color) {
    std::string text;
    for (int shift = 20; shift >= 0; shift -= 4) text += "0123456789ABCDEF"[color >> shift & 15];
    return text;
}

std::array<int, 3> Utils::UintColorToRGBArray(uint32_t color) {
    return {int(color >> 16 & 255), int(color >> 8 & 255), int(color & 255)};
}

void Utils::WriteMessage(const std::string& message) {
    std::cerr << message << '\n';
}

std::string Utils::ToUpper(std::string_view text) {
    std::string changed(text);
    for (char& letter : changed)
        if (letter >= 'a' && letter <= 'z') letter += 'A' - 'a';
    return changed;
}

std::string Utils::ToLower(std::string_view text) {
    std::string changed(text);
    for (char& letter : changed)
        if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
    return changed;
}
