#include "core/DataFiles.h"

#include <map>

#include "core/Utils.h"
#include "platform/EmbeddedFiles.h"

namespace {

std::map<std::string, std::string, std::less<>> replacements;

}  // namespace

std::string_view DataFiles::GetText(std::string_view name) {
    if (const auto other = replacements.find(name); other != replacements.end()) return other->second;
    for (const auto& files : {EmbeddedData(), EmbeddedArt()})  // a few sets are made by the art build
        for (const EmbeddedFile& file : files)
            if (file.name == name)
                return {reinterpret_cast<const char*>(file.bytes.data()), file.bytes.size()};
    Utils::traceerror("there is no data set ", name);
    return {};
}

void DataFiles::Replace(const std::string& name, std::string text) {
    replacements[name] = std::move(text);
}
