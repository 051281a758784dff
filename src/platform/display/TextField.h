// Text in the display tree: shown or edited, one line or many. Texts are UTF-8; places in them count UTF-16
// units, which for most scripts are letters.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "platform/display/DisplayClip.h"

enum class TextAlign { Left, Centre, Right };

struct TextFormat {
    const Font* font = nullptr;  // PlainFont() in the editor, those of art/Brushes.h in the game
    double size = 12;
    uint32_t colour = 0;
    TextAlign align = TextAlign::Left;

    bool operator==(const TextFormat&) const = default;
};

class TextField : public DisplayClip {
public:
    // See also DisplayClip::AddField. The text keeps a gutter of 2 from the box's edges, and is cut at them.
    static FieldPtr Make(std::string name, const Rectangle& box, const TextFormat& format,
                         std::string_view text = "");

    TextFormat format;
    double boxWidth = 100, boxHeight = 100;
    // When set, the box is as large as the text, and keeps its left edge, its middle or its right edge.
    std::optional<TextAlign> autoSize;
    std::optional<uint32_t> background, border;  // colours
    bool editable = false;
    bool selectable = false;  // an editable field always is
    bool multiline = false;   // Enter begins a new line; without it, one line stands in the middle of its box
    bool wordWrap = false;

    std::string GetText() const;
    void SetText(std::string_view text);  // forgets the colour spans
    void AppendText(std::string_view text);
    int Length() const { return int(text.size()); }

    int NumLines() const { return int(Lines().size()); }
    double TextWidth() const;
    double TextHeight() const;

    // The first line that is shown, from 1 to MaxScrollV.
    int GetScrollV() const;
    void SetScrollV(int line);
    int MaxScrollV() const;

    // The caret stands at `end`.
    void SetSelection(int begin, int end);
    void SelectAll() { SetSelection(0, Length()); }
    std::string GetSelectedText() const;

    // For the display: what the user does. Edit and Type are true when that was to change the text.
    bool TakesFocus() const { return editable || selectable; }
    void PlaceCaret(Point local, bool extendSelection);
    bool Edit(int key, bool shift, bool control);
    bool Type(std::string_view typed);

    const Canvas& OwnDrawing() override;
    std::optional<Rectangle> OwnArea() const override;

private:
    static constexpr double gutter = 2;

    struct Line {
        int begin, end;  // without the line break
        double width;
    };
    struct Span {
        int begin, end;
        uint32_t colour;
    };

    const std::vector<Line>& Lines() const;
    Line BreakLine(int begin, double room) const;
    double WidthOf(int begin, int end) const;
    double LineHeight() const;
    int LinesInView() const;
    int LineOf(int place) const;
    Point CornerOf(int line) const;  // its upper left
    Point PointOf(int place) const;
    int PlaceAt(Point local) const;
    std::string Slice(int begin, int end) const;

    void DrawSelection(int line);
    void DrawLine(int line);
    void MoveCaret(int place, bool extendSelection);
    std::optional<int> PlaceAfterKey(int key) const;
    bool ReplaceSelection(std::u16string_view with);

    std::u16string text;
    std::vector<Span> spans;
    int anchor = 0, caret = 0;  // the selection lies between them
    int scrollV = 1;
    double scrollX = 0;  // while it has the focus
    double caretMovedMs = 0;
    Canvas drawing;

    // The lines as they were last broken, and for what.
    mutable std::vector<Line> lines;
    mutable TextFormat linesFormat;
    mutable double linesRoom = 0;

public:
    // Dormant: nothing in the game calls these.
    //
    // Another colour for the letters from `begin` up to, not including, `end`.
    void SetColourSpan(int begin, int end, uint32_t colour);
};
