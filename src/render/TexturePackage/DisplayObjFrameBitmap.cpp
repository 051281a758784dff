// A frame's pixels in memory, and the draws that do without the GPU.
#include <cmath>
#include <utility>

#include "core/Config.h"
#include "core/Utils.h"
#include "platform/Canvas.h"
#include "platform/Image.h"
#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/TexturePages.h"

namespace {

// A frame with more detail has more texels than the game reckons with.
ImagePtr FitTo(const Bitmap& texels, const Rectangle& size) {
    // When the sizes match, the texels pass through without being resampled.
    const auto picture = std::make_shared<Image>(texels);
    if (texels.width == size.width && texels.height == size.height) return picture;
    const auto fitted = std::make_shared<Image>(ToInt(size.width), ToInt(size.height));
    // The factors bring the texels to the size the frame claims: 200 texels for a width of 100
    // give 0.5.
    Utils::DrawBD(*fitted, picture, {size.width / texels.width, 0, 0, size.height / texels.height, 0, 0});
    return fitted;
}

bool IsOpaque(const Image& image, int x, int y) {
    // Alpha is the top byte, so 0xFF000000 counts as opaque while 0xFE000000, which gives 254,
    // does not.
    return image.GetPixel(x, y) >> 24 == 255;
}

}  // namespace

void DisplayObjFrame::CreateStandalone(ImagePtr bitmap) {
    xoffset = yoffset = 0;
    // The size is read before the next line moves the pointer away. The bitmap must not be null.
    sourceRect = {0, 0, double(bitmap->Width()), double(bitmap->Height())};
    ReUploadBitmap(std::move(bitmap));
}

void DisplayObjFrame::ReUploadBitmap(ImagePtr bitmap) {
    bitmapData = std::move(bitmap);
    // The tinted copy shows the old pixels. If it stayed, DrawOnCanvas would go on using it for as
    // long as the tint equals lastTint.
    tintedBitmap = nullptr;
}

void DisplayObjFrame::Remove() {
    if (!bitmapData && !picture) return;
    ReUploadBitmap(nullptr);
    picture.reset();
    sourceRect = {};
}

// Looks for the pixels in memory, then in the picture that can be rasterised, then on the texture
// page, and keeps what it finds in bitmapData for later calls. Returns null when no source
// applies, so the methods that use bitmapData directly call this first.
ImagePtr DisplayObjFrame::GetBitmapData() {
    if (bitmapData) return bitmapData;
    const bool mayReadBack = Config::usedebug || Config::doWalkthrough;  // the two that show sprites in clips
    // A frame on a texture page is rasterised again only for debugging. The page is read back only
    // while its texture is the one this frame holds.
    if (picture && (Config::usedebug || !assignedToTexturePage))
        bitmapData = FitTo(picture->rasterise(), sourceRect);
    else if (mayReadBack && HasPicture() && TexturePages::GetTexture(gpuTexPageIndex) == gpuTexture)
        bitmapData = FitTo(TexturePages::pages[gpuTexPageIndex]->ReadBack(u0, v0, u1, v1), sourceRect);
    return bitmapData;
}

Matrix DisplayObjFrame::PlaceFlat(double x, double y, double scale, double angle) const {
    return Utils::Matrix3DToMatrix(PlaceRotScaled(x, y, scale, angle));
}

void DisplayObjFrame::DrawOnCanvas(Canvas& canvas, const Matrix& matrix, const ColorTransform* tint) {
    if (!GetBitmapData() || !matrix.IsInvertible()) return;
    ColorTransform colour = tint ? *tint : ColorTransform();
    // Alpha is taken out and set to 1 before the comparison, so a tint that only fades, say alpha
    // 0.5, equals the default and draws the untinted pixels at 0.5.
    const double alpha = std::exchange(colour.alphaMultiplier, 1);  // fading needs no tinted copy
    if (colour == ColorTransform()) return canvas.DrawImage(bitmapData, matrix, alpha);

    // One tinted copy is kept. A fade under the same colour reuses it, while two colours drawn in
    // turn make a new copy each time.
    if (!tintedBitmap || colour != lastTint) tintedBitmap = Utils::Tinted(*bitmapData, colour);
    lastTint = colour;
    canvas.DrawImage(tintedBitmap, matrix, alpha);
}

void DisplayObjFrame::RenderAtRotScaled_Graphics(Canvas& canvas, double x, double y, double scale) {
    const Matrix place = PlaceFlat(x, y, scale, 0);
    if (GetBitmapData() && place.IsInvertible()) canvas.DrawImage(bitmapData, place, 1, false);
}

void DisplayObjFrame::RenderAtRotScaledAdditive(Image& target, double x, double y, double scale,
                                                double angle) {
    Utils::DrawBD(target, GetBitmapData(), PlaceFlat(x, y, scale, angle), nullptr, BlendMode::Add);
}

void DisplayObjFrame::RenderAtRotScaledLayer(Image& target, double x, double y, double scale, double angle) {
    Utils::DrawBD(target, GetBitmapData(), PlaceFlat(x, y, scale, angle));
}

void DisplayObjFrame::RenderAtRotScaledOverlay(Image& target, double x, double y, double scale,
                                               double angle) {
    Utils::DrawBD(target, GetBitmapData(), PlaceFlat(x, y, scale, angle), nullptr, BlendMode::Overlay);
}

void DisplayObjFrame::RenderAtRotScaledWithOffset(Image& target, double x, double y, double scale,
                                                  double angle, const ColorTransform* tint, double px,
                                                  double py) {
    const Matrix place = PlaceFlat(x - px + px * scale, y - py + py * scale, scale, angle);
    Utils::DrawBD(target, GetBitmapData(), place, tint);
}

void DisplayObjFrame::RenderAtRotScaled_SourceRect(Image& target, double x, double y, double scale,
                                                   double angle, const ColorTransform* tint, Rectangle window,
                                                   double sx, double sy) {
    // Only the window's size is the caller's; its corner is put at x, y. With x 100, sx 10 and
    // scale 2 the picture starts at 80, so its column 10 falls on the window's left edge, offset
    // and angle being 0.
    window.x = x;
    window.y = y;
    const Matrix place = PlaceFlat(x - sx * scale, y - sy * scale, scale, angle);
    Utils::DrawBD(target, GetBitmapData(), place, tint, BlendMode::Normal, window);
}

bool DisplayObjFrame::HitTestRotScaled(const Image& target, double x, double y) {
    if (!GetBitmapData()) return false;
    // Rounding the corner down once keeps the columns whole steps apart, also left of zero, where
    // -0.5 becomes -1.
    const double left = std::floor(x + xoffset), top = std::floor(y + yoffset);
    for (int row = 0; row < bitmapData->Height(); ++row)
        for (int column = 0; column < bitmapData->Width(); ++column)
            if (IsOpaque(*bitmapData, column, row) &&
                IsOpaque(target, ToInt(left + column), ToInt(top + row)))
                return true;
    return false;
}
