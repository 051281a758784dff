// A picture in the form in which canvases draw it and can be drawn into it. A Bitmap is for files and for the
// GPU; make an Image of it once and keep that.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string_view>

#include "core/Matrix.h"
#include "core/Rectangle.h"
#include "platform/Bitmap.h"

class Canvas;

class Image {
public:
    // Colours are 0xAARRGGBB here.
    Image(int width, int height, uint32_t colour = 0);
    explicit Image(const Bitmap& bitmap);
    ~Image();

    // From the bytes of a PNG or JPEG file that may come from anywhere. None when they are anything else,
    // when the picture is wider or higher than allowed, and when it takes more work than such pictures do.
    // A JPEG file that is cut off gives what there is of it.
    static std::shared_ptr<Image> Decode(std::string_view bytes, int longestSide);

    int Width() const { return width; }
    int Height() const { return height; }
    Bitmap ToBitmap() const;

    uint32_t GetPixel(int x, int y) const;  // 0 outside the picture

    // Puts the colour in place of what is there.
    void FillRect(const Rectangle& box, uint32_t colour);

    // Draws over what is there: everywhere, or only within a rectangle of whole pixels.
    void Draw(const Canvas& canvas, const Matrix& matrix = {});
    void Draw(const Canvas& canvas, const Matrix& matrix, const Rectangle& within);
    void Draw(const Image& image, double x, double y, double alpha, const Rectangle& within);

    // The pixels as they lie in memory, row after row, with the colour multiplied by alpha.
    std::span<const uint32_t> Pixels() const;
    std::span<uint32_t> ChangePixels();

    // No two pictures have the same, and each change gives a new one.
    uint64_t Revision() const { return revision; }

private:
    friend class Canvas;
    struct Surface;
    void* CairoSurface() const;
    void Changed();

    int width, height;
    std::unique_ptr<Surface> surface;
    uint64_t revision = 0;

public:
    // Dormant: nothing in the game calls these.
    void SetPixel(int x, int y, uint32_t colour);  // nothing outside the picture
};

using ImagePtr = std::shared_ptr<Image>;
