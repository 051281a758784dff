#include "game/SaveData.h"

#include <cstdio>
#include <optional>
#include <string>
#include <utility>

#include "UIPackage/clips/Notices.h"
#include "core/Base64.h"
#include "core/ByteArray.h"
#include "core/Config.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "platform/Compression.h"
#include "platform/FileLock.h"
#include "platform/Files.h"
#include "platform/Stage.h"

namespace {

using Bytes = std::vector<uint8_t>;

constexpr int headerNumbers = 4;  // all 0

std::optional<FileLock> lock;

Bytes unsaved;          // the last record, while it couldn't be written
bool isTold = false;    // that it couldn't
bool isLost = false;    // what was there is damaged, and couldn't be set aside either
bool isTrying = false;  // again, by and by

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

// What a file holds, when that is a whole record: a part of one would mix two states of the game.
struct Stored {
    Bytes packed, record;
    int levels;
};

std::optional<Stored> Unpack(Bytes packed) {
    auto record = Compression::Uncompress(packed, lengthWithoutLevels + mostLevels * Level::progressLength);
    const std::optional<int> levels = record ? CountLevels(*record) : std::nullopt;
    if (!levels) return {};
    return Stored{std::move(packed), std::move(*record), *levels};
}

std::optional<Stored> ReadSlot() {
    const std::string text = Files::Read(SlotPath()).value_or("");
    Bytes packed = Base64::decode(text);
    if (Base64::encode(packed) != text) return {};  // decoding alone accepts any text
    return Unpack(std::move(packed));
}

std::optional<Stored> ReadCopy() {
    const std::string bytes = Files::Read(CopyPath()).value_or("");
    return Unpack({bytes.begin(), bytes.end()});
}

// The slot counts, then the copy. What is damaged is set aside, so that it is never written over.
std::optional<Stored> ReadEither() {
    if (std::optional<Stored> slot = ReadSlot()) return slot;
    Files::SetAside(SlotPath());
    if (std::optional<Stored> copy = ReadCopy()) return copy;
    Files::SetAside(CopyPath());
    return {};
}

bool HasFiles() {
    return Files::Exists(SlotPath()) || Files::Exists(CopyPath());
}

void TakeOver(Stored stored) {
    ByteArray record(std::move(stored.record));
    for (int i = 0; i < headerNumbers; ++i) record.ReadInt();
    Levels::FromByteArray(record, stored.levels);
    GameVars::FromByteArray(record);
    CarData::FromByteArray(record);
    if (Level* first = Levels::GetLevel(0)) {  // without it there would be nothing to play
        first->available = true;
        first->locked = false;
    }
}

Bytes PackProgress() {
    ByteArray record;
    for (int i = 0; i < headerNumbers; ++i) record.WriteInt(0);
    Levels::ToByteArray(record);
    GameVars::ToByteArray(record);
    CarData::ToByteArray(record);
    return Compression::Compress(record.bytes);
}

bool WriteOrComplain(const std::string& path, std::string_view text) {
    if (Files::Write(path, text)) return true;
    if (!isTold) std::fprintf(stderr, "Ridgeburn could not save to %s\n", path.c_str());
    return false;
}

// A record that holds levels which this game lacks is kept in the slot's form, so that it can be put back.
bool KeepLongerRecord() {
    const std::optional<Stored> old = ReadEither();
    if (!old || old->levels <= int(Levels::list.size())) return true;
    const std::string aside = Files::GetUnusedName(SlotPath() + "." + std::to_string(old->levels) + "levels");
    return WriteOrComplain(aside, Base64::encode(old->packed));
}

void MobileSave(const Bytes& packed) {
    WriteOrComplain(CopyPath(), {reinterpret_cast<const char*>(packed.data()), packed.size()});
}

// The slot is read first, so the copy may never be the newer of the two.
bool Write(const Bytes& packed) {
    if (!KeepLongerRecord() || !WriteOrComplain(SlotPath(), Base64::encode(packed))) return false;
    MobileSave(packed);
    return true;
}

void WriteUnsaved() {
    if (unsaved.empty() || !Write(unsaved)) return;
    unsaved.clear();
    isTold = isLost = false;
    if (lock && !lock->IsInPlace()) SaveData::Claim();  // the folder was made anew
}

void KeepTrying() {
    constexpr double pauseMs = 2000;
    if (std::exchange(isTrying, true)) return;
    Stage::CallLater(pauseMs, [] {
        isTrying = false;
        WriteUnsaved();
        if (!unsaved.empty()) KeepTrying();
    });
}

void TellPlayer() {
    if (std::exchange(isTold, true)) return;
    Notices::Show(
        {.problem = "Your progress can't be saved in",
         .path = Files::HomeFolder(),
         .advice = isLost
                       ? "The folder may be locked, and what is in it is damaged. The game keeps trying "
                         "while it runs."
                       : "The disk may be full, or the folder locked. The game keeps trying while it runs.",
         .waitsForPage = true});
}

void TellOfLoss() {
    Notices::Show(
        {.problem = "Your progress can't be read from",
         .path = Files::HomeFolder(),
         .advice = "Its files are damaged. They are kept there as .damaged, and the game starts anew.",
         .waitsForPage = true});
}

}  // namespace

bool SaveData::Claim() {
    if (Config::doWalkthrough) return true;
    return !lock.emplace(Files::HomeFolder() + "/lock").IsHeldByAnother();
}

void SaveData::Load() {
    if (Config::doWalkthrough) return;
    const bool isFirstStart = !HasFiles();
    std::optional<Stored> stored = ReadEither();
    if (stored) return TakeOver(std::move(*stored));
    // Where nothing can be set aside, each start would find it anew. The first save tells then.
    isLost = HasFiles();
    if (!isFirstStart && !isLost) TellOfLoss();
}

bool SaveData::Save() {
    if (Config::doWalkthrough) return false;
    unsaved = PackProgress();
    WriteUnsaved();
    if (unsaved.empty()) return true;
    TellPlayer();
    KeepTrying();
    return false;
}

void SaveData::Finish() {
    WriteUnsaved();
}

bool SaveData::Exists() {
    return !Config::doWalkthrough && !Files::Read(SlotPath()).value_or("").empty();
}

void SaveData::Clear() {
    if (Config::doWalkthrough) return;
    unsaved.clear();
    Files::Remove(CopyPath());  // it would stand in for the slot
    Files::Remove(SlotPath());
}
