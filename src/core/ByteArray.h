// Numbers packed as bytes, the highest byte first: the form of saved progress.
//
// Reading goes on where the last reading ended. Beyond the end everything is 0.
#pragma once
#include <cstddef>
#include <cstdint>
#include <utility>
#include <vector>

class ByteArray {
public:
    ByteArray() = default;
    explicit ByteArray(std::vector<uint8_t> content) : bytes(std::move(content)) {}

    void WriteInt(int32_t number);
    void WriteBoolean(bool flag) { bytes.push_back(flag); }

    int32_t ReadInt();
    bool ReadBoolean() { return ReadByte() != 0; }

    std::vector<uint8_t> bytes;
    size_t position = 0;  // of the next byte that is read

private:
    uint8_t ReadByte() { return position < bytes.size() ? bytes[position++] : 0; }
};
