/*
 * Packs numbers and texts into bytes and unpacks them again. Writing appends at the end while
 * reading moves position on through ReadByte, so values must be read in the order and with the
 * types they were written.
 */
#include "core/ByteArray.h"

#include <bit>
#include <limits>

void ByteArray::WriteInt(int32_t number) {
    for (int shift = 24; shift >= 0; shift -= 8) bytes.push_back(uint8_t(uint32_t(number) >> shift));
}

int32_t ByteArray::ReadInt() {
    uint32_t number = 0;
    for (int i = 0; i < 4; ++i) number = number << 8 | ReadByte();
    return int32_t(number);
}

void ByteArray::WriteFloat(float number) {
    WriteInt(std::bit_cast<int32_t>(number));
}

float ByteArray::ReadFloat() {
    return std::bit_cast<float>(ReadInt());
}

void ByteArray::WriteShort(int32_t number) {
    WriteByte(number >> 8);
    WriteByte(number);
}

int16_t ByteArray::ReadShort() {
    // Read in a statement of its own, because C++ doesn't fix which operand of | is evaluated
    // first.
    const int high = ReadByte();
    return int16_t(high << 8 | ReadByte());
}

void ByteArray::WriteUTF(std::string_view text) {
    text = text.substr(0, std::numeric_limits<uint16_t>::max());
    WriteShort(int32_t(text.size()));
    bytes.insert(bytes.end(), text.begin(), text.end());
}

std::string ByteArray::ReadUTF() {
    // Unsigned, or a length above 32767 would come out negative.
    std::string text(uint16_t(ReadShort()), '\0');
    for (char& letter : text) letter = char(ReadByte());
    return text;
}
