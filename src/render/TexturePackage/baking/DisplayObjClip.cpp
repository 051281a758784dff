// How the art build makes sprites from drawings and fonts. The game itself loads its sprites.
#include <algorithm>
#include <cmath>
#include <future>

#include "core/Fingerprint.h"
#include "core/Numbers.h"
#include "core/Parallel.h"
#include "platform/Canvas.h"
#include "platform/Image.h"
#include "render/TextPackage/BitmapFont.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/TexturePackage/baking/GlyphCutter.h"
#include "render/TexturePackage/baking/RasterCache.h"

namespace {

// The frames as they look after the callback has seen each: they are rasterised only much later.
LibraryClip Record(const LibraryClip& clip, const std::vector<int>& wanted,
                   const DisplayObj::FrameCallback& callback) {
    // Indexed by the clip's own frame numbers, so it has room for all of them; those that aren't
    // wanted stay empty canvases. The recorded clip and its copies share this one vector.
    const auto drawings = std::make_shared<std::vector<Canvas>>(clip.frames);
    for (int frame : wanted) {
        // The callback must come before the drawing is taken, since it may change what the clip
        // shows.
        callback(clip, frame);
        (*drawings)[frame] = clip.Draw(frame);
    }
    LibraryClip recorded = clip;
    // The copied measures don't come from the drawings recorded here, so they are not carried
    // along.
    recorded.measures.clear();
    recorded.draw = [drawings](Canvas& canvas, int frame) { canvas.Append((*drawings)[frame]); };
    return recorded;
}

// The rule for a sprite that stands on no page.
const PreparingModifier onNoPage{"skip_bitmap_create", "", false, std::nullopt, {}, 1, {}};

}  // namespace

// Keeps the address of the rule, in the sprite as well as in its frames, so the rule must outlive
// both.
DisplayObj::DisplayObj(const LibraryClip& clip, double scale, const PreparingModifier& rule,
                       const FrameCallback& callback, std::string instanceName)
    : name(clip.name), origName(std::move(instanceName)), origClip(clip) {
    if (rule.type == "skip_bitmap_create")
        CreateBitmapsFromClip_Dummy(clip, rule, callback);
    else
        CreateBitmapsFromClip(clip, rule, callback, scale);
}

// Takes only the frames that the rule wants and numbers them anew from 0. If it takes the second
// and fifth of a clip, `wanted` is {1, 4}: clip frame 4 becomes frame 1 here, a label on it moves
// to 1, and a label on clip frame 2 is dropped.
void DisplayObj::CreateBitmapsFromClip(const LibraryClip& clip, const PreparingModifier& rule,
                                       const FrameCallback& callback, double scale) {
    modifier = &rule;
    std::vector<int> wanted;
    // The rule counts frames from 1, the clip from 0.
    for (int i = 0; i < clip.frames; ++i)
        if (rule.TakesFrame(i + 1)) wanted.push_back(i);
    labels.clear();
    for (const DisplayObjLabel& label : clip.labels) {
        const auto taken = std::ranges::find(wanted, label.frameIndex);
        if (taken != wanted.end()) labels.push_back({label.labelName, int(taken - wanted.begin())});
    }

    // Callbacks run here, one after another, because the frames below are made on several threads.
    // Those then see only the recorded drawings.
    const LibraryClip source = callback ? Record(clip, wanted, callback) : clip;
    // Gets its full size at once: each thread writes to its own element, and TexturePages keeps
    // the addresses of the frames, so the vector must not grow afterwards.
    frames = std::vector<DisplayObjFrame>(wanted.size());
    ForEachInParallel(GetNumFrames(),
                      [&](int i) { frames[i].CreateFromClip(source, wanted[i], scale, rule); });
    // Not part of the parallel step, as AddDobjFrame appends to a shared list without a lock. It
    // also keeps the list in the order of the frames.
    for (DisplayObjFrame& frame : frames) TexturePages::AddDobjFrame(frame);
}

