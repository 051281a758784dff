/*
 * Gets the pages from the embedded art or from the packer, and later decides which textures stay
 * on the GPU. For an art build, frames are added after InitOnce and before Create, because
 * PackFrames spreads only what has been collected by then.
 */
#include "render/TexturePackage/TexturePages.h"

#include <algorithm>

#include "core/Config.h"
#include "core/Utils.h"
#include "platform/Memory.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePageIncludes.h"
#include "render/TexturePackage/baking/BakedFolder.h"
#include "render/gpu.h"

void TexturePages::InitOnce() {
    pages.clear();
    dobjFrames.clear();
    problems.clear();
}

void TexturePages::Create() {
    if (Config::loadTextureFiles) {
        for (int i = 0; i < TexturePageIncludes::GetNumPages(); ++i) {
            // The size is 0 x 0 until the header is read. The page joins the list even when that
            // fails, so that later pages keep their numbers.
            pages.push_back(std::make_unique<TexturePage>(i, 0, 0));
            pages.back()->CreateFromInclude(TexturePageIncludes::GetCTF_ByteArray(i));
            if (gpuTex* texture = GetTexture(i)) texture->isEmbedded = true;
        }
        return;
    }
    PackFrames();
    Utils::traceerror("num frames: ", double(dobjFrames.size()), "    num pages: ", double(pages.size()));
    if (Config::saveTextureFiles && problems.empty()) Save();
}

void TexturePages::KeepOnly(const std::set<const gpuTex*>& wanted, const std::set<const gpuTex*>& coverMuch) {
    std::vector<gpuTex*> kept;
    for (const auto& page : pages) {
        gpuTex* texture = page->gpuTexture.get();
        if (!texture) continue;
        texture->SetCoversMuch(coverMuch.contains(texture));
        if (wanted.contains(texture))
            kept.push_back(texture);
        else
            texture->Drop();
    }
    // By now the unwanted textures are dropped, so old and new ones needn't share the memory.
    std::ranges::for_each(kept, gpu::StartAsyncTextureUpload);
    std::ranges::for_each(kept, gpu::TestUploadTexture);
    ReturnFreeMemory();
}

void TexturePages::DropUnpacked() {
    for (const auto& page : pages)
        if (page->gpuTexture) page->gpuTexture->DropUnpacked();
}

void TexturePages::Save() {
    BakedFolder baked(bakedFolder);
    changedPages = baked.SavePages();
    GraphicObjects::Save(baked);
    for (const auto& [name, text] : furtherFiles) baked.SaveText(name, text);
    baked.SaveIncludeFile();
    // Replaces the list without loss: Create saves only when it is empty.
    problems = baked.problems;
}

void TexturePages::LoadGraphicObjectsForPreparing() {
    GraphicObjects::Load();
}
