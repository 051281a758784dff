// How the art build makes a frame from a drawing. The game itself loads its frames.
#include <cmath>
#include <memory>

#include "platform/Canvas.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/RasterCache.h"

namespace {

// Two texels more on each side: an area at 5 that is 10 wide becomes one at 3 that is 14 wide.
constexpr double border_off = -2, border_add = 4;

}  // namespace

void DisplayObjFrame::CreateFromClip(const LibraryClip& clip, int clipFrame, double clipScale,
                                     const PreparingModifier& rule) {
    const auto drawing = std::make_shared<Canvas>();
    clip.draw(*drawing, clipFrame);

    modifier = &rule;
    modifierScale = rule.scale;
    modifierOneOverScale = 1 / rule.scale;
    description = clip.name + " frame " + std::to_string(clipFrame);

    const double scale = clipScale * rule.scale;
    const Rectangle bounds = drawing->Bounds();
    Rectangle area{bounds.x * scale, bounds.y * scale, bounds.width * scale, bounds.height * scale};
    if (rule.addBorder) {
        area.x += border_off;
        area.y += border_off;
        area.width += border_add;
        area.height += border_add;
    }
    // The forced rectangle replaces scaled bounds and border alike, so it is given in the frame's
    // final pixels.
    if (rule.forcedRectangle) area = *rule.forcedRectangle;
    const double left = std::trunc(area.x), top = std::trunc(area.y);
    const int width = int(area.width), height = int(area.height);

    // Set before the early return, because HasPicture refuses a frame whose xoffset is NaN.
    xoffset = left;
    yoffset = top;
    if (bounds.width <= 0 || bounds.height <= 0 || width <= 0 || height <= 0) return;  // one clear texel
    // Left edge of the mirrored frame: a left of -5 and a width of 20 span -5 to 15, mirrored -15
    // to 5, so this is -15.
    xoffsetxf = -(left + width);
    sourceRect = {0, 0, double(width), double(height)};

    // Moves the top left corner of the area onto texel 0, 0.
    const Matrix place{scale, 0, 0, scale, -left, -top};
    const uint64_t key = RasterCache::Key(*drawing, width, height, place);
    bitmapData =
        FramePicture{key, [=] { return RasterCache::Rasterise(key, *drawing, width, height, place); }};
}
