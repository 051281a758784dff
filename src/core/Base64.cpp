/*
 * Turns bytes into text and back in two ways: as pairs of hexadecimal digits and as Base64 with
 * padding. The Base64 pair shifts its input through 32 bits and counts in waiting how many of the
 * lowest are still unused; older bits simply run out at the top.
 */
#include "core/Base64.h"

namespace {

constexpr std::string_view hexDigits = "0123456789ABCDEF";
constexpr std::string_view alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr int bitsOfLetter = 6, lettersOfGroup = 4;

}  // namespace

std::string Base64::ByteToHex(uint8_t byte) {
    return {hexDigits[byte >> 4], hexDigits[byte & 15]};
}

uint8_t Base64::HexToByte(std::string_view twoDigits) {
    if (twoDigits.size() != 2) return 0;
    // The cast keeps the low 8 bits of this: "1G" gives FF and "G1" gives F1.
    return uint8_t(hexDigits.find(twoDigits[0]) << 4 |
                   hexDigits.find(twoDigits[1]));  // npos has all bits set
}

std::string Base64::encode(std::span<const uint8_t> bytes) {
    std::string text;
    for (uint8_t byte : bytes) text += ByteToHex(byte);
    return text;
}

std::vector<uint8_t> Base64::decode(std::string_view text) {
    std::vector<uint8_t> bytes;
    for (size_t i = 0; i < text.size(); i += 2) bytes.push_back(HexToByte(text.substr(i, 2)));
    return bytes;
}

std::string Base64::encode1(std::span<const uint8_t> bytes) {
    std::string text;
    uint32_t bits = 0;
    int waiting = 0;  // the lowest of the bits, which are in no letter yet
    for (uint8_t byte : bytes) {
        bits = bits << 8 | byte;
        for (waiting += 8; waiting >= bitsOfLetter; waiting -= bitsOfLetter)
            text += alphabet[bits >> (waiting - bitsOfLetter) & 63];
    }
    // One byte over leaves 2 bits, two leave 4, and zeros fill up the letter from below. The
    // single byte FF becomes "/w==": 63, then 3 << 4 = 48.
    if (waiting > 0) text += alphabet[bits << (bitsOfLetter - waiting) & 63];
    while (text.size() % lettersOfGroup != 0) text += '=';
    return text;
}

std::vector<uint8_t> Base64::decode1(std::string_view text) {
    std::vector<uint8_t> bytes;
    uint32_t bits = 0;
    int waiting = 0, letters = 0;
    for (char letter : text) {
        // Padding can only stand after two or three letters of a group. Elsewhere a '=' is skipped
        // like any foreign letter.
        if (letter == '=' && letters % lettersOfGroup >= 2) break;
        const size_t value = alphabet.find(letter);
        if (value == alphabet.npos) continue;
        ++letters;
        bits = bits << bitsOfLetter | uint32_t(value);
        waiting += bitsOfLetter;
        if (waiting < 8) continue;
        waiting -= 8;
        bytes.push_back(uint8_t(bits >> waiting));
    }
    return bytes;
}
