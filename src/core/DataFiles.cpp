#include "core/DataFiles.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <future>
#include <map>
#include <stdexcept>

#include "core/Config.h"
#include "core/Utils.h"
#include "core/rules/DataRules.h"
#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"

namespace {

// What the side-view game has its own of. A file that is missing doesn't make the road game's set its own: it
// would be saved over that.
constexpr std::string_view sideSets[] = {"Levels_Data.xml", "Objects_Data.xml", "Templates_Data.xml",
                                         "UIXLayout.xml", "runs.bin"};

bool IsSideSet(std::string_view name) {
    return !Config::isRoadGame && std::ranges::find(sideSets, name) != std::end(sideSets);
}

std::map<std::string, std::string, std::less<>> replacements;
std::map<std::string, XmlDocument> parsed;  // by NeedAll, until their loaders take them
std::future<void> reading;

void ReadAll() {
    for (const EmbeddedFile& file : EmbeddedData()) {
        XmlDocument document(DataFiles::GetText(file.name));
        const bool isWhole = document.Problem().empty() && document.Root();
        const bool editorCanMend = Config::usedebug && isWhole && file.name == "UIXLayout.xml";
        for (const DataFault& fault : DataRules::FindMissing(file.name, document)) {
            if (!editorCanMend) throw std::runtime_error(fault.Describe(file.name));
            fault.Print(file.name);
        }
        parsed[std::string(file.name)] = DataRules::Read(file.name, std::move(document));
    }
}

}  // namespace

std::string_view DataFiles::GetText(std::string_view name) {
    if (const auto other = replacements.find(name); other != replacements.end()) return other->second;
    const auto sets = IsSideSet(name) ? EmbeddedSideData() : EmbeddedData();
    for (const auto& table : {sets, EmbeddedArt()})  // a few sets are made by the art build
        if (const EmbeddedFile file = FindFile(table, name); !file.bytes.empty()) return file.Text();
    Utils::traceerror("there is no data set ", name);
    return {};
}

XmlDocument DataFiles::GetXML(std::string_view name) {
    if (auto ready = parsed.extract(std::string(name))) return std::move(ready.mapped());
    return DataRules::Read(name, XmlDocument(GetText(name)));
}

void DataFiles::StartReading() {
    reading = std::async(std::launch::async, ReadAll);
    std::atexit(EndReading);  // before what it reads and writes is gone, when the start fails meanwhile
}

void DataFiles::EndReading() {
    if (reading.valid()) reading.wait();
}

void DataFiles::NeedAll() {
    reading.valid() ? reading.get() : ReadAll();
}

std::optional<XmlDocument> DataFiles::ReadAgain(std::string_view name) {
    const std::string path = GetPath(name);
    XmlDocument document(Files::Read(path).value_or(""));
    const auto faults = DataRules::FindMissing(name, document);
    if (faults.empty()) return DataRules::Read(name, std::move(document));
    Utils::traceerror(faults.front().Describe(path), "; all stays as it is");
    return std::nullopt;
}

void DataFiles::Replace(const std::string& name, std::string text) {
    parsed.erase(name);
    replacements[name] = std::move(text);
}

void DataFiles::ReadFromDisk() {
    for (const auto& table : {EmbeddedData(), EmbeddedSideData()})
        for (const EmbeddedFile& file : table)
            if (auto text = Files::Read(GetPath(file.name)))
                Replace(std::string(file.name), *std::move(text));
}

std::string DataFiles::GetPath(std::string_view name, const std::string& folder) {
    return folder + (IsSideSet(name) ? "/2d/" : "/") + std::string(name);
}

std::string DataFiles::GetFolder() {
    // The build has only a link to it, and saves say where they go.
    std::error_code unknown;
    return std::filesystem::weakly_canonical(Files::ProgramFolder() + "../data", unknown);
}
