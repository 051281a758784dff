// Numbers packed as bytes, the highest byte first: the form of saved progress and of recorded runs.
//
// Reading goes on where the last reading ended. Beyond the end everything is 0.
#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

class ByteArray {
public:
    ByteArray() = default;
    explicit ByteArray(std::vector<uint8_t> content) : bytes(std::move(content)) {}

    void WriteInt(int32_t number);
    void WriteBoolean(bool flag) { bytes.push_back(flag); }
    void WriteShort(int32_t number);                                      // its low 16 bits
    void WriteByte(int32_t number) { bytes.push_back(uint8_t(number)); }  // its low 8
    void WriteUTF(std::string_view text);  // behind its length in 16 bits; what is longer is cut

    int32_t ReadInt();
    bool ReadBoolean() { return ReadByte() != 0; }
    float ReadFloat();
    int16_t ReadShort();
    uint8_t ReadByte() { return position < bytes.size() ? bytes[position++] : 0; }
    std::string ReadUTF();

    size_t BytesAvailable() const { return position < bytes.size() ? bytes.size() - position : 0; }

    std::vector<uint8_t> bytes;
    size_t position = 0;  // of the next byte that is read

    // Dormant: nothing in the game calls these.
    void WriteFloat(float number);
};
