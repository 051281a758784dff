/*
 * Draws the plates, captions and signs of the editor's widgets and adds the clips and fields that
 * carry them. AddPart sets up a child whose units start at its own corner; AddSignButton builds on
 * it and draws, for each frame, a plate and then the caller's sign about the middle. AddInput
 * starts from a label and makes it a framed field that can be typed in. The drawing functions
 * leave their colour set on the canvas, so whatever is drawn next must set its own or accept that
 * one.
 */
#include "art/display/editor/EditorLook.h"

#include <numbers>

#include "platform/PlainFont.h"

namespace EditorLook {

void DrawPlate(Canvas& canvas, const Rectangle& box, uint32_t colour, double radius, double alpha) {
    constexpr double quarter = std::numbers::pi / 2;
    canvas.MoveTo(box.x + radius, box.y);
    canvas.Arc(box.Right() - radius, box.y + radius, radius, -quarter, 0);
    canvas.Arc(box.Right() - radius, box.Bottom() - radius, radius, 0, quarter);
    canvas.Arc(box.x + radius, box.Bottom() - radius, radius, quarter, 2 * quarter);
    canvas.Arc(box.x + radius, box.y + radius, radius, 2 * quarter, 3 * quarter);
    canvas.ClosePath();
    canvas.SetColour(colour, alpha);
    canvas.Fill();
}

void DrawCentred(Canvas& canvas, std::string_view text, const Rectangle& box, uint32_t colour, double size) {
    constexpr double capitalHeight = 0.69;
    canvas.SetColour(colour);
    // Text stands on its baseline, which therefore lies half a capital's height below the middle:
    // size 11 in a box 18 high gives 9 + 3.8 = 12.8.
    canvas.Text(PlainFont(), text, box.x + (box.width - PlainFont().Width(text, size)) / 2,
                box.y + (box.height + size * capitalHeight) / 2, size);
}

void DrawStrokes(Canvas& canvas, std::initializer_list<std::vector<Point>> strokes, uint32_t colour,
                 double width) {
    for (const std::vector<Point>& stroke : strokes) canvas.Polyline(stroke);
    canvas.SetCap(Canvas::Cap::Round);
    canvas.SetColour(colour);
    canvas.Stroke(width);
}

ClipPtr AddPart(DisplayClip& parent, std::string name, const Rectangle& box) {
    const ClipPtr part = parent.AddClip(std::move(name), box.x, box.y);
    part->area = Rectangle{0, 0, box.width, box.height};
    return part;
}

FieldPtr AddLabel(DisplayClip& parent, std::string name, const Rectangle& box, uint32_t colour, double size) {
    return parent.AddField(std::move(name), box, {&PlainFont(), size, colour});
}

FieldPtr AddInput(DisplayClip& parent, std::string name, const Rectangle& box, double size) {
    const FieldPtr field = AddLabel(parent, std::move(name), box, lettering, size);
    field->background = well;
    field->border = edge;
    field->editable = true;
    return field;
}

void AddSignButton(DisplayClip& parent, std::string name, const Rectangle& box, Sign sign) {
    const ClipPtr button = AddPart(parent, std::move(name), box);
    button->DrawFrames(3, [area = *button->area, sign = std::move(sign)](Canvas& canvas, int frame) {
        const uint32_t faces[] = {raised, edge, pressable};
        // Frames count from 1, the array from 0. The third face is as bright as the usual sign, so
        // there the sign changes to ink.
        DrawPlate(canvas, area, faces[frame - 1]);
        canvas.Save();
        canvas.Translate(area.width / 2, area.height / 2);
        sign(canvas, frame == 3 ? Palette::ink : pressable);
        canvas.Restore();
    });
    button->MakeSimpleButton();
}

}  // namespace EditorLook
