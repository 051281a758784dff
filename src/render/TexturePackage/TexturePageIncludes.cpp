#include "render/TexturePackage/TexturePageIncludes.h"

#include <algorithm>
#include <string>

#include "platform/EmbeddedFiles.h"

namespace {

std::span<const uint8_t> Find(std::string_view name) {
    const auto files = EmbeddedArt();
    const auto found = std::ranges::find(files, name, &EmbeddedFile::name);
    return found == files.end() ? std::span<const uint8_t>() : found->bytes;
}

}  // namespace

int TexturePageIncludes::GetNumPages() {
    return int(std::ranges::count_if(EmbeddedArt(),
                                     [](const EmbeddedFile& file) { return file.name.ends_with(".ctf"); }));
}

std::span<const uint8_t> TexturePageIncludes::GetCTF_ByteArray(int pageIndex) {
    return Find("TexturePage_" + std::to_string(pageIndex) + ".ctf");
}

std::string_view TexturePageIncludes::GetText(std::string_view fileName) {
    const auto bytes = Find(fileName);
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}
