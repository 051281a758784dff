#include "render/TextPackage/TextRenderer.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "core/Config.h"
#include "core/Utils.h"
#include "platform/Utf8.h"
#include "render/TextPackage/BitmapFonts.h"
#include "render/TextPackage/TextStrings.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

constexpr double font_scaler = 1;   // of all texts that are drawn
constexpr double space_space = 10;  // the pen's way over a space
constexpr double global_xoffset = 0, global_yoffset = -10;
constexpr double xspacing_offset = -1;  // added to every character's own way
constexpr double lineHeight = 20;

constexpr int space = 32, lastCode = 255;

// The characters to draw, in a list that every call uses again.
const std::u16string& Translate(std::string_view text) {
    static std::u16string units;
    if (Config::use_localisation)
        DecodeUtf16(TextStrings::GetLocalisedText(text), units);
    else
        DecodeUtf16(text, units);
    return units;
}

int CodeOf(char16_t unit) {
    if (unit <= lastCode) return unit;
    Utils::print("missing char code ", unit);
    return space;
}

double Measure(const BitmapFont& font, std::u16string_view text, double scale) {
    double width = 0, advance = 0;
    for (char16_t unit : text) {
        const int code = CodeOf(unit);
        if (const BitmapFontChar* glyph = font.GetCharById(code))
            advance = (glyph->advanceX + xspacing_offset) * scale;
        width += code == space ? space_space : advance;
    }
    return width;
}

}  // namespace

void TextRenderer::RenderAt(int fontId, double x, double y, std::string_view text, double angle, double scale,
                            int justify, const ColorTransform* tint, int firstChar, int lastChar) {
    const BitmapFont* font = BitmapFonts::GetFont(fontId);
    DisplayObj* pictures = font ? GraphicObjects::GetDisplayObjByName(font->fontName) : nullptr;
    if (!pictures) return;
    const std::u16string& units = Translate(text);
    scale *= font_scaler;

    const double alongX = std::cos(angle) * scale, alongY = std::sin(angle) * scale;
    const double share = justify == JUSTIFY_CENTRE ? 0.5 : justify == JUSTIFY_RIGHT ? 1 : 0;
    const double back = share == 0 ? 0 : share * Measure(*font, units, 1);
    double stringCharX = x + global_xoffset * scale - back * alongX;
    double stringCharY = y + global_yoffset * scale - back * alongY;

    const int end = int(units.size()) - 1, last = lastChar == -1 ? end : std::min(lastChar, end);
    double advance = 0;
    for (int i = 0; i <= last; ++i) {
        const int code = CodeOf(units[size_t(i)]);
        const BitmapFontChar* glyph = font->GetCharById(code);
        if (glyph) advance = glyph->advanceX + xspacing_offset * scale;
        const double rise = glyph ? glyph->offsetY * scale : 0;
        if (i >= firstChar && Config::usedebug)
            pictures->RenderAtRotScaledQuality(code, std::trunc(stringCharX), std::trunc(stringCharY + rise),
                                               scale, angle, tint);
        else if (i >= firstChar)
            pictures->RenderAtRotScaled(code, stringCharX, stringCharY + rise, scale, angle, tint);
        const double way = code == space ? space_space : advance;
        stringCharX += way * alongX;
        stringCharY += way * alongY;
    }
}

double TextRenderer::GetStringWidth(int fontId, std::string_view text, double angle, double scale) {
    return GetStringDimensions(fontId, text, angle, scale).width;
}

int TextRenderer::GetStringHeight(int fontId, std::string_view text) {
    return int(GetStringDimensions(fontId, text).height);
}

Rectangle TextRenderer::GetStringDimensions(int fontId, std::string_view text, double, double scale) {
    const BitmapFont* font = BitmapFonts::GetFont(fontId);
    const double left = global_xoffset * scale, width = font ? Measure(*font, Translate(text), scale) : 0;
    return {left, global_yoffset * scale, left + width, lineHeight};
}
