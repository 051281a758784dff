#include "render/CanvasPicture.h"

#include <cmath>
#include <utility>

#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "platform/Canvas.h"
#include "render/gpu.h"

void CanvasPicture::Render(const Canvas& canvas, double x, double y, double alpha) {
    if (canvas.IsEmpty()) return;
    const uint64_t now = canvas.Fingerprint();
    if (std::exchange(fingerprint, now) != now || !texture) Rasterise(canvas);
    const ColorTransform tint{.alphaMultiplier = alpha};
    gpu::SetCurrentBlendMode(gpu::BLENDMODE_ALPHA);
    gpu::SetCurrentShader("colormul");
    gpu::RenderRectangle_Color(texture.get(), x + box.x, y + box.y, box.width, box.height, 0, 0, 1, 1, &tint);
}

// With a clear texel all around, or the texture's far edge would show at the near one.
void CanvasPicture::Rasterise(const Canvas& canvas) {
    const double scale = ScreenSize::fullScreenScale;
    const Rectangle ink = canvas.Bounds();
    const double left = std::floor(ink.x * scale) - 1, top = std::floor(ink.y * scale) - 1;
    const int width = ToInt(ink.width * scale) + 4, height = ToInt(ink.height * scale) + 4;
    box = {left / scale, top / scale, width / scale, height / scale};
    texture = std::make_unique<gpuTex>(width, height);
    texture->SetPicture(canvas.Rasterise(width, height, {scale, 0, 0, scale, -left, -top}));
}
