/*
 * Copies a character's texels from the sheet into a larger picture, then darkens the texels around
 * and below it. The shadow is made from the alpha of the copied character: it is blurred across
 * and then down, moved down, strengthened and laid under the colours. So the copying must be
 * finished before LayShadowUnder runs.
 */
#include "render/TexturePackage/baking/GlyphCutter.h"

#include <algorithm>
#include <array>
#include <vector>

#include "platform/Bitmap.h"
#include "render/TextPackage/BitmapFont.h"

namespace {

constexpr int inset = 3;       // of the character in its picture
constexpr int shadowDrop = 2;  // texels straight down
constexpr double shadowAlpha = 0.5, shadowStrength = 3;

// Three passes of a blur over 2 texels, in one.
constexpr std::array<double, 5> blur{1 / 32.0, 8 / 32.0, 14 / 32.0, 8 / 32.0, 1 / 32.0};

struct Coverage {
    int width, height;
    std::vector<double> values;

    // Outside the picture there is no coverage, so the blur can read past the edges.
    double At(int x, int y) const {
        const bool inside = x >= 0 && y >= 0 && x < width && y < height;
        return inside ? values[size_t(y * width + x)] : 0;
    }

    Coverage Blurred(int stepX, int stepY) const {
        // Results go into a copy, since the neighbours still to come need the old values.
        Coverage soft = *this;
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                double sum = 0;
                for (int i = -2; i <= 2; ++i) sum += blur[size_t(i + 2)] * At(x + i * stepX, y + i * stepY);
                soft.values[size_t(y * width + x)] = sum;
            }
        return soft;
    }
};

Coverage ReadAlpha(const Bitmap& picture) {
    Coverage alpha{picture.width, picture.height, {}};
    // Alpha is the last of each texel's four bytes.
    for (size_t i = 3; i < picture.pixels.size(); i += 4) alpha.values.push_back(picture.pixels[i] / 255.0);
    return alpha;
}

void LayShadowUnder(Bitmap& picture) {
    // Blurring along x and then y gives the square blur with 5 + 5 reads per texel instead of 25.
    // It is complete before the first texel changes.
    const Coverage soft = ReadAlpha(picture).Blurred(1, 0).Blurred(0, 1);
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) {
            uint8_t* texel = picture.At(x, y);
            // A blurred coverage of 0.2 gives 0.6 and then a shadow of 0.3; from a third upwards
            // it stays at 0.5.
            const double shadow = std::min(1.0, soft.At(x, y - shadowDrop) * shadowStrength) * shadowAlpha;
            const double own = texel[3] / 255.0, alpha = own + shadow * (1 - own);
            // Nothing to draw, and the next line would divide by zero.
            if (alpha <= 0) continue;
            // The shadow is black and adds no colour, so the character's own is only weighted by
            // its share. With own 0.5 and shadow 0.5 alpha is 0.75, and a colour of 200 becomes
            // 133.
            for (int c = 0; c < 3; ++c) texel[c] = uint8_t(texel[c] * own / alpha + 0.5);
            texel[3] = uint8_t(alpha * 255 + 0.5);
        }
}

}  // namespace

Bitmap GlyphCutter::Cut(const Bitmap& sheet, const BitmapFontChar& glyph) {
    Bitmap picture(glyph.sourceW + 2 * room, glyph.sourceH + 2 * room);
    for (int y = 0; y < glyph.sourceH; ++y)
        for (int x = 0; x < glyph.sourceW; ++x) {
            const int fromX = glyph.sourceX + x, fromY = glyph.sourceY + y;
            if (fromX < 0 || fromY < 0 || fromX >= sheet.width || fromY >= sheet.height) continue;
            // With 3 texels above, 5 remain below (4 + 4 - 3), enough for the shadow's drop of 2
            // and blur of 2.
            std::copy_n(sheet.At(fromX, fromY), 4, picture.At(x + inset, y + inset));
        }
    LayShadowUnder(picture);
    return picture;
}
