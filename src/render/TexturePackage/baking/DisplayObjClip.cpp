// How the art build makes sprites from drawings and fonts. The game itself loads its sprites.
#include <algorithm>
#include <future>

#include "core/Fingerprint.h"
#include "platform/Canvas.h"
#include "render/TextPackage/BitmapFont.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/TexturePackage/baking/GlyphCutter.h"
#include "render/TexturePackage/baking/Parallel.h"
#include "render/TexturePackage/baking/RasterCache.h"

void DisplayObj::CreateBitmapsFromClip(const LibraryClip& clip, const PreparingModifier& rule) {
    name = origName = clip.name;
    std::vector<int> wanted;
    for (int i = 0; i < clip.frames; ++i)
        if (rule.TakesFrame(i + 1)) wanted.push_back(i);
    for (const DisplayObjLabel& label : clip.labels) {
        const auto taken = std::ranges::find(wanted, label.frameIndex);
        if (taken != wanted.end()) labels.push_back({label.labelName, int(taken - wanted.begin())});
    }

    frames = std::vector<DisplayObjFrame>(wanted.size());
    ForEachInParallel(int(wanted.size()),
                      [&](int i) { frames[size_t(i)].CreateFromClip(clip, wanted[size_t(i)], 1, rule); });
    for (DisplayObjFrame& frame : frames) TexturePages::AddDobjFrame(frame);
}

void DisplayObj::CreateBitmapFont(const BitmapFont& font, const PreparingModifier& rule) {
    const Canvas drawing = font.origClip ? font.origClip->Draw(0) : Canvas();
    const uint64_t key = RasterCache::Key(drawing.Fingerprint(), font.pageW, font.pageH, {});
    // Rasterised when the first character is wanted.
    const std::shared_future<Bitmap> sheet =
        std::async(std::launch::deferred, [=, width = font.pageW, height = font.pageH] {
            return RasterCache::Rasterise(key, [&] { return drawing; }, width, height, {});
        });

    frames = std::vector<DisplayObjFrame>(256);
    for (const BitmapFontChar& glyph : font.chars) {
        DisplayObjFrame* frame = GetFrame(glyph.id);
        if (!frame) continue;
        frame->xoffset = glyph.offsetX - GlyphCutter::room;  // texts are drawn without a look at offsetX
        frame->yoffset = -GlyphCutter::room;
        frame->modifier = &rule;
        frame->spriteName = origName;
        frame->clipFrameIndex = glyph.id;
        frame->sourceRect = {0, 0, double(glyph.sourceW + 2 * GlyphCutter::room),
                             double(glyph.sourceH + 2 * GlyphCutter::room)};
        frame->bitmapData = FramePicture{Fingerprint().Add(key).Add(glyph.sourceX).Add(glyph.sourceY).value,
                                         [sheet, glyph] { return GlyphCutter::Cut(sheet.get(), glyph); }};
        TexturePages::AddDobjFrame(*frame);
    }
}
