// Pictures from outside: their size is looked at before any room is made for them.
#include <stb/stb_image.h>

#include <cstring>

#include "platform/Cairo.h"
#include "platform/Image.h"

namespace {

// By libpng, which unpacks no more than the picture needs, however much the file holds.
ImagePtr DecodePng(std::string_view bytes, int width, int height) {
    const auto read = [](void* source, unsigned char* to, unsigned count) {
        std::string_view& rest = *static_cast<std::string_view*>(source);
        if (count > rest.size()) return CAIRO_STATUS_READ_ERROR;
        std::memcpy(to, rest.data(), count);
        rest.remove_prefix(count);
        return CAIRO_STATUS_SUCCESS;
    };
    const Cairo::Surface decoded(cairo_image_surface_create_from_png_stream(read, &bytes));
    if (cairo_surface_status(decoded.get()) != CAIRO_STATUS_SUCCESS) return nullptr;

    const auto image = std::make_shared<Image>(width, height);
    auto* pixels = reinterpret_cast<unsigned char*>(image->ChangePixels().data());
    const Cairo::Surface target(
        cairo_image_surface_create_for_data(pixels, CAIRO_FORMAT_ARGB32, width, height, width * 4));
    const Cairo::Context context(cairo_create(target.get()));
    cairo_set_source_surface(context.get(), decoded.get(), 0, 0);
    cairo_paint(context.get());
    return image;
}

ImagePtr DecodeJpeg(const stbi_uc* bytes, int count) {
    int width = 0, height = 0;
    const std::unique_ptr<stbi_uc, void (*)(void*)> pixels(
        stbi_load_from_memory(bytes, count, &width, &height, nullptr, 4), stbi_image_free);
    if (!pixels) return nullptr;
    Bitmap bitmap(width, height);
    std::memcpy(bitmap.pixels.data(), pixels.get(), bitmap.pixels.size());
    return std::make_shared<Image>(bitmap);
}

}  // namespace

ImagePtr Image::Decode(std::string_view bytes, int longestSide) {
    const bool isPng = bytes.starts_with("\x89PNG"), isJpeg = bytes.starts_with("\xff\xd8");
    const auto* data = reinterpret_cast<const stbi_uc*>(bytes.data());
    int w = 0, h = 0;
    if (!(isPng || isJpeg) || !stbi_info_from_memory(data, int(bytes.size()), &w, &h, nullptr))
        return nullptr;
    if (w < 1 || h < 1 || w > longestSide || h > longestSide) return nullptr;
    return isPng ? DecodePng(bytes, w, h) : DecodeJpeg(data, int(bytes.size()));
}
