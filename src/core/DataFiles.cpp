#include "core/DataFiles.h"

#include <filesystem>
#include <map>

#include "core/Config.h"
#include "core/Utils.h"
#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"

namespace {

std::map<std::string, std::string, std::less<>> replacements;

}  // namespace

std::string_view DataFiles::GetText(std::string_view name) {
    if (const auto other = replacements.find(name); other != replacements.end()) return other->second;
    const auto own = Config::isRoadGame ? std::span<const EmbeddedFile>() : EmbeddedSideData();
    for (const auto& table : {own, EmbeddedData(), EmbeddedArt()})  // a few sets are made by the art build
        if (const EmbeddedFile file = FindFile(table, name); !file.bytes.empty()) return file.Text();
    Utils::traceerror("there is no data set ", name);
    return {};
}

XmlDocument DataFiles::GetXML(std::string_view name) {
    XmlDocument document(GetText(name));
    if (!document.Problem().empty()) Utils::traceerror(name, ": ", document.Problem());
    return document;
}

void DataFiles::Replace(const std::string& name, std::string text) {
    replacements[name] = std::move(text);
}

void DataFiles::ReadFromDisk() {
    for (const auto& table : {EmbeddedData(), EmbeddedSideData()})
        for (const EmbeddedFile& file : table)
            if (auto text = Files::Read(GetPath(file.name)))
                Replace(std::string(file.name), *std::move(text));
}

std::string DataFiles::GetPath(std::string_view name, const std::string& folder) {
    const std::string own = folder + "/2d/" + std::string(name);
    std::error_code unreadable;
    if (!Config::isRoadGame && std::filesystem::exists(own, unreadable)) return own;
    return folder + "/" + std::string(name);
}

std::string DataFiles::GetFolder() {
    return Files::ProgramFolder() + "../data";
}