// Takes every frame of the clip, whatever the rule says about single frames, so the labels stay
// right as they are. The frames get no picture and aren't handed to TexturePages, so they are
// never packed.
void DisplayObj::CreateBitmapsFromClip_Dummy(const LibraryClip& clip, const PreparingModifier& rule,
                                             const FrameCallback& callback) {
    modifier = &rule;
    labels = clip.labels;
    frames = std::vector<DisplayObjFrame>(clip.frames);
    for (int i = 0; i < clip.frames; ++i) {
        // The frames exist already at this point: CreateBlankBitmapsFromClip writes their offsets
        // from inside its callback.
        if (callback) callback(clip, i);
        frames[i].modifier = &rule;
    }
}

void DisplayObj::CreateBlankBitmapsFromClip(const LibraryClip& clip, const FrameCallback& callback) {
    CreateBitmapsFromClip_Dummy(clip, onNoPage, [&](const LibraryClip&, int i) {
        if (callback) callback(clip, i);
        // Measured after the caller's callback, so that the offsets belong to the drawing as it
        // was left by it.
        const Rectangle bounds = clip.Draw(i).Bounds();
        frames[i].xoffset = std::floor(bounds.x);
        frames[i].yoffset = std::floor(bounds.y);
    });
}

// One index serves both the clip and `frames`, so the two must be numbered alike, as
// CreateBitmapsFromClip_Dummy leaves them.
void DisplayObj::CreateSingleBitmapdataFrame(int index, const FrameCallback& callback) {
    if (!origClip || !DoesFrameExist(index)) return;
    if (callback) callback(*origClip, index);
    const Canvas drawing = origClip->Draw(index);
    const Rectangle bounds = drawing.Bounds();
    const bool isEmpty = bounds.width <= 0 || bounds.height <= 0;
    const double left = std::floor(bounds.x), top = std::floor(bounds.y);
    DisplayObjFrame& frame = frames[index];
    // A drawing of nothing has no bitmap, but its frame still measures one texel instead of none.
    if (isEmpty) {
        frame.ReUploadBitmap(nullptr);
        frame.sourceRect = {0, 0, 1, 1};
    } else {
        const auto bitmap =
            std::make_shared<Image>(ToInt(std::ceil(bounds.width)), ToInt(std::ceil(bounds.height)));
        bitmap->Draw(drawing, {1, 0, 0, 1, -left, -top});
        frame.CreateStandalone(bitmap);
    }
    frame.xoffset = left;
    frame.yoffset = top;
}

void DisplayObj::CreateBitmapFont(const BitmapFont& font, const PreparingModifier& rule) {
    const Canvas drawing = font.origClip ? font.origClip->Draw(0) : Canvas();
    // Asked for now and not inside the task, because Key also marks the file as in use:
    // ForgetOldPictures then keeps the sheet even when no character is cut in this build.
    const uint64_t key = RasterCache::Key(drawing.Fingerprint(), font.pageW, font.pageH, {});
    // Rasterised when the first character is wanted.
    const std::shared_future<Bitmap> sheet =
        std::async(std::launch::deferred, [=, width = font.pageW, height = font.pageH] {
            // Runs on the thread that first calls get(). All characters share the result, so the
            // sheet is made at most once per call of CreateBitmapFont.
            return RasterCache::Rasterise(key, [&] { return drawing; }, width, height, {});
        });

    modifier = &rule;
    // A character's id is its index. Ids without a glyph in the font keep an empty frame.
    frames = std::vector<DisplayObjFrame>(256);
    for (const BitmapFontChar& glyph : font.chars) {
        DisplayObjFrame* frame = GetFrame(glyph.id);
        if (!frame) continue;
        frame->xoffset = glyph.offsetX - GlyphCutter::room;  // texts are drawn without a look at offsetX
        frame->yoffset = -GlyphCutter::room;
        frame->modifier = &rule;
        frame->spriteName = origName;
        frame->clipFrameIndex = glyph.id;
        // Must be the size that GlyphCutter::Cut returns: a character of 10 x 12 texels takes 18 x
        // 20.
        frame->sourceRect = {0, 0, double(glyph.sourceW + 2 * GlyphCutter::room),
                             double(glyph.sourceH + 2 * GlyphCutter::room)};
        // The sheet's key and the character's corner are enough for a key, so it is known before
        // anything is rasterised.
        frame->picture = FramePicture{Fingerprint().Add(key).Add(glyph.sourceX).Add(glyph.sourceY).value,
                                      [sheet, glyph] { return GlyphCutter::Cut(sheet.get(), glyph); }};
        TexturePages::AddDobjFrame(*frame);
    }
}
