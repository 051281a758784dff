#include "platform/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <mutex>

#include "platform/Canvas.h"
#include "platform/Utf8.h"

struct Font::Face {
    FT_Library library = nullptr;
    FT_Face face = nullptr;
    std::mutex mutex;  // a FreeType face holds one glyph at a time, and drawings are made in parallel
};

namespace {

// Turns FreeType's outline, with y upward, into canvas steps.
struct Pen {
    Canvas& canvas;
    double x, y, scale;
    Point last{};
    bool open = false;

    Point Place(const FT_Vector* v) const { return {x + double(v->x) * scale, y - double(v->y) * scale}; }
    void End() {
        if (open) canvas.ClosePath();
        open = false;
    }
};

int PenMove(const FT_Vector* to, void* user) {
    Pen& pen = *static_cast<Pen*>(user);
    pen.End();
    pen.last = pen.Place(to);
    pen.canvas.MoveTo(pen.last.x, pen.last.y);
    pen.open = true;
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
    const Point from = pen.last, c = pen.Place(control), end = pen.Place(to);
    pen.canvas.CurveTo(from.x + (c.x - from.x) * 2 / 3, from.y + (c.y - from.y) * 2 / 3,
                       end.x + (c.x - end.x) * 2 / 3, end.y + (c.y - end.y) * 2 / 3, end.x, end.y);
    pen.last = end;
    return 0;
}

}  // namespace

Font::Font(std::span<const unsigned char> bytes) : face(std::make_unique<Face>()) {
    if (FT_Init_FreeType(&face->library) != 0) return;
    if (FT_New_Memory_Face(face->library, bytes.data(), FT_Long(bytes.size()), 0, &face->face) != 0)
        face->face = nullptr;
}

Font::~Font() {
    if (face->face) FT_Done_Face(face->face);
    if (face->library) FT_Done_FreeType(face->library);
}

void Font::Outline(Canvas& canvas, std::string_view text, double x, double y, double size,
                   double spacing) const {
    if (!face->face) return;
    const std::lock_guard lock(face->mutex);
    const double scale = size / face->face->units_per_EM;
    const FT_Outline_Funcs steps{PenMove, PenLine, PenConic, PenCurve, 0, 0};
    for (char32_t letter : DecodeUtf8(text)) {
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
    return width + spacing * (letters > 1 ? letters - 1 : 0);
}
