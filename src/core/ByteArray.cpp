#include "core/ByteArray.h"

void ByteArray::WriteInt(int32_t number) {
    for (int shift = 24; shift >= 0; shift -= 8) bytes.push_back(uint8_t(uint32_t(number) >> shift));
}

int32_t ByteArray::ReadInt() {
    uint32_t number = 0;
    for (int i = 0; i < 4; ++i) number = number << 8 | ReadByte();
    return int32_t(number);
}
