#include "art/font/GlyphSheet.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <vector>

#include "art/Brushes.h"
#include "platform/Canvas.h"
#include "platform/Utf8.h"

namespace {

constexpr double fontSize = 64, capitalHeight = 45;
constexpr double outline = 4, spacing = 2;
constexpr int sheetWidth = 1024, gap = 2;

// The game draws a text 10 above the line that it is given, and each character 1 to the upper left of its
// pen.
constexpr int textRise = 10 + 1;

struct Glyph {
    char32_t code;
    std::string letter;
    Rectangle box;        // about the pen on the base line
    double shift = 0;     // to the right, for letters that would reach behind the pen
    double x = 0, y = 0;  // of the box on the sheet
    int advance = 0;
};

void DrawLetter(Canvas& canvas, const std::string& letter, double penX, double penY) {
    canvas.Save();
    canvas.Translate(penX, penY);
    canvas.Transform({1, 0, -Brushes::slant, 1, 0, 0});
    Brushes::LabelFont().Outline(canvas, letter, 0, 0, fontSize);
    canvas.SetColour(Palette::ink);
    canvas.StrokeKeep(outline * 2);
    canvas.SetColour(Palette::paper);
    canvas.Fill();
    canvas.Restore();
}

// Slanted letters lean out of their places to the right. So much farther left they begin, for a centred text
// to look centred.
const int leanOut = int(std::lround(Brushes::slant * capitalHeight / 2));

// The game puts the top left corner of each box at the pen, also when the text is turned. So all boxes begin
// at one height, above the accents, and on the left where the capitals' outlines do; what leans out farther
// is moved in.
Glyph MeasureGlyph(char32_t code) {
    Glyph glyph{code, EncodeUtf8(std::u16string(1, char16_t(code))), {}};
    Canvas canvas;
    DrawLetter(canvas, glyph.letter, 0, 0);
    const Rectangle ink = canvas.Bounds();
    constexpr double left = -2, top = -66;
    glyph.shift = std::max(0.0, left - ink.x);
    glyph.box = {left, top, ink.Right() + glyph.shift - left, ink.Bottom() - top};
    glyph.advance = int(std::lround(Brushes::LabelFont().Width(glyph.letter, fontSize) + spacing));
    return glyph;
}

// Rows of characters, the tallest first, so that little room is lost.
struct Sheet {
    Sheet() {
        for (char32_t code = 33; code < 256; ++code)
            if (code < 127 || code > 160) glyphs.push_back(MeasureGlyph(code));
        std::ranges::stable_sort(glyphs, std::greater(), [](const Glyph& glyph) { return glyph.box.height; });
        double x = gap, y = gap, rowHeight = 0;
        for (Glyph& glyph : glyphs) {
            if (x + glyph.box.width + gap > sheetWidth) {
                x = gap;
                y += rowHeight + gap;
                rowHeight = 0;
            }
            glyph.x = x;
            glyph.y = y;
            x += glyph.box.width + gap;
            rowHeight = std::max(rowHeight, glyph.box.height);
        }
        height = int(y + rowHeight) + gap;
    }

    std::vector<Glyph> glyphs;
    int height;
};

const Sheet& TheSheet() {
    static const Sheet sheet;
    return sheet;
}

void DrawSheet(Canvas& canvas, int) {
    for (const Glyph& glyph : TheSheet().glyphs)
        DrawLetter(canvas, glyph.letter, glyph.x - glyph.box.x + glyph.shift, glyph.y - glyph.box.y);
}

}  // namespace

std::span<const Clip> GlyphSheet::Clips() {
    static constexpr Clip clips[] = {{"titalium_bold_64_clip", 1, DrawSheet}};
    return clips;
}

std::string GlyphSheet::WriteMetrics() {
    std::ostringstream text;
    text << "<font>\n<common lineHeight=\"" << fontSize << "\" base=\"" << capitalHeight << "\" scaleW=\""
         << sheetWidth << "\" scaleH=\"" << TheSheet().height << "\"/>\n<chars>\n";
    for (const Glyph& glyph : TheSheet().glyphs)
        text << "<char id=\"" << int(glyph.code) << "\" x=\"" << glyph.x << "\" y=\"" << glyph.y
             << "\" width=\"" << glyph.box.width << "\" height=\"" << glyph.box.height << "\" xoffset=\""
             << -leanOut << "\" yoffset=\"" << std::lround(glyph.box.y + capitalHeight / 2) + textRise
             << "\" xadvance=\"" << glyph.advance + 1 << "\" chnl=\"15\"/>\n";
    text << "</chars>\n</font>\n";
    return text.str();
}
