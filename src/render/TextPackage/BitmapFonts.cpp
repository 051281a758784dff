#include "render/TextPackage/BitmapFonts.h"

void BitmapFonts::InitOnce() {
    fontList.clear();
}

BitmapFont& BitmapFonts::Add(const XmlElement& metrics, std::optional<LibraryClip> sheet,
                             const std::string& name) {
    BitmapFont& font = *fontList.emplace_back(std::make_unique<BitmapFont>());
    font.Create(metrics, std::move(sheet), name);
    return font;
}

const BitmapFont* BitmapFonts::GetFont(int id) {
    return id >= 0 && id < int(fontList.size()) ? fontList[size_t(id)].get() : nullptr;
}
