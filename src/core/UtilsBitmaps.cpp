// Drawing into pictures in memory.
#include <algorithm>

#include "core/Utils.h"
#include "platform/Canvas.h"
#include "platform/Image.h"

namespace {

Canvas::Blend ToCanvasBlend(BlendMode mode) {
    if (mode == BlendMode::Add) return Canvas::Blend::Add;
    return mode == BlendMode::Overlay ? Canvas::Blend::Overlay : Canvas::Blend::Over;
}

void Transform(uint8_t& channel, double multiplier, double offset) {
    channel = uint8_t(std::clamp(ToInt(channel * multiplier + offset), 0, 255));
}

}  // namespace

ImagePtr Utils::Tinted(const Image& image, const ColorTransform& tint) {
    Bitmap bitmap = image.ToBitmap();
    for (size_t i = 0; i < bitmap.pixels.size(); i += 4) {
        uint8_t* pixel = &bitmap.pixels[i];
        if (pixel[3] == 0) continue;
        Transform(pixel[0], tint.redMultiplier, tint.redOffset);
        Transform(pixel[1], tint.greenMultiplier, tint.greenOffset);
        Transform(pixel[2], tint.blueMultiplier, tint.blueOffset);
        Transform(pixel[3], tint.alphaMultiplier, tint.alphaOffset);
    }
    return std::make_shared<Image>(bitmap);
}

void Utils::DrawBD(Image& target, const ImagePtr& source, const Matrix& matrix, const ColorTransform* tint,
                   BlendMode blend, std::optional<Rectangle> within, bool smooth) {
    if (!source || !matrix.IsInvertible()) return;
    Canvas drawing;
    drawing.SetBlend(ToCanvasBlend(blend));
    drawing.DrawImage(tint ? Tinted(*source, *tint) : source, matrix, 1, smooth);
    target.Draw(drawing, {},
                within.value_or(Rectangle{0, 0, double(target.Width()), double(target.Height())}));
}

// The drawing is put together on its own first, so that tint and blend act on it as a whole.
void Utils::DrawBD(Image& target, const Canvas& source, const Matrix& matrix, const ColorTransform* tint,
                   BlendMode blend, std::optional<Rectangle> within) {
    const auto layer = std::make_shared<Image>(target.Width(), target.Height());
    layer->Draw(source, matrix);
    DrawBD(target, layer, {}, tint, blend, within);
}
