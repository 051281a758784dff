#include "render/TexturePackage/TexturePages.h"

#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePageIncludes.h"
#include "render/gpuTex.h"
#include "shell/Game.h"

void TexturePages::InitOnce() {
    pages.clear();
    dobjFrames.clear();
    problems.clear();
}

void TexturePages::Create() {
    if (!Game::loadTextureFiles) return PackFrames();
    for (int i = 0; i < TexturePageIncludes::GetNumPages(); ++i) {
        pages.push_back(std::make_unique<TexturePage>(i, 0, 0));
        pages.back()->CreateFromInclude(TexturePageIncludes::GetCTF_ByteArray(i));
    }
}

void TexturePages::LoadGraphicObjectsForPreparing() {
    if (Game::loadTextureFiles)
        GraphicObjects::Load(TexturePageIncludes::GetText("GraphicObjectsLayout.xml"));
}

gpuTex* TexturePages::GetTexture(int pageIndex) {
    const bool exists = pageIndex >= 0 && pageIndex < int(pages.size());
    return exists ? pages[size_t(pageIndex)]->gpuTexture.get() : nullptr;
}
