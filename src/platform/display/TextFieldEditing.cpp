/*
 * Turns keys, typed text and clicks into caret moves and changes of the text. Moves go through
 * MoveCaret, which limits the place and scrolls, so callers may pass one outside the text. Changes
 * go through ReplaceSelection, which works on what lies between anchor and caret; deleting a
 * single letter first selects it.
 */
#include <algorithm>

#include "platform/Desktop.h"
#include "platform/Stage.h"
#include "platform/Utf8.h"
#include "platform/display/TextField.h"

namespace {

// The names without a number count on from 35: home is 36, left 37 and down 40.
enum Key { backspace = 8, enter = 13, end = 35, home, left, up, right, down, erase = 46 };

// The second half of a letter that takes two units. The caret never stands before it.
bool IsSecondHalf(std::u16string_view text, int place) {
    return place > 0 && place < int(text.size()) && (text[place] & 0xfc00) == 0xdc00;
}

}  // namespace

void TextField::SetSelection(int begin, int end) {
    MoveCaret(begin, false);
    MoveCaret(end, true);
}

std::string TextField::GetSelectedText() const {
    return Slice(std::min(anchor, caret), std::max(anchor, caret));
}

void TextField::PlaceCaret(Point local, bool extendSelection) {
    MoveCaret(PlaceAt(local), extendSelection);
}

// Scrolls as far as it takes to keep the caret in view.
void TextField::MoveCaret(int place, bool extendSelection) {
    caret = std::clamp(place, 0, Length());
    // Moves forward out of a letter of two units. So one step is enough to the right, but to the
    // left PlaceAfterKey must take two, or the caret would be pushed back to where it was.
    if (IsSecondHalf(text, caret)) ++caret;
    if (!extendSelection) anchor = caret;
    caretMovedMs = Stage::Milliseconds();

    const int line = LineOf(caret) + 1;
    SetScrollV(std::clamp(GetScrollV(), line - LinesInView() + 1, line));
    const Rectangle box = *OwnArea();
    const double caretX = PointOf(caret).x;
    // The caret's place already includes the scrolling, so the overshoot is simply added: 120
    // against an edge at 98 scrolls on by 22.
    scrollX += std::max(caretX - (box.Right() - gutter), 0.0) - std::max(box.x + gutter - caretX, 0.0);
    scrollX = std::clamp(scrollX, 0.0, std::max(TextWidth() - (box.width - 2 * gutter), 0.0));
}

std::optional<int> TextField::PlaceAfterKey(int key) const {
    const Point top = PointOf(caret);
    switch (key) {
        case left:
            return caret - (IsSecondHalf(text, caret - 1) ? 2 : 1);
        case right:
            return caret + 1;
        case home:
            return Lines()[LineOf(caret)].begin;
        case end:
            return Lines()[LineOf(caret)].end;
        case up:
            // Half a line above the caret's top is the middle of the line before; one and a half
            // below it is the middle of the next.
            return PlaceAt({top.x, top.y - LineHeight() / 2});
        case down:
            return PlaceAt({top.x, top.y + LineHeight() * 3 / 2});
        default:
            return std::nullopt;
    }
}

bool TextField::Edit(int key, bool shift, bool control) {
    const bool hasSelection = anchor != caret;
    // Without shift, an arrow only collapses the selection to its left or right end.
    if (hasSelection && !shift && (key == left || key == right)) {
        MoveCaret(key == left ? std::min(anchor, caret) : std::max(anchor, caret), false);
        return false;
    }
    if (const auto place = PlaceAfterKey(key)) MoveCaret(*place, shift);
    if (control && key == 'A') SelectAll();
    // Stands before the test for `editable`, so that text can be copied from a field that is only
    // selectable.
    if (control && (key == 'C' || key == 'X') && hasSelection) Desktop::SetClipboard(GetSelectedText());
    if (!editable) return false;

    if (control && key == 'X') return ReplaceSelection(u"");
    if (control && key == 'V') return Type(Desktop::GetClipboard());
    if (key == enter) return Type("\n");
    if (key != backspace && key != erase) return false;
    if (!hasSelection) MoveCaret(*PlaceAfterKey(key == backspace ? left : right), true);
    ReplaceSelection(u"");
    return true;  // also where nothing is left to take out
}

bool TextField::Type(std::string_view typed) {
    std::u16string letters = DecodeUtf16(typed);
    // Drops \r as well, so a pasted \r\n becomes one \n, or nothing in a field of one line.
    std::erase_if(letters,
                  [this](char16_t letter) { return letter < ' ' && !(multiline && letter == '\n'); });
    return editable && !letters.empty() && ReplaceSelection(letters);
}

bool TextField::ReplaceSelection(std::u16string_view with) {
    const int begin = std::min(anchor, caret), length = std::max(anchor, caret) - begin;
    if (length == 0 && with.empty()) return false;
    text.replace(begin, length, with);
    // Must precede MoveCaret, which measures with the lines of the new text.
    lines.clear();
    MoveCaret(begin + int(with.size()), false);
    return true;
}
