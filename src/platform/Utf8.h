// Texts in files are UTF-8; the game walks them letter by letter.
#pragma once
#include <string>
#include <string_view>

// Damaged bytes become U+FFFD, one each.
std::u32string DecodeUtf8(std::string_view text);

// The same in 16-bit units, the form in which texts are measured, cut and drawn.
std::u16string DecodeUtf16(std::string_view text);
void DecodeUtf16(std::string_view text, std::u16string& units);  // into a text that is used again and again

std::string EncodeUtf8(std::u16string_view text);
