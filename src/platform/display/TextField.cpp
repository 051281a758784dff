// A field's text and how it falls into lines.
#include "platform/display/TextField.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "platform/Font.h"
#include "platform/Utf8.h"

namespace {

bool IsLineBreak(char16_t letter) {
    return letter == '\n' || letter == '\r';
}

// How much of the spare room lies before what is aligned so.
double ShareBefore(TextAlign align) {
    // With 10 to spare, centred text starts after 5 and right-aligned text after 10.
    if (align == TextAlign::Left) return 0;
    return align == TextAlign::Centre ? 0.5 : 1;
}

}  // namespace

FieldPtr TextField::Make(std::string name, const Rectangle& box, const TextFormat& format,
                         std::string_view text) {
    const auto field = std::make_shared<TextField>();
    field->kind = Kind::Text;
    field->name = std::move(name);
    field->x = box.x;
    field->y = box.y;
    field->boxWidth = box.width;
    field->boxHeight = box.height;
    field->format = format;
    field->SetText(text);
    return field;
}

std::string TextField::GetText() const {
    return EncodeUtf8(text);
}

// `begin` must not lie beyond the text's end, or substr throws.
std::string TextField::Slice(int begin, int end) const {
    return EncodeUtf8(std::u16string_view(text).substr(begin, end - begin));
}

void TextField::SetText(std::string_view newText) {
    text.clear();
    spans.clear();
    AppendText(newText);
    // Comes after AppendText, so Length is already that of the new text.
    anchor = std::min(anchor, Length());
    caret = std::min(caret, Length());
    scrollX = 0;
}

void TextField::AppendText(std::string_view more) {
    text += DecodeUtf16(more);
    // An empty list means that the lines must be broken again; Lines itself leaves at least one.
    lines.clear();
}

void TextField::SetColourSpan(int begin, int end, uint32_t colour) {
    // The newest span goes last and wins in DrawLine where spans overlap. Colour changes no width,
    // so the lines stay valid.
    spans.push_back({begin, end, colour});
}

double TextField::WidthOf(int begin, int end) const {
    double width = 0;
    for (int i = begin; i < end && format.font; ++i) width += format.font->Advance(text[i], format.size);
    return width;
}

// A line that is too long ends behind its last blank or, without one, with the last letter that fits.
TextField::Line TextField::BreakLine(int begin, double room) const {
    // With letters 10 wide and room for 35, "ab cd" breaks when c would reach 40: the line ends at
    // 3, behind the blank, but its width is 20, without it. A line takes its first letter even if
    // that is too wide; otherwise Lines would never get past it.
    Line line{begin, begin, 0};
    std::optional<Line> toBlank;
    for (; line.end < Length() && !IsLineBreak(text[line.end]); ++line.end) {
        const double width = line.width + WidthOf(line.end, line.end + 1);
        if (text[line.end] == ' ')
            toBlank = Line{begin, line.end + 1, line.width};
        else if (width > room && line.end > begin)
            return toBlank.value_or(line);
        line.width = width;
    }
    return line;
}

const std::vector<TextField::Line>& TextField::Lines() const {
    const double room = wordWrap ? boxWidth - 2 * gutter : std::numeric_limits<double>::infinity();
    // Format, box and wrapping are public and can change without notice, so they are compared at
    // each call.
    if (!lines.empty() && linesFormat == format && linesRoom == room) return lines;
    linesFormat = format;
    linesRoom = room;
    lines.assign(1, BreakLine(0, room));
    while (lines.back().end < Length()) {
        const int end = lines.back().end;
        // A pair \r\n counts as one break, a lone one as 1 and a wrapped line as 0. In "a\r\nb"
        // the second line begins at 3; a text that ends with a break gets an empty last line.
        const int breakLength = text.compare(end, 2, u"\r\n") == 0 ? 2 : IsLineBreak(text[end]);
        lines.push_back(BreakLine(end + breakLength, room));
    }
    return lines;
}

double TextField::LineHeight() const {
    if (!format.font) return format.size;
    return std::ceil(format.font->Ascent(format.size) + format.font->Descent(format.size));
}

double TextField::TextWidth() const {
    return std::ranges::max(Lines(), {}, &Line::width).width;
}

double TextField::TextHeight() const {
    return NumLines() * LineHeight();
}

std::optional<Rectangle> TextField::OwnArea() const {
    if (!autoSize) return Rectangle{0, 0, boxWidth, boxHeight};
    const double width = wordWrap ? boxWidth : std::ceil(TextWidth()) + 2 * gutter;
    // A text 40 wide in a box of 100 starts at 0, 30 or 60 for left, centre or right.
    return Rectangle{(boxWidth - width) * ShareBefore(*autoSize), 0, width, TextHeight() + 2 * gutter};
}

int TextField::LinesInView() const {
    // A height of 64 less both gutters holds 4 lines of 15. One line counts as in view even where
    // none fits.
    return std::max(int((OwnArea()->height - 2 * gutter) / std::max(LineHeight(), 1.0)), 1);
}

int TextField::MaxScrollV() const {
    return std::max(NumLines() - LinesInView() + 1, 1);
}

int TextField::GetScrollV() const {
    // Limited on reading too, since the text may have become shorter after the scrolling.
    return std::min(scrollV, MaxScrollV());
}

void TextField::SetScrollV(int line) {
    scrollV = std::clamp(line, 1, MaxScrollV());
}

int TextField::LineOf(int place) const {
    return int(std::ranges::upper_bound(Lines(), place, {}, &Line::begin) - Lines().begin()) - 1;
}

Point TextField::CornerOf(int line) const {
    const Rectangle box = *OwnArea();
    // A line wider than the box has no spare room and so starts at the left, whatever its
    // alignment.
    const double spare = std::max(box.width - 2 * gutter - Lines()[line].width, 0.0);
    const double top = multiline || NumLines() > 1 ? gutter : (box.height - LineHeight()) / 2;
    return {box.x + gutter + spare * ShareBefore(format.align) - scrollX,
            top + (line + 1 - GetScrollV()) * LineHeight()};
}

Point TextField::PointOf(int place) const {
    const int line = LineOf(place);
    const Point corner = CornerOf(line);
    return {corner.x + WidthOf(Lines()[line].begin, place), corner.y};
}

int TextField::PlaceAt(Point local) const {
    const double row = std::floor((local.y - CornerOf(0).y) / std::max(LineHeight(), 1.0));
    // Limited before it becomes an int, so a point far outside still gives the first or last line.
    const int line = row > 0 ? int(std::min(row, NumLines() - 1.0)) : 0;
    int place = Lines()[line].begin;
    for (double left = CornerOf(line).x; place < Lines()[line].end; ++place) {
        const double width = WidthOf(place, place + 1);
        // The right half of a letter belongs to the place behind it.
        if (local.x < left + width / 2) break;
        left += width;
    }
    return place;
}
