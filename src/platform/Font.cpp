/*
 * Measures UTF-8 text with FreeType and draws it in two ways. Outline sends the curves of each
 * letter through the Pen functions into a canvas path; Show gives cairo glyph numbers and places,
 * and cairo reads the same bytes through a face of its own. Letters are loaded in font units,
 * without hinting, so that widths grow evenly with the size. Without a face, the measures are 0
 * and nothing is drawn.
 */
#include "platform/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <cairo/cairo-ft.h>

#include <mutex>
#include <unordered_map>
#include <vector>

#include "platform/Canvas.h"
#include "platform/Utf8.h"

struct Font::Face {
    FT_Library library = nullptr;
    FT_Face face = nullptr;
    std::mutex mutex;  // a FreeType face holds one glyph at a time, and drawings are made in parallel

    struct Glyph {
        unsigned index;
        double advance;  // at size 1
    };
    // Filled by Find as letters are asked for, and kept as long as the font.
    std::unordered_map<char32_t, Glyph> glyphs;
    Glyph Find(char32_t letter);

    std::span<const unsigned char> bytes;
    cairo_font_face_t* cairoFace = nullptr;
    cairo_font_face_t* ForCairo();
};

Font::Face::Glyph Font::Face::Find(char32_t letter) {
    // The mutex can't be locked twice by one thread, so Find and ForCairo mustn't be called while
    // it is held.
    const std::lock_guard lock(mutex);
    const auto [place, isNew] = glyphs.try_emplace(letter);
    // A new entry begins as glyph 0 with advance 0. It stays so when loading fails, and isn't
    // tried again. An advance of 1024 with 2048 units per em is kept as 0.5, which makes 6 at size
    // 12.
    if (isNew && face && FT_Load_Char(face, letter, FT_LOAD_NO_SCALE | FT_LOAD_NO_HINTING) == 0)
        place->second = {FT_Get_Char_Index(face, letter),
                         double(face->glyph->advance.x) / face->units_per_EM};
    return place->second;
}

// Cairo gets a FreeType of its own and ends it when it likes: its caches may outlive the font.
cairo_font_face_t* Font::Face::ForCairo() {
    const std::lock_guard lock(mutex);
    FT_Library ownLibrary = nullptr;
    // Made at the first call and shared by later ones. Without a face the answer is null, which
    // Show looks for.
    if (cairoFace || !face || FT_Init_FreeType(&ownLibrary) != 0) return cairoFace;
    FT_Face ownFace = nullptr;
    // FreeType reads from the bytes without copying them, so they must stay for as long as cairo
    // holds this face.
    FT_New_Memory_Face(ownLibrary, bytes.data(), FT_Long(bytes.size()), 0, &ownFace);
    cairoFace = cairo_ft_font_face_create_for_ft_face(ownFace, 0);
    static const cairo_user_data_key_t key{};
    // Runs when cairo drops its last reference; ending the library also ends the face made from
    // it.
    cairo_font_face_set_user_data(cairoFace, &key, ownLibrary,
                                  [](void* ended) { FT_Done_FreeType(static_cast<FT_Library>(ended)); });
    return cairoFace;
}

namespace {

// Turns FreeType's outline, with y upward, into canvas steps.
struct Pen {
    Canvas& canvas;
    double x, y, scale;
    // Where the pen stands: FreeType doesn't tell a curve its starting point, and PenConic needs
    // it.
    Point last{};
    bool open = false;

    // With scale 0.02 and y at 100, a point 700 units above the base line lands at 86.
    Point Place(const FT_Vector* v) const { return {x + double(v->x) * scale, y - double(v->y) * scale}; }
    void End() {
        if (open) canvas.ClosePath();
        open = false;
    }
};

int PenMove(const FT_Vector* to, void* user) {
    Pen& pen = *static_cast<Pen*>(user);
    // FreeType doesn't announce the end of a contour, so each new one closes the one before, and
    // Outline closes the last.
    pen.End();
    pen.last = pen.Place(to);
    pen.canvas.MoveTo(pen.last.x, pen.last.y);
    pen.open = true;
    // Zero tells FreeType to go on; any other value would stop the letter.
    return 0;
}

int PenLine(const FT_Vector* to, void* user) {
    Pen& pen = *static_cast<Pen*>(user);
    pen.last = pen.Place(to);
    pen.canvas.LineTo(pen.last.x, pen.last.y);
    return 0;
}

int PenCurve(const FT_Vector* a, const FT_Vector* b, const FT_Vector* to, void* user) {
    Pen& pen = *static_cast<Pen*>(user);
    const Point p = pen.Place(a), q = pen.Place(b);
    pen.last = pen.Place(to);
    pen.canvas.CurveTo(p.x, p.y, q.x, q.y, pen.last.x, pen.last.y);
    return 0;
}

// A curve with one control point, written as one with two.
int PenConic(const FT_Vector* control, const FT_Vector* to, void* user) {
    Pen& pen = *static_cast<Pen*>(user);
    // Each new control point lies two thirds of the way from its end to the old one: for 0, 30 and
    // 60 they are 20 and 40.
    const Point from = pen.last, c = pen.Place(control), end = pen.Place(to);
    pen.canvas.CurveTo(from.x + (c.x - from.x) * 2 / 3, from.y + (c.y - from.y) * 2 / 3,
                       end.x + (c.x - end.x) * 2 / 3, end.y + (c.y - end.y) * 2 / 3, end.x, end.y);
    pen.last = end;
    return 0;
}

}  // namespace

