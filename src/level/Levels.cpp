#include "level/Levels.h"

#include <algorithm>

#include "core/ByteArray.h"
#include "core/Config.h"
#include "core/ExternalData.h"
#include "platform/Xml.h"

void Levels::LoadAll() {
    list.clear();
    for (const XmlElement& element : ExternalData::levelsXml.Root().Children("level")) {
        list.push_back(std::make_unique<Level>());
        list.back()->FromXML(element);
    }
}

Level* Levels::GetLevel(int index) {
    return index >= 0 && index < int(list.size()) ? list[size_t(index)].get() : nullptr;
}

Level* Levels::GetLevelById(std::string_view id) {
    const auto found = std::ranges::find(list, id, [](const auto& level) { return level->id; });
    return found == list.end() ? nullptr : found->get();
}

int Levels::GetLevelIndexById(std::string_view id) {
    const auto found = std::ranges::find(list, id, [](const auto& level) { return level->id; });
    return found == list.end() ? 0 : int(found - list.begin());
}

void Levels::IncrementLevel() {
    if (++currentIndex >= int(list.size())) currentIndex = 0;
}

void Levels::DecrementLevel() {
    if (--currentIndex < 0) currentIndex = std::max(int(list.size()) - 1, 0);
}

void Levels::ClearAll() {
    for (const auto& level : list) {
        level->ClearProgress();
        if (Config::unlockEverything) level->available = true, level->locked = false;
    }
}

void Levels::ToByteArray(ByteArray& record) {
    for (const auto& level : list) level->ToByteArray(record);
}

void Levels::FromByteArray(ByteArray& record, int levelsInRecord) {
    const size_t end = record.position + size_t(std::max(levelsInRecord, 0)) * Level::progressLength;
    for (const auto& level : list)
        if (record.position < end) level->FromByteArray(record);
    record.position = end;
}

int Levels::CountCompleteLevels() {
    return int(std::ranges::count_if(list, [](const auto& level) { return level->complete; }));
}

int Levels::GetHighestAvailableLevelIndex() {
    for (int i = int(list.size()) - 1; i > 0; --i)
        if (list[size_t(i)]->available) return i;
    return 0;
}
