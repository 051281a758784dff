#include "platform/Image.h"

#include <algorithm>
#include <atomic>
#include <vector>

#include "platform/Cairo.h"
#include "platform/Canvas.h"

struct Image::Surface {
    void Wrap(int w, int h) {
        auto* bytes = reinterpret_cast<unsigned char*>(pixels.data());
        cairo.reset(cairo_image_surface_create_for_data(bytes, CAIRO_FORMAT_ARGB32, w, h, w * 4));
    }

    std::vector<uint32_t> pixels;
    Cairo::Surface cairo;
};

namespace {

std::atomic<uint64_t> lastRevision;  // drawings are made in parallel

uint32_t Multiplied(uint32_t colour) {
    const uint32_t alpha = colour >> 24;
    uint32_t pixel = alpha << 24;
    for (int shift : {0, 8, 16}) pixel |= ((colour >> shift & 255) * alpha + 127) / 255 << shift;
    return pixel;
}

uint32_t Plain(uint32_t pixel) {
    const uint32_t alpha = pixel >> 24;
    if (alpha == 0) return 0;
    if (alpha == 255) return pixel;
    uint32_t colour = alpha << 24;
    for (int shift : {0, 8, 16})
        colour |= std::min(255u, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
    return colour;
}

// Each drawing gets a context of its own: one that goes wrong, as by a scale of 0, spoils no other.
Cairo::Context ContextWithin(cairo_surface_t* surface, const Rectangle& box) {
    Cairo::Context context(cairo_create(surface));
    cairo_rectangle(context.get(), box.x, box.y, box.width, box.height);
    cairo_clip(context.get());
    return context;
}

}  // namespace

Image::Image(int w, int h, uint32_t colour)
    : width(std::max(w, 0)), height(std::max(h, 0)), surface(std::make_unique<Surface>()) {
    surface->pixels.assign(size_t(width) * size_t(height), Multiplied(colour));
    surface->Wrap(width, height);
    Changed();
}

Image::Image(const Bitmap& bitmap) : Image(bitmap.width, bitmap.height) {
    const uint8_t* from = bitmap.pixels.data();
    for (uint32_t& pixel : ChangePixels()) {
        pixel = Multiplied(uint32_t(from[3]) << 24 | from[0] << 16 | from[1] << 8 | from[2]);
        from += 4;
    }
}

Image::~Image() = default;

Bitmap Image::ToBitmap() const {
    Bitmap bitmap(width, height);
    uint8_t* to = bitmap.pixels.data();
    for (uint32_t pixel : Pixels()) {
        const uint32_t colour = Plain(pixel);
        for (int shift : {16, 8, 0, 24}) *to++ = uint8_t(colour >> shift);
    }
    return bitmap;
}

uint32_t Image::GetPixel(int x, int y) const {
    if (x < 0 || y < 0 || x >= width || y >= height) return 0;
    return Plain(Pixels()[size_t(y) * width + x]);
}

void Image::SetPixel(int x, int y, uint32_t colour) {
    if (x < 0 || y < 0 || x >= width || y >= height) return;
    ChangePixels()[size_t(y) * width + x] = Multiplied(colour);
}

void Image::FillRect(const Rectangle& box, uint32_t colour) {
    const Cairo::Context context = ContextWithin(surface->cairo.get(), box);
    const auto channel = [colour](int shift) { return (colour >> shift & 255) / 255.0; };
    cairo_set_source_rgba(context.get(), channel(16), channel(8), channel(0), channel(24));
    cairo_set_operator(context.get(), CAIRO_OPERATOR_SOURCE);
    cairo_paint(context.get());
    Changed();
}

void Image::Draw(const Canvas& canvas, const Matrix& matrix) {
    Draw(canvas, matrix, {0, 0, double(width), double(height)});
}

void Image::Draw(const Canvas& canvas, const Matrix& matrix, const Rectangle& within) {
    const Cairo::Context context = ContextWithin(surface->cairo.get(), within);
    const cairo_matrix_t place = Cairo::ToMatrix(matrix);
    cairo_transform(context.get(), &place);
    canvas.Play(context.get());
    // A surface on which a drawing has failed would take no other.
    if (cairo_surface_status(surface->cairo.get()) != CAIRO_STATUS_SUCCESS) surface->Wrap(width, height);
    Changed();
}

void Image::Draw(const Image& image, double x, double y, double alpha, const Rectangle& within) {
    const Cairo::Context context = ContextWithin(surface->cairo.get(), within);
    cairo_set_source_surface(context.get(), image.surface->cairo.get(), x, y);
    cairo_paint_with_alpha(context.get(), alpha);
    Changed();
}

std::span<const uint32_t> Image::Pixels() const {
    return surface->pixels;
}

std::span<uint32_t> Image::ChangePixels() {
    cairo_surface_flush(surface->cairo.get());
    Changed();
    return surface->pixels;
}

void* Image::CairoSurface() const {
    return surface->cairo.get();
}

void Image::Changed() {
    revision = ++lastRevision;
}
