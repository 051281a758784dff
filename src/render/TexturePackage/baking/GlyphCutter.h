// Cuts a character out of a font's sheet and lays a soft shadow under it.
#pragma once

struct Bitmap;
struct BitmapFontChar;

class GlyphCutter {
public:
    static constexpr int room = 4;  // texels on every side, for the shadow

    static Bitmap Cut(const Bitmap& sheet, const BitmapFontChar& glyph);
};
