#include "core/DataFiles.h"

#include <map>

#include "core/Utils.h"
#include "platform/EmbeddedFiles.h"

namespace {

std::map<std::string, std::string, std::less<>> replacements;

}  // namespace

std::string_view DataFiles::GetText(std::string_view name) {
    if (const auto other = replacements.find(name); other != replacements.end()) return other->second;
    for (const auto& table : {EmbeddedData(), EmbeddedArt()})  // a few sets are made by the art build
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
