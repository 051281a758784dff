#include "platform/Utf8.h"

#include <array>

namespace {

constexpr char32_t damaged = 0xFFFD;

// Reads the letter at `at` and moves behind it; a damaged one takes a single byte.
char32_t NextLetter(std::string_view text, size_t& at) {
    const auto first = static_cast<unsigned char>(text[at++]);
    if (first < 0x80) return first;
    const int more = first >= 0xF0 && first < 0xF5   ? 3
                     : first >= 0xE0 && first < 0xF0 ? 2
                     : first >= 0xC2 && first < 0xE0 ? 1
                                                     : 0;
    if (more == 0 || at + size_t(more) > text.size()) return damaged;
    char32_t letter = first & (0x3F >> more);
    for (int i = 0; i < more; ++i) {
        const auto next = static_cast<unsigned char>(text[at + size_t(i)]);
        if ((next & 0xC0) != 0x80) return damaged;
        letter = letter << 6 | (next & 0x3F);
    }
    constexpr std::array<char32_t, 4> smallest{0, 0x80, 0x800, 0x10000};
    const bool surrogate = letter >= 0xD800 && letter < 0xE000;
    if (letter < smallest[size_t(more)] || letter > 0x10FFFF || surrogate) return damaged;
    at += size_t(more);
    return letter;
}

void AppendUtf8(std::string& text, char32_t letter) {
    if (letter < 0x80) {
        text += char(letter);
        return;
    }
    const int more = letter < 0x800 ? 1 : letter < 0x10000 ? 2 : 3;
    text += char((0xFF << (7 - more) & 0xFF) | (letter >> (6 * more)));
    for (int i = more - 1; i >= 0; --i) text += char(0x80 | (letter >> (6 * i) & 0x3F));
}

}  // namespace

std::u32string DecodeUtf8(std::string_view text) {
    std::u32string letters;
    for (size_t at = 0; at < text.size();) letters += NextLetter(text, at);
    return letters;
}

std::u16string DecodeUtf16(std::string_view text) {
    std::u16string units;
    DecodeUtf16(text, units);
    return units;
}

void DecodeUtf16(std::string_view text, std::u16string& units) {
    units.clear();
    for (size_t at = 0; at < text.size();) {
        const char32_t letter = NextLetter(text, at);
        if (letter < 0x10000) {
            units += char16_t(letter);
        } else {
            units += char16_t(0xD800 + ((letter - 0x10000) >> 10));
            units += char16_t(0xDC00 + ((letter - 0x10000) & 0x3FF));
        }
    }
}

std::string EncodeUtf8(std::u16string_view units) {
    std::string text;
    for (size_t i = 0; i < units.size(); ++i) {
        const char32_t unit = units[i];
        const bool pair = unit >= 0xD800 && unit < 0xDC00 && i + 1 < units.size() && units[i + 1] >= 0xDC00 &&
                          units[i + 1] < 0xE000;
        if (pair)
            AppendUtf8(text, 0x10000 + ((unit - 0xD800) << 10) + (units[++i] - 0xDC00u));
        else
            AppendUtf8(text, unit >= 0xD800 && unit < 0xE000 ? damaged : unit);
    }
    return text;
}
