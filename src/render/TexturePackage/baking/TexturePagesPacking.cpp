// How the art build spreads all frames over pages: the largest first, each on the page that its rule names.
//
// What a shared page can't hold goes onto further ones. The frames of one sprite stay together as long as a
// page holds them: objects are put into one draw call by the page of their first frame.
#include <algorithm>
#include <array>
#include <map>
#include <span>
#include <string_view>

#include "core/Utils.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePages.h"

namespace {

using Frames = std::vector<DisplayObjFrame*>;
using PageSize = PreparingData::PageSize;

constexpr PageSize largestSharedPage = PreparingData::predefinedTextureSizes[0];

// The game lays these over the road, the ground and the screen by the whole page.
constexpr std::array<std::string_view, 6> fillTheirPages{"roadtex",          "sidetex", "overlay_turbo",
                                                         "overlay_drafting", "Fill",    "SurfaceTextures"};

double Area(const DisplayObjFrame* frame) {
    return frame->GetTexelRect().width * frame->GetTexelRect().height;
}

int LargerFirst(double a, double b) {
    return a > b ? -1 : a < b ? 1 : 0;
}

void Sort(Frames& frames, int (*order)(const DisplayObjFrame&, const DisplayObjFrame&)) {
    std::ranges::stable_sort(frames, [=](const auto* a, const auto* b) { return order(*a, *b) < 0; });
}

void Complain(const DisplayObjFrame& frame, const std::string& what) {
    const Rectangle texels = frame.GetTexelRect();
    TexturePages::problems.push_back(frame.spriteName + " frame " + std::to_string(frame.clipFrameIndex) +
                                     " " + what + ": " + NumberToText(texels.width) + " x " +
                                     NumberToText(texels.height) + " texels");
}

std::unique_ptr<TexturePage> MakePage(PageSize size) {
    const int nextTexID = int(TexturePages::pages.size());  // a texture's id finds its page
    return std::make_unique<TexturePage>(nextTexID, size.width, size.height);
}

// None unless all fit. A page that is nearly full may take more in rows of one height, or in columns.
std::unique_ptr<TexturePage> TryPage(PageSize size, std::span<DisplayObjFrame* const> wanted) {
    double area = 0;
    for (const DisplayObjFrame* frame : wanted) area += Area(frame);
    if (area > double(size.width) * size.height) return nullptr;

    Frames frames(wanted.begin(), wanted.end());
    for (const auto order : {TexturePages::SortArea, TexturePages::SortHeight, TexturePages::SortWidth}) {
        auto page = MakePage(size);
        Sort(frames, order);
        if (std::ranges::all_of(frames, [&](DisplayObjFrame* frame) { return page->AddDOF(*frame); }))
            return page;
        for (DisplayObjFrame* frame : frames) frame->assignedToTexturePage = false;
    }
    return nullptr;
}

// A page with as many frames from the front as it holds. None if it is to hold whole sprites, and can't.
std::unique_ptr<TexturePage> FillPage(PageSize size, const Frames& waiting, bool wholeSprites) {
    for (size_t count = waiting.size(); count > 0; --count) {
        const bool splits =
            count < waiting.size() && waiting[count]->spriteName == waiting[count - 1]->spriteName;
        if (splits && wholeSprites) continue;
        if (auto page = TryPage(size, std::span(waiting).first(count))) return page;
    }
    return nullptr;
}

std::unique_ptr<TexturePage> FillLargePage(PageSize size, const Frames& waiting) {
    for (const bool wholeSprites : {true, false})
        if (auto page = FillPage(size, waiting, wholeSprites)) return page;
    return MakePage(size);
}

void AddSharedPage(std::unique_ptr<TexturePage> page, Frames& waiting) {
    page->Create();
    TexturePages::pages.push_back(std::move(page));
    std::erase_if(waiting, [](const DisplayObjFrame* frame) { return frame->assignedToTexturePage; });
}

// Small ones first: a level loads those of which it shows something. The last is no larger than it must be.
void AddFurtherPages(Frames& waiting) {
    constexpr std::array<PageSize, 2> smallPages{{{1024, 1024}, {2048, 1024}}};
    while (!waiting.empty()) {
        std::unique_ptr<TexturePage> page;
        for (int side = 256; side <= 512 && !page; side *= 2) page = TryPage({side, side}, waiting);
        for (const PageSize& size : smallPages)
            if (!page) page = FillPage(size, waiting, true);
        AddSharedPage(page ? std::move(page) : FillLargePage(largestSharedPage, waiting), waiting);
    }
}

void AddSeparatePage(DisplayObjFrame& frame) {
    const auto& forced = frame.modifier->forcedRectangle;
    const Rectangle texels = frame.GetTexelRect();
    auto page = MakePage(forced ? PageSize{int(std::max(texels.width, forced->width)),
                                           int(std::max(texels.height, forced->height))}
                                : PageSize{Utils::NearestSuperiorPow2(int(texels.width)),
                                           Utils::NearestSuperiorPow2(int(texels.height))});
    if (!page->AddDOF(frame)) Complain(frame, "is too large for any page");
    page->Create(forced.has_value());

    const bool full = texels.width == page->width && texels.height == page->height;
    if (!full && std::ranges::find(fillTheirPages, frame.spriteName) != fillTheirPages.end())
        Complain(frame, "leaves a part of its page clear");
    TexturePages::pages.push_back(std::move(page));
}

// By the number of the page that their rule names, each sprite's frames side by side.
std::map<int, Frames> FindFramesThatShare() {
    std::map<int, Frames> frames;
    for (DisplayObjFrame* frame : TexturePages::dobjFrames) {
        const PreparingModifier& rule = *frame->modifier;
        if (rule.type != "page" || rule.IsSeparateTexture() || frame->assignedToTexturePage) continue;
        const Rectangle texels = frame->GetTexelRect();
        if (texels.width > largestSharedPage.width || texels.height > largestSharedPage.height)
            Complain(*frame, "is too large for a shared page");
        else
            frames[TextToInt(rule.value)].push_back(frame);
    }
    return frames;
}

}  // namespace

void TexturePages::AddDobjFrame(DisplayObjFrame& frame) {
    dobjFrames.push_back(&frame);
}

int TexturePages::SortArea(const DisplayObjFrame& a, const DisplayObjFrame& b) {
    return LargerFirst(Area(&a), Area(&b));
}

int TexturePages::SortWidth(const DisplayObjFrame& a, const DisplayObjFrame& b) {
    return LargerFirst(a.GetTexelRect().width, b.GetTexelRect().width);
}

int TexturePages::SortHeight(const DisplayObjFrame& a, const DisplayObjFrame& b) {
    return LargerFirst(a.GetTexelRect().height, b.GetTexelRect().height);
}

void TexturePages::CreateSeparate(const PreparingObject& entry, int frameIndex) {
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(entry.name);
    DisplayObjFrame* frame = sprite ? sprite->GetFrame(frameIndex) : nullptr;
    if (frame && frame->modifier) AddSeparatePage(*frame);
}

void TexturePages::PackFrames() {
    std::map<int, Frames> sharing = FindFramesThatShare();
    int number = 0;
    for (const PageSize& size : PreparingData::predefinedTextureSizes) {
        Frames& waiting = sharing[++number];
        AddSharedPage(FillLargePage(size, waiting), waiting);
    }
    Sort(dobjFrames, SortArea);
    for (DisplayObjFrame* frame : dobjFrames)
        if (frame->modifier->IsSeparateTexture() && !frame->assignedToTexturePage) AddSeparatePage(*frame);
    for (auto& [pageNumber, waiting] : sharing) AddFurtherPages(waiting);
}
