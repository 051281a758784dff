/*
 * Holds the levels in one shared list, fills it from ExternalData, and saves and restores their
 * progress. PreLoadLevel appends a level with its head, and LoadLevel adds the body once; GetLevel
 * calls LoadLevel itself, so it also works when only heads were read. An index means the same
 * level in list and file, so levels have to be preloaded in file order into an empty list.
 * Pointers to levels survive additions, because the list holds unique pointers.
 */
#include "level/Levels.h"

#include <algorithm>

#include "core/ByteArray.h"
#include "core/Config.h"
#include "core/ExternalData.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

std::vector<XmlElement> GetLevelElements() {
    return ExternalData::levelsXml.Root().Children("level");
}

}  // namespace

void Levels::LoadAll() {
    list.clear();
    const int count = int(GetLevelElements().size());
    for (int index = 0; index < count; ++index) {
        PreLoadLevel(index);
        LoadLevel(index);
    }
    LoadTemplates();
}

void Levels::PreLoadLevel(int index) {
    // A number that the file doesn't have makes at() throw.
    const XmlElement element = GetLevelElements().at(size_t(index));
    list.emplace_back(std::make_unique<Level>())->HeadFromXML(element);
}

void Levels::LoadLevel(int index) {
    Level* level = GetLevelLight(index);
    // A loaded level is left alone, so changes to its entities survive later calls of GetLevel.
    if (!level || level->fullyLoaded) return;
    const std::vector<XmlElement> elements = GetLevelElements();
    if (index < int(elements.size())) level->BodyFromXML(elements[size_t(index)]);
}

void Levels::AddEmptyLevel() {
    // Marked as loaded, so that LoadLevel doesn't give it the body of a file element with the same
    // index.
    list.emplace_back(std::make_unique<Level>())->fullyLoaded = true;
}

void Levels::LoadTemplates() {
    templates.clear();
    for (const XmlElement& element : ExternalData::LayoutTemplatesXML.Root().Children("template"))
        templates.emplace_back(std::make_shared<LayoutTemplate>())->FromXML(element);
    // The templates are complete by now, so the document can go; calling this again needs it
    // filled anew. The levels' document stays, since LoadLevel may still read bodies from it.
    ExternalData::LayoutTemplatesXML = XmlDocument();
}

Level* Levels::GetLevel(int index) {
    LoadLevel(index);
    return GetLevelLight(index);
}

Level* Levels::GetLevelLight(int index) {
    return index >= 0 && index < int(list.size()) ? list[size_t(index)].get() : nullptr;
}

EdObjList* Levels::GetCurrentLevelInstances() {
    return GetCurrent() ? &GetCurrent()->instances : nullptr;
}

EdJointList* Levels::GetCurrentLevelJoints() {
    return GetCurrent() ? &GetCurrent()->joints : nullptr;
}

Level* Levels::GetLevelById(std::string_view id) {
    const auto found = std::ranges::find(list, id, [](const auto& level) { return level->id; });
    // Without a match the index equals the list's size, which GetLevel answers with null.
    return GetLevel(int(found - list.begin()));
}

int Levels::GetLevelIndexById(std::string_view id) {
    const auto found = std::ranges::find(list, id, [](const auto& level) { return level->id; });
    return found == list.end() ? 0 : int(found - list.begin());
}

Level* Levels::GetLevelByName(std::string_view name) {
    const auto found = std::ranges::find(list, name, &Level::name);
    return found == list.end() ? nullptr : found->get();
}

int Levels::GetLevelIndexByName(std::string_view name) {
    const auto found = std::ranges::find(list, name, &Level::name);
    return found == list.end() ? 0 : int(found - list.begin());
}

void Levels::SetCurrentByName(std::string_view name) {
    for (size_t i = 0; i < list.size(); ++i)
        if (list[i]->name == name) currentIndex = int(i);
}

void Levels::IncrementLevel() {
    if (++currentIndex >= int(list.size())) currentIndex = 0;
}

void Levels::DecrementLevel() {
    // From 0 this goes to the last level; in an empty list the -1 is raised to 0.
    if (--currentIndex < 0) currentIndex = std::max(int(list.size()) - 1, 0);
}

void Levels::ClearAll() {
    for (const auto& level : list) {
        // ClearProgress locks the level, so the configured state has to be set after it.
        level->ClearProgress();
        level->available = Config::unlockEverything;
        level->locked = !Config::unlockEverything;
    }
}

void Levels::ToByteArray(ByteArray& record) {
    for (const auto& level : list) level->ToByteArray(record);
}

void Levels::FromByteArray(ByteArray& record, int levelsInRecord) {
    // With 5 levels in the record and 3 in the list, the end lies 150 bytes on: three levels take
    // 90, and the last 60 are skipped. With 2 in the record, reading stops after 60 bytes and the
    // third level keeps its progress.
    const size_t end = record.position + size_t(std::max(levelsInRecord, 0)) * Level::progressLength;
    for (const auto& level : list)
        if (record.position < end) level->FromByteArray(record);
    record.position = end;
}

int Levels::CountCompleteLevels() {
    return int(std::ranges::count_if(list, [](const auto& level) { return level->complete; }));
}

int Levels::CountPerfectLevels() {
    return int(
        std::ranges::count_if(list, [](const auto& level) { return level->complete && level->rating != 0; }));
}

int Levels::GetHighestAvailableLevelIndex() {
    // Index 0 isn't tested, because it is the answer either way; an empty list starts at -1 and
    // gives 0 too.
    for (int i = int(list.size()) - 1; i > 0; --i)
        if (list[size_t(i)]->available) return i;
    return 0;
}

// The type isn't checked against the definitions, so objects whose definition is gone can be built
// here as well.
std::shared_ptr<EdObj> Levels::CreateLevelObjInstanceAt(std::string_view typeName, double x, double y,
                                                        double rot, double scale,
                                                        std::string_view instanceName,
                                                        std::string_view parameters, bool xflip) {
    auto obj = std::make_shared<EdObj>();
    obj->typeName = typeName;
    obj->x = x;
    obj->y = y;
    obj->rot = rot;
    obj->scale = scale;
    obj->instanceName = instanceName;
    obj->objParameters.CreateAllFromString(parameters);
    obj->isXFlipped = xflip;
    return obj;
}

// Writes the element that HeadFromXML reads goldKicks and failKicks from, so the names must match
// in both. An index without a level makes at() throw.
std::string Levels::GetGameSpecificLevelDataXML(int index) {
    const Level& level = *list.at(size_t(index));
    return "\t<quelmire" + XmlHelper::Attr("gold", level.goldKicks) +
           XmlHelper::Attr("fail", level.failKicks) + " />";
}
