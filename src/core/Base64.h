// Bytes as text. In spite of the name, encode and decode use two hexadecimal digits a byte: the form of the
// save record and of recorded runs.
#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

class Base64 {
public:
    // The digits are capitals. Reading never fails: any other letter sets all bits from its own place upward,
    // and a single digit is 0.
    static std::string encode(std::span<const uint8_t> bytes);
    static std::vector<uint8_t> decode(std::string_view text);
    static std::string ByteToHex(uint8_t byte);
    static uint8_t HexToByte(std::string_view twoDigits);

    // Dormant: nothing in the game calls these.
    //
    // Base64 proper, as in RFC 4648. Reading skips what isn't of its alphabet, and ends at the padding.
    static std::string encode1(std::span<const uint8_t> bytes);
    static std::vector<uint8_t> decode1(std::string_view text);
};
