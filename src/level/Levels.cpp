#include "level/Levels.h"

#include <algorithm>

#include "core/DataFiles.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

std::unique_ptr<Level> ReadLevel(const XmlElement& element) {
    auto level = std::make_unique<Level>();
    level->id = XmlHelper::GetAttrString(element.Attribute("id"), "1");
    level->name = XmlHelper::GetAttrString(element.Attribute("name"), "undefined");
    level->displayName = XmlHelper::GetAttrString(element.Attribute("displayname"), "undefined");
    level->category = XmlHelper::GetAttrInt(element.Attribute("category"));
    level->bgFrame = XmlHelper::GetAttrInt(element.Attribute("bg"), 1);
    level->creator = XmlHelper::GetAttrString(element.Attribute("creator"));
    if (const XmlElement road = element.FirstChild("road")) {
        level->roadLayout = std::make_unique<RoadLayout>();
        level->roadLayout->FromXML(road);
    }
    return level;
}

}  // namespace

void Levels::LoadAll() {
    list.clear();
    const XmlDocument document(DataFiles::GetText("Levels_Data.xml"));
    for (const XmlElement& element : document.Root().Children("level")) list.push_back(ReadLevel(element));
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
