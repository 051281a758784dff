#include "game/SaveData.h"

#include <optional>
#include <string>

#include "core/ByteArray.h"
#include "core/Utils.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "platform/Compression.h"
#include "platform/Files.h"

namespace {

using Bytes = std::vector<uint8_t>;

constexpr int headerNumbers = 4;  // all 0

std::string SlotPath() {
    return Files::HomeFolder() + "/ridgeburn_9997";
}

std::string CopyPath() {
    return Files::HomeFolder() + "/savedata/ridgeburn/ridgeburn_9997";
}

constexpr size_t mostLevels = 1000;  // more than any game had
constexpr size_t lengthWithoutLevels = size_t(headerNumbers * 4 + GameVars::savedBytes + CarData::savedBytes);

// A game with more or fewer levels may have saved the record. None for a length that no record has.
std::optional<int> CountLevels(const Bytes& record) {
    if (record.size() < lengthWithoutLevels) return {};
    const size_t levels = record.size() - lengthWithoutLevels;
    if (levels % Level::progressLength != 0) return {};
    return int(levels / Level::progressLength);
}

std::string ToHex(const Bytes& bytes) {
    std::string text;
    for (uint8_t byte : bytes) text += {"0123456789ABCDEF"[byte >> 4], "0123456789ABCDEF"[byte & 15]};
    return text;
}

std::optional<Bytes> FromHex(std::string_view text) {
    if (text.size() % 2 != 0 || text.find_first_not_of("0123456789ABCDEF") != text.npos) return {};
    Bytes bytes;
    for (size_t i = 0; i < text.size(); i += 2) bytes.push_back(uint8_t(HexToUint(text.substr(i, 2))));
    return bytes;
}

std::optional<Bytes> FromBytes(std::string_view text) {
    return Bytes(text.begin(), text.end());
}

// Whole records only: a part of one would mix two states of the game.
bool LoadFrom(const std::string& path, std::optional<Bytes> (*decode)(std::string_view)) {
    const std::optional<std::string> text = Files::Read(path);
    const std::optional<Bytes> packed = text ? decode(*text) : std::nullopt;
    auto bytes =
        packed ? Compression::Uncompress(*packed, lengthWithoutLevels + mostLevels * Level::progressLength)
               : std::nullopt;
    const std::optional<int> levels = bytes ? CountLevels(*bytes) : std::nullopt;
    if (!levels) {
        Files::SetAside(path);
        return false;
    }
    ByteArray record(std::move(*bytes));
    for (int i = 0; i < headerNumbers; ++i) record.ReadInt();
    Levels::FromByteArray(record, *levels);
    GameVars::FromByteArray(record);
    CarData::FromByteArray(record);
    return true;
}

}  // namespace

void SaveData::Load() {
    if (!LoadFrom(SlotPath(), FromHex)) LoadFrom(CopyPath(), FromBytes);
}

bool SaveData::Save() {
    ByteArray record;
    for (int i = 0; i < headerNumbers; ++i) record.WriteInt(0);
    Levels::ToByteArray(record);
    GameVars::ToByteArray(record);
    CarData::ToByteArray(record);

    const Bytes packed = Compression::Compress(record.bytes);
    const bool saved = Files::Write(SlotPath(), ToHex(packed));
    Files::Write(CopyPath(), {reinterpret_cast<const char*>(packed.data()), packed.size()});
    if (!saved) Utils::traceerror("the progress could not be saved in ", SlotPath());
    return saved;
}
