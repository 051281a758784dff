// An outline font, read from a font file's bytes.
#pragma once
#include <memory>
#include <span>
#include <string_view>

class Canvas;

class Font {
public:
    // The bytes must outlive the font. A damaged file gives a font without letters.
    explicit Font(std::span<const unsigned char> bytes);
    ~Font();

    // Adds the letters of a UTF-8 text to the canvas's path, starting at x on the base line y.
    // `spacing` widens the gaps between letters. Letters that the font lacks leave a gap.
    void Outline(Canvas& canvas, std::string_view text, double x, double y, double size,
                 double spacing = 0) const;

    // How far the pen moves for the text.
    double Width(std::string_view text, double size, double spacing = 0) const;

    // How far the pen moves for one letter, and how far letters reach above and below the base line.
    double Advance(char32_t letter, double size) const;
    double Ascent(double size) const;
    double Descent(double size) const;

private:
    friend class Canvas;
    void Show(void* cairo, std::string_view text, double x, double y, double size) const;

    struct Face;
    std::unique_ptr<Face> face;
};