Font::Font(std::span<const unsigned char> bytes) : face(std::make_unique<Face>()) {
    face->bytes = bytes;
    if (FT_Init_FreeType(&face->library) != 0) return;
    // A null face is the mark by which the other methods know a font without letters.
    if (FT_New_Memory_Face(face->library, bytes.data(), FT_Long(bytes.size()), 0, &face->face) != 0)
        face->face = nullptr;
}

Font::~Font() {
    // This gives up only the font's own reference, and null is allowed. The face goes before its
    // library, which would otherwise end it first.
    cairo_font_face_destroy(face->cairoFace);
    if (face->face) FT_Done_Face(face->face);
    if (face->library) FT_Done_FreeType(face->library);
}

void Font::Outline(Canvas& canvas, std::string_view text, double x, double y, double size,
                   double spacing) const {
    if (!face->face) return;
    const std::lock_guard lock(face->mutex);
    const double scale = size / face->face->units_per_EM;
    // The two zeros are shift and delta: points arrive in plain font units, and Pen does the
    // scaling.
    const FT_Outline_Funcs steps{PenMove, PenLine, PenConic, PenCurve, 0, 0};
    for (char32_t letter : DecodeUtf8(text)) {
        // A letter that fails to load moves the pen by nothing, here as in Width.
        if (FT_Load_Char(face->face, letter, FT_LOAD_NO_SCALE | FT_LOAD_NO_HINTING) != 0) continue;
        Pen pen{canvas, x, y, scale};
        FT_Outline_Decompose(&face->face->glyph->outline, &steps, &pen);
        pen.End();
        x += double(face->face->glyph->advance.x) * scale + spacing;
    }
}

double Font::Width(std::string_view text, double size, double spacing) const {
    if (!face->face) return 0;
    const std::lock_guard lock(face->mutex);
    double width = 0;
    int letters = 0;
    for (char32_t letter : DecodeUtf8(text)) {
        if (FT_Load_Char(face->face, letter, FT_LOAD_NO_SCALE | FT_LOAD_NO_HINTING) != 0) continue;
        width += double(face->face->glyph->advance.x) * size / face->face->units_per_EM;
        ++letters;
    }
    // Spacing counts between letters only: three letters with spacing 2 get 4 more.
    return width + spacing * (letters > 1 ? letters - 1 : 0);
}

double Font::Advance(char32_t letter, double size) const {
    return face->Find(letter).advance * size;
}

double Font::Ascent(double size) const {
    return face->face ? face->face->ascender * size / face->face->units_per_EM : 0;
}

double Font::Descent(double size) const {
    // FreeType gives the descender as negative below the base line; the sign is turned to make it
    // a distance.
    return face->face ? -face->face->descender * size / face->face->units_per_EM : 0;
}

void Font::Show(void* cairo, std::string_view text, double x, double y, double size) const {
    cairo_font_face_t* cairoFace = face->ForCairo();
    // Written this way round, the test also refuses a size that isn't a number.
    if (!cairoFace || !(size > 0)) return;
    std::vector<cairo_glyph_t> glyphs;
    for (char32_t letter : DecodeUtf8(text)) {
        const Face::Glyph glyph = face->Find(letter);
        glyphs.push_back({glyph.index, x, y});
        x += glyph.advance * size;
    }
    cairo_t* context = static_cast<cairo_t*>(cairo);
    cairo_font_options_t* options = cairo_font_options_create();
    cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
    cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_SLIGHT);
    cairo_set_font_options(context, options);
    // The context has taken a copy of the options.
    cairo_font_options_destroy(options);
    cairo_set_font_face(context, cairoFace);
    cairo_set_font_size(context, size);
    cairo_show_glyphs(context, glyphs.data(), int(glyphs.size()));
}
