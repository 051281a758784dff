// How the art build spreads all frames over pages: the largest first, each on the page that its rule names.
#include <algorithm>
#include <array>
#include <string_view>

#include "core/Utils.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePages.h"

namespace {

using Frames = std::vector<DisplayObjFrame*>;
using Measure = double (*)(const DisplayObjFrame* frame);

double Area(const DisplayObjFrame* frame) {
    return frame->sourceRect.width * frame->sourceRect.height;
}
double Height(const DisplayObjFrame* frame) {
    return frame->sourceRect.height;
}

// The game lays these over the road and the screen by the whole page.
constexpr std::array<std::string_view, 4> fillTheirPages{"roadtex", "sidetex", "overlay_turbo",
                                                         "overlay_drafting"};

std::string SizeOf(const DisplayObjFrame& frame) {
    return NumberToText(frame.sourceRect.width) + " x " + NumberToText(frame.sourceRect.height) + " texels";
}

TexturePage& AddPage(int width, int height) {
    auto& pages = TexturePages::pages;
    // The size before the push is the new page's place in the list. The reference returned stays
    // good when the list grows, as the list holds only pointers to the pages.
    pages.push_back(std::make_unique<TexturePage>(int(pages.size()), width, height));
    return *pages.back();
}

// The largest by that measure come first. False when some found no place.
bool Fill(TexturePage& page, Frames frames, Measure measure) {
    // Sorts a copy, so the caller's order stays. Frames that measure the same keep their order,
    // and the same art gives the same page.
    std::ranges::stable_sort(frames, std::greater(), measure);
    bool all = true;
    // Goes on after a failure, because a smaller frame may still fit where a larger one didn't.
    for (DisplayObjFrame* frame : frames) all &= page.AddDOF(*frame);
    return all;
}

void PackSharedPage(int pageNumber, const PreparingData::PageSize& size) {
    Frames frames;
    for (DisplayObjFrame* frame : TexturePages::dobjFrames) {
        const PreparingModifier& rule = *frame->modifier;
        // Rules count pages from 1, the list from 0: a rule with "2" means the page with index 1.
        if (rule.type == "page" && TextToInt(rule.value) == pageNumber) frames.push_back(frame);
    }
    if (!Fill(AddPage(size.width, size.height), frames, Area)) {
        // A page that is nearly full takes more in rows of one height.
        TexturePages::pages.pop_back();
        // These marks belong to the page just thrown away. If they stayed, a frame that finds no
        // room on the second try would pass for placed, and PackFrames wouldn't report it.
        for (DisplayObjFrame* frame : frames) frame->assignedToTexturePage = false;
        // The result isn't needed here, since PackFrames looks for unplaced frames at the end.
        Fill(AddPage(size.width, size.height), frames, Height);
    }
    TexturePages::pages.back()->Create();
}

void PackSeparatePage(DisplayObjFrame& frame) {
    const auto& forced = frame.modifier->forcedRectangle;
    TexturePage& page = forced ? AddPage(int(forced->width), int(forced->height))
                               : AddPage(Utils::NearestSuperiorPow2(int(frame.sourceRect.width)),
                                         Utils::NearestSuperiorPow2(int(frame.sourceRect.height)));
    page.AddDOF(frame);
    page.Create(forced.has_value());

    // The drawing's name is the description up to the first space: "roadtex 2" gives "roadtex".
    // Without a space it is the whole text.
    const std::string_view drawing =
        std::string_view(frame.description).substr(0, frame.description.find(' '));
    // A roadtex frame of 1000 x 512 on a page of 1024 x 512 is reported, as the game would show
    // the clear strip of 24 texels. A reported problem also keeps Create from saving.
    const bool full = frame.sourceRect.width == page.width && frame.sourceRect.height == page.height;
    if (!full && std::ranges::find(fillTheirPages, drawing) != fillTheirPages.end())
        TexturePages::problems.push_back(frame.description +
                                         " leaves a part of its page clear: " + SizeOf(frame));
}

}  // namespace

void TexturePages::AddDobjFrame(DisplayObjFrame& frame) {
    dobjFrames.push_back(&frame);
}

void TexturePages::PackFrames() {
    std::ranges::stable_sort(dobjFrames, std::greater(), Area);
    int number = 0;
    // Shared pages come before the separate ones, so their places in the list follow from their
    // numbers. Each is made even when no frame asks for it.
    for (const PreparingData::PageSize& size : PreparingData::predefinedTextureSizes)
        PackSharedPage(++number, size);
    for (DisplayObjFrame* frame : dobjFrames)
        if (frame->modifier->IsSeparateTexture()) PackSeparatePage(*frame);

    // This also catches frames whose rule names a shared page that doesn't exist.
    for (const DisplayObjFrame* frame : dobjFrames) {
        if (frame->assignedToTexturePage) continue;
        problems.push_back(frame->description + " finds no room on page " + frame->modifier->value + ": " +
                           SizeOf(*frame));
    }
}
