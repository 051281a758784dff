/*
 * Finds the embedded pages and texts by their file names.
 */
#include "render/TexturePackage/TexturePageIncludes.h"

#include <algorithm>
#include <string>

#include "platform/EmbeddedFiles.h"

int TexturePageIncludes::GetNumPages() {
    // Counts by the ending alone, so each embedded .ctf has to be a page: TexturePages::Create
    // asks for the numbers from 0 up to this count.
    return int(std::ranges::count_if(EmbeddedArt(),
                                     [](const EmbeddedFile& file) { return file.name.ends_with(".ctf"); }));
}

std::span<const uint8_t> TexturePageIncludes::GetCTF_ByteArray(int pageIndex) {
    return FindFile(EmbeddedArt(), "TexturePage_" + std::to_string(pageIndex) + ".ctf").bytes;
}

std::string_view TexturePageIncludes::GetText(std::string_view fileName) {
    return FindFile(EmbeddedArt(), fileName).Text();
}
