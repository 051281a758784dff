// How the art build makes a frame from a drawing. The game itself loads its frames.
#include <algorithm>
#include <cmath>

#include "core/Config.h"
#include "core/Fingerprint.h"
#include "core/Utils.h"
#include "platform/Canvas.h"
#include "platform/Image.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/TexturePackage/baking/RasterCache.h"

namespace {

// Two texels on each side: the left edge moves out by 2, and the width grows by 4 to cover both
// sides. An area from 10 to 30 becomes x 8 and width 24, thus 8 to 32.
constexpr double border_off = -2, border_add = 4;

// What a picture of the drawing covers, in whole texels.
Rectangle FindArea(const Rectangle& bounds, double scale, bool addBorder) {
    const double off = addBorder ? border_off : 0, add = addBorder ? border_add : 0;
    return {std::trunc(bounds.x * scale + off), std::trunc(bounds.y * scale + off),
            std::trunc(bounds.width * scale + add), std::trunc(bounds.height * scale + add)};
}

// Scales first and then shifts, so the offset is in scaled units and the corner of the area lands
// on 0, 0.
Matrix PlaceIn(const Rectangle& area, double scale) {
    return {scale, 0, 0, scale, -area.x, -area.y};
}

}  // namespace

void DisplayObjFrame::CreateFromClip(const LibraryClip& clip, int clipFrame, double clipScale,
                                     const PreparingModifier& rule) {
    // These three come first, because the methods called below read them from the frame.
    modifier = &rule;
    spriteName = clip.name;
    clipFrameIndex = clipFrame;
    // With loaded texture files only the size and offsets are needed; no picture is set.
    if (Config::loadTextureFiles)
        CreateFromClip_Gpu_LoadedTexturePage(clip.Measure(clipFrame).bounds, clipScale);
    else
        CreateFromClip_Gpu_TexturePage(clip, clipScale);
    // Holds until TexturePage::Create sets the corners again for the page on which the frame is
    // put.
    if (rule.IsSeparateTexture()) SpanWholeTexture();
    MakeVertexBuffer();
}

void DisplayObjFrame::CreateFromClip_Gpu_TexturePage(const LibraryClip& clip, double clipScale) {
    modifierScale = modifier->scale;
    modifierOneOverScale = 1 / modifier->scale;
    const double scale = clipScale * modifier->scale;
    const auto [fingerprint, bounds] = clip.Measure(clipFrameIndex);
    const auto& forced = modifier->forcedRectangle;
    // A forced rectangle works in two ways. Stretched, the drawing's own area is kept and `detail`
    // enlarges it to the forced size; otherwise the forced rectangle itself is the area, without
    // scale or border.
    const bool stretched = forced && modifier->IsSeparateTextureScaledUp();
    const Rectangle area =
        forced && !stretched ? FindArea(*forced, 1, false) : FindArea(bounds, scale, modifier->addBorder);
    // An empty drawing leaves without a picture, and TexturePage::Compose then skips it.
    if (!TakeArea(area, bounds)) return;

    const double sharpness = std::max(modifier->detail, clip.detail);
    // An area of 100 x 50 forced to 400 x 200 gets a detail of 4 and 4: sourceRect stays 100 x 50,
    // while GetTexelRect gives 400 x 200.
    detail = stretched ? Point{forced->width / area.width, forced->height / area.height}
                       : Point{sharpness, sharpness};
    const int width = int(GetTexelRect().width), height = int(GetTexelRect().height);
    Matrix place = PlaceIn(area, scale);
    place.Scale(detail.x, detail.y);
    const uint64_t key = RasterCache::Key(fingerprint, width, height, place);
    // The frame number is copied into the lambda, so that neither this one nor the picture's
    // refers to the frame object. They run much later, when a page is composed.
    const auto draw = [clip, frame = clipFrameIndex] { return clip.Draw(frame); };
    picture = FramePicture{key, [=] { return RasterCache::Rasterise(key, draw, width, height, place); }};
}

void DisplayObjFrame::CreateFromClip_Gpu_LoadedTexturePage(const Rectangle& bounds, double clipScale) {
    TakeArea(FindArea(bounds, clipScale, modifier->addBorder), bounds);
}

void DisplayObjFrame::CreateFromClip_Bitmap(const LibraryClip& clip, int clipFrame, double clipScale,
                                            const PreparingModifier& rule) {
    modifier = &rule;
    const Canvas drawing = clip.Draw(clipFrame);
    const Rectangle bounds = drawing.Bounds(), area = FindArea(bounds, clipScale, rule.addBorder);
    TakeArea(area, bounds);
    // Takes its size from sourceRect and not from the area, so that an empty drawing still gets a
    // bitmap of 1 x 1.
    ReUploadBitmap(std::make_shared<Image>(int(sourceRect.width), int(sourceRect.height)));
    bitmapData->Draw(drawing, PlaceIn(area, clipScale));
    SpanWholeTexture();
    const uint64_t key = Fingerprint().Add(drawing.Fingerprint()).Add(clipScale).value;
    picture = FramePicture{key, [bitmap = bitmapData] { return bitmap->ToBitmap(); }};
    TexturePages::AddDobjFrame(*this);
}

// False for a drawing of nothing, whose frame is one clear texel.
bool DisplayObjFrame::TakeArea(const Rectangle& area, const Rectangle& bounds) {
    // Both must be tested. With a border the area of an empty drawing is still 4 x 4, and without
    // one a drawing 0.4 texels wide is truncated to 0.
    const bool isEmpty = bounds.width <= 0 || bounds.height <= 0 || area.width <= 0 || area.height <= 0;
    if (isEmpty) Utils::traceerror("ERROR, clip frame 0 height or width");
    sourceRect = {0, 0, isEmpty ? 1 : area.width, isEmpty ? 1 : area.height};
    xoffset = area.x;
    // The left edge when the picture is mirrored about its registration point. An area from -10 to
    // 20 has x -10 and width 30; mirrored it reaches from -20 to 10, and this gives -20.
    xoffsetxf = -(area.x + sourceRect.width);
    yoffset = area.y;
    return !isEmpty;
}

void DisplayObjFrame::SpanWholeTexture() {
    u0 = v0 = 0;
    u1 = v1 = 1;
}

// sourceRect is in units before `detail`, a page in whole texels. Packing and composing go by this
// rectangle.
Rectangle DisplayObjFrame::GetTexelRect() const {
    return {std::round(sourceRect.x * detail.x), std::round(sourceRect.y * detail.y),
            std::round(sourceRect.width * detail.x), std::round(sourceRect.height * detail.y)};
}

// The reverse of GetTexelRect, whose rounding brings back the whole number: texel 7 at detail 3 is
// kept as 2.333 and read as 7.
void DisplayObjFrame::MoveToTexel(double x, double y) {
    sourceRect.x = x / detail.x;
    sourceRect.y = y / detail.y;
}
