/*
 * Bakes the drawings of one game, road or side view, into texture pages and the files that go with
 * them. The layout gives the list to prepare, FindClip supplies the drawing behind a name, and the
 * pages are created only when no drawing is missing or named twice. The steps share static state
 * in Config, PreparingData, Preparing and TexturePages, so Bake sets each part before the step
 * that uses it. Problems go to the error stream and make the result 1.
 */
#include "programs/bake/Baking.h"

#include <cstdio>
#include <set>

#include "UIPackage/UIX.h"
#include "art/Library.h"
#include "art/bikes/BikeMarkers.h"
#include "art/font/GlyphSheet.h"
#include "art/tools/Measuring.h"
#include "core/Config.h"
#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/Preparing.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/TexturePackage/baking/ExportedBitmaps.h"
#include "render/TexturePackage/baking/RasterCache.h"

// The art that a game finds built in. Here it is only now being made; the font's measures are known before.
std::span<const EmbeddedFile> EmbeddedRoadArt() {
    // Static, since the file entry and the returned span still lead to it after the call.
    static const std::string metrics = GlyphSheet::WriteMetrics();
    static const EmbeddedFile files[] = {
        {"titalium_bold_64.xml", {reinterpret_cast<const unsigned char*>(metrics.data()), metrics.size()}}};
    return files;
}

std::span<const EmbeddedFile> EmbeddedSideArt() {
    return EmbeddedRoadArt();
}

// It reads no data set of the game: a change in one is no reason to bake.
std::span<const EmbeddedFile> EmbeddedData() {
    return {};
}

std::span<const EmbeddedFile> EmbeddedSideData() {
    return {};
}

namespace {

std::optional<LibraryClip> FindClip(std::string_view name, const std::string& measuresFolder) {
    const ClipTable* table = Library::FindTableOf(name);
    // A road drawing is unknown to the side view, while the road game may use side drawings too.
    if (!table || (table->use == ClipTable::Use::Road && !Config::isRoadGame)) return std::nullopt;
    const Clip& clip = *Library::FindClip(name);
    LibraryClip found{std::string(name), clip.frames, clip.draw};
    for (const FrameLabel& label : clip.labels)
        found.labels.push_back({std::string(label.name), label.frame});
    found.detail = clip.detail;
    // The measures lie in one text file per table: those of a table called x are read from x.txt
    // in the folder.
    found.measures = Measuring::Read(measuresFolder + "/" + std::string(table->name) + ".txt", name);
    return found;
}

// What is drawn for the game can be shown in it, whether a page names it or not.
void EnterGameDrawings() {
    for (const ClipTable& table : Library::AllTables()) {
        const bool isSideView = table.use == ClipTable::Use::Side;
        // Equal values mean the other game's table: with the road game on, a side table gives true
        // and true and is left out.
        if (isSideView == Config::isRoadGame) continue;
        for (const Clip& clip : table.clips()) PreparingData::gameDrawings.emplace_back(clip.name);
    }
}

std::vector<std::string> FindUnseenDrawings() {
    std::vector<std::string> problems;
    // Looks in the whole library, not through FindClip, so a road drawing named in a side game's
    // list isn't reported here.
    for (const PreparingObject& entry : Preparing::GetPreparingList())
        if (entry.type == "gfx" && entry.modifier->type != "skip" && !Library::FindClip(entry.name))
            problems.push_back("there is no drawing " + entry.name);
    std::set<std::string> names;
    // A name already in the set isn't inserted again, so a name used three times is reported
    // twice.
    for (const std::string& name : PreparingData::gameDrawings)
        if (!names.insert(name).second) problems.push_back("two drawings are called " + name);
    return problems;
}

bool PrintProblems(const std::vector<std::string>& problems) {
    for (const std::string& problem : problems) std::fprintf(stderr, "bake: %s\n", problem.c_str());
    return !problems.empty();
}

void PrintSummary() {
    std::printf("%zu drawings, %zu frames, %zu pages, of which %d changed; shared pages:",
                GraphicObjects::displayObjs.size(), TexturePages::dobjFrames.size(),
                TexturePages::pages.size(), TexturePages::changedPages);
    // Only a page with more than one item counts as shared.
    for (const auto& page : TexturePages::pages)
        if (page->items.size() > 1) std::printf(" %d is %.0f %% full;", page->index, page->GetFill() * 100);
    std::printf("\n");
}

}  // namespace

int Bake(int argc, char** argv) {
    if (argc != 4) {
        std::fprintf(stderr, "usage: %s FOLDER UI_LAYOUT.xml MEASURES_FOLDER\n", argv[0]);
        return 2;
    }
    const std::string folder = argv[1], measuresFolder = argv[3];
    UIX::Load(Files::Read(argv[2]).value_or(""));

    Config::loadTextureFiles = false;
    Config::saveTextureFiles = true;
    GraphicObjects::findClip = [=](std::string_view name) { return FindClip(name, measuresFolder); };
    RasterCache::SetFolder(folder + "/cache");
    EnterGameDrawings();
    Preparing::Modify(UIX::GetPreparingList());
    for (const PreparingObject& entry : Preparing::GetPreparingList()) Preparing::DoPreparingObject(entry);
    // Stops before any page is created; the list and the game's drawings must be filled by now.
    if (PrintProblems(FindUnseenDrawings())) return 1;

    TexturePages::bakedFolder = folder;
    TexturePages::furtherFiles = {{"titalium_bold_64.xml", GlyphSheet::WriteMetrics()},
                                  {"ExportedBitmapsData.xml", ExportedBitmaps::Write(FindMarkers)}};
    TexturePages::Create();
    if (PrintProblems(TexturePages::problems)) return 1;
    // Reached only when the pages had no problems, so a failed bake doesn't get as far as
    // forgetting old pictures.
    RasterCache::ForgetOldPictures();
    PrintSummary();
    return 0;
}
