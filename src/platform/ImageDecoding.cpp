// Pictures from outside. A small file can ask for any amount of work, so each kind is looked through before
// it is decoded.
#include <stb/stb_image.h>

#include <algorithm>
#include <cstring>
#include <span>
#include <string>

#include "platform/Cairo.h"
#include "platform/Compression.h"
#include "platform/Image.h"

namespace {

constexpr std::string_view pngStart = "\x89PNG\r\n\x1a\n", jpegStart = "\xff\xd8";

uint32_t ReadLength(std::string_view bytes) {
    uint32_t length = 0;
    for (char byte : bytes.substr(0, 4)) length = length << 8 | uint8_t(byte);
    return length;
}

// A PNG file cut down to what its picture is made of: texts and profiles may unpack to gigabytes. Empty when
// the pixels themselves unpack to more than `most`, since libpng goes on to their end.
std::string KeepPixels(std::string_view file, size_t most) {
    constexpr size_t headBytes = 8, sumBytes = 4;  // around what a chunk holds
    constexpr std::string_view kept[] = {"IHDR", "PLTE", "tRNS", "IDAT", "IEND"};
    std::string picture(pngStart), pixels;
    for (file.remove_prefix(pngStart.size()); file.size() >= headBytes + sumBytes;) {
        const size_t length = ReadLength(file);
        if (length > file.size() - headBytes - sumBytes) return "";
        const std::string_view chunk = file.substr(0, headBytes + length + sumBytes),
                               kind = file.substr(4, 4);
        file.remove_prefix(chunk.size());
        if (std::ranges::find(kept, kind) != std::end(kept)) picture += chunk;
        if (kind == "IDAT") pixels += chunk.substr(headBytes, length);
    }
    const std::span packed(reinterpret_cast<const uint8_t*>(pixels.data()), pixels.size());
    return Compression::Uncompress(packed, most) ? picture : "";
}

// Each scan may go over the whole picture. A camera or a program for pictures writes up to ten or so.
bool HasFewScans(std::string_view jpeg) {
    constexpr int most = 40;
    int scans = 0;
    for (size_t at = 0; (at = jpeg.find("\xff\xda", at)) != std::string_view::npos; at += 2) ++scans;
    return scans <= most;
}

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
    const bool isPng = bytes.starts_with(pngStart), isJpeg = bytes.starts_with(jpegStart);
    const auto* data = reinterpret_cast<const stbi_uc*>(bytes.data());
    int w = 0, h = 0;
    if (!(isPng || isJpeg) || !stbi_info_from_memory(data, int(bytes.size()), &w, &h, nullptr))
        return nullptr;
    if (w < 1 || h < 1 || w > longestSide || h > longestSide) return nullptr;
    if (isJpeg) return HasFewScans(bytes) ? DecodeJpeg(data, int(bytes.size())) : nullptr;

    constexpr size_t mostBytesAPixel = 8;
    const size_t rowBytes = size_t(longestSide) * mostBytesAPixel;
    const std::string picture = KeepPixels(bytes, rowBytes * size_t(longestSide + 16));
    return picture.empty() ? nullptr : DecodePng(picture, w, h);
}
