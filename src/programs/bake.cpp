// The art build: turns all drawings into texture pages and the sprite layout.
//   bake FOLDER UI_LAYOUT.xml
// Drawings that haven't changed since the last time are not rasterised again.
#include <cstdio>
#include <fstream>
#include <iterator>

#include "UIPackage/UIX.h"
#include "art/Library.h"
#include "art/bikes/BikeMarkers.h"
#include "art/font/GlyphSheet.h"
#include "core/Config.h"
#include "platform/EmbeddedFiles.h"
#include "render/TexturePackage/BakedFolder.h"
#include "render/TexturePackage/ExportedBitmaps.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/Preparing.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/RasterCache.h"
#include "render/TexturePackage/TexturePages.h"

// The art that the game finds built in. Here it is only now being made; the font's measures are known before.
std::span<const EmbeddedFile> EmbeddedArt() {
    static const std::string metrics = GlyphSheet::WriteMetrics();
    static const EmbeddedFile files[] = {
        {"titalium_bold_64.xml", {reinterpret_cast<const unsigned char*>(metrics.data()), metrics.size()}}};
    return files;
}

// It reads no data set of the game: a change in one is no reason to bake.
std::span<const EmbeddedFile> EmbeddedData() {
    return {};
}

namespace {

std::optional<LibraryClip> FindClip(std::string_view name) {
    const Clip* clip = Library::FindClip(name);
    if (!clip) return std::nullopt;
    return LibraryClip{std::string(name), clip->frames, clip->draw};
}

bool PrintProblems(const std::vector<std::string>& problems) {
    for (const std::string& problem : problems) std::fprintf(stderr, "bake: %s\n", problem.c_str());
    return !problems.empty();
}

}  // namespace

int main(int argc, char** argv) {
    if (argc != 3) return std::fprintf(stderr, "usage: bake FOLDER UI_LAYOUT.xml\n"), 2;
    const std::string folder = argv[1];
    std::ifstream layout(argv[2], std::ios::binary);
    UIX::Load(std::string(std::istreambuf_iterator<char>(layout), {}));

    Config::loadTextureFiles = false;
    Config::saveTextureFiles = true;
    GraphicObjects::findClip = FindClip;
    RasterCache::SetFolder(folder + "/cache");
    Preparing::Modify(UIX::GetPreparingList());
    for (const PreparingObject& entry : Preparing::GetPreparingList()) Preparing::DoPreparingObject(entry);
    TexturePages::PackFrames();
    const bool complete = !PrintProblems(Preparing::problems);
    if (PrintProblems(TexturePages::problems) || !complete) return 1;

    BakedFolder baked(folder);
    const int changedPages = baked.SavePages();
    baked.SaveText("GraphicObjectsLayout.xml", GraphicObjects::Save());
    baked.SaveText("titalium_bold_64.xml", GlyphSheet::WriteMetrics());
    baked.SaveText("ExportedBitmapsData.xml", ExportedBitmaps::Write(FindMarkers));
    baked.SaveIncludeFile();
    RasterCache::ForgetOldPictures();

    std::printf("%zu drawings, %zu frames, %zu pages, of which %d changed\n",
                GraphicObjects::displayObjs.size(), TexturePages::dobjFrames.size(),
                TexturePages::pages.size(), changedPages);
    for (size_t i = 0; i < PreparingData::predefinedTextureSizes.size(); ++i)
        std::printf("shared page %zu is %.0f %% full\n", i + 1, TexturePages::pages[i]->GetFill() * 100);
    return PrintProblems(baked.problems) ? 1 : 0;
}
