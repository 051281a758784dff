// How the art build makes a frame from a drawing. The game itself loads its frames.
#include <algorithm>
#include <cmath>

#include "platform/Canvas.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/baking/RasterCache.h"

namespace {

constexpr double border_off = -2, border_add = 4;

}  // namespace

void DisplayObjFrame::CreateFromClip(const LibraryClip& clip, int clipFrame, double clipScale,
                                     const PreparingModifier& rule) {
    const auto [fingerprint, bounds] = clip.Measure(clipFrame);

    modifier = &rule;
    modifierScale = rule.scale;
    modifierOneOverScale = 1 / rule.scale;
    spriteName = clip.name;
    clipFrameIndex = clipFrame;

    const double scale = clipScale * rule.scale;
    Rectangle area{bounds.x * scale, bounds.y * scale, bounds.width * scale, bounds.height * scale};
    if (rule.addBorder) {
        area.x += border_off;
        area.y += border_off;
        area.width += border_add;
        area.height += border_add;
    }
    if (rule.forcedRectangle) area = *rule.forcedRectangle;
    const double left = std::trunc(area.x), top = std::trunc(area.y);
    const int width = int(area.width), height = int(area.height);

    xoffset = left;
    yoffset = top;
    if (bounds.width <= 0 || bounds.height <= 0 || width <= 0 || height <= 0) return;  // one clear texel
    xoffsetxf = -(left + width);
    sourceRect = {0, 0, double(width), double(height)};

    detail = std::max(rule.detail, clip.detail);
    const int across = width * detail, down = height * detail;
    const Matrix place{scale * detail, 0, 0, scale * detail, -left * detail, -top * detail};
    const uint64_t key = RasterCache::Key(fingerprint, across, down, place);
    const auto draw = [clip, clipFrame] { return clip.Draw(clipFrame); };
    bitmapData = FramePicture{key, [=] { return RasterCache::Rasterise(key, draw, across, down, place); }};
}
