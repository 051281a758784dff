// What stands around the editor's view: the menus, the rows of the layers, the console and the dialogs.
#include "art/display/editor/EditorLook.h"
#include "platform/display/ClipLibrary.h"

using namespace EditorLook;

namespace {

void BuildMenuButton(DisplayClip& clip) {
    constexpr Rectangle box{0, 0, 158, 19};
    // The area is one unit higher than the box, so its dark plate shows as a line along the lower
    // edge.
    clip.area = Rectangle{0, 0, 158, 20};
    DrawPlate(clip.graphics, *clip.area, well, 2);
    DrawPlate(clip.graphics, box, edge);
    // Smaller by 1 on every side, so that the plate beneath remains as a border.
    DrawPlate(clip.graphics, {1, 1, box.width - 2, box.height - 2}, plate, 2);
    const ClipPtr highlight = AddPart(clip, "highlight", box);
    DrawPlate(highlight->graphics, box, pressable, 3, 0.2);
    highlight->visible = false;
    AddLabel(clip, "displayText", {2, 0, 156, 19}, Palette::Mix(pressable, lettering, 0.1), 10.5);
}

void BuildTickButton(DisplayClip& clip) {
    BuildMenuButton(clip);
    // Frame 1 is the empty box, frame 2 the ticked one. It takes 141 to 154 of the button's 158
    // units, over the end of the caption's space.
    AddPart(clip, "tickBox", {141, 3, 13, 13})->DrawFrames(2, [](Canvas& canvas, int frame) {
        DrawPlate(canvas, {0, 0, 13, 13}, frame == 2 ? chosen : well, 2);
        if (frame == 2) DrawStrokes(canvas, {{{3, 7}, {5.5, 9.5}, {10, 3.5}}}, Palette::ink, 2);
    });
}

void DrawEye(Canvas& canvas, uint32_t colour) {
    canvas.MoveTo(1.5, 9);
    canvas.CurveTo(5, 3, 12, 3, 15.5, 9);
    canvas.CurveTo(12, 15, 5, 15, 1.5, 9);
    canvas.SetColour(colour);
    canvas.Fill();
    canvas.Circle(8.5, 9, 2.4);
    // The pupil is painted in the colour of the row's plate, so it looks like a hole; on another
    // ground it would show as a spot.
    canvas.SetColour(plate);
    canvas.Fill();
}

void DrawLock(Canvas& canvas, uint32_t colour) {
    DrawPlate(canvas, {3, 8, 11, 8}, colour, 1.5);
    DrawStrokes(canvas, {{{5.5, 8}, {5.5, 5}, {7, 3}, {10, 3}, {11.5, 5}, {11.5, 8}}}, colour, 2);
}

void DrawDot(Canvas& canvas, uint32_t colour) {
    canvas.Circle(8.5, 9, 5.5);
    canvas.SetColour(colour);
    canvas.Fill();
}

// A switch that is off shows its sign dimmed and struck out.
void AddLayerSwitch(DisplayClip& row, const char* name, double x, void (*sign)(Canvas&, uint32_t),
                    uint32_t lit) {
    const ClipPtr button = AddPart(row, name, {x, 0, 17, 19});
    // The button itself keeps the lit sign. The off state is a clip on top: its plate hides the
    // lit sign, then come the dimmed sign and a stroke in the plate's colour that cuts through it.
    // Hiding "cross" is all it takes to show the switch as on.
    sign(button->graphics, lit);
    Canvas& cross = AddPart(*button, "cross", *button->area)->graphics;
    DrawPlate(cross, *button->area, plate);
    sign(cross, edge);
    DrawStrokes(cross, {{{3, 15}, {14, 3}}}, plate, 2);
}

// Shown at 0.6 of its size.
void BuildLayerRow(DisplayClip& clip) {
    clip.area = Rectangle{0, 0, 120, 20};
    DrawPlate(clip.graphics, {0, 0, 120, 19}, plate);
    // At 0.6 of its size, lettering of 15 comes out as 9.
    AddLabel(clip, "displayText", {0, 0, 68, 19}, lettering, 15);
    AddLayerSwitch(clip, "buttonVisible", 67, DrawEye, pressable);
    AddLayerSwitch(clip, "buttonLocked", 85, DrawLock, Palette::signal);
    AddLayerSwitch(clip, "buttonSelected", 102, DrawDot, chosen);
}

// Folded, only what lies below y 170 shows. The buttons stand clear of the parameter panel.
void BuildConsole(DisplayClip& clip) {
    // Lets the mouse through to what it lies on.
    const FieldPtr news = AddLabel(clip, "newsText", {0, 186, 424, 0}, lettering);
    news->background = well;
    news->border = chosen;
    news->multiline = news->wordWrap = true;
    // The field is made with a height of 0 and relies on this to grow with its text.
    news->autoSize = TextAlign::Left;
    news->mouseEnabled = news->visible = false;

    const FieldPtr log = AddLabel(clip, "displayText", {0, 15, 424, 153}, lettering);
    log->background = well;
    log->border = edge;
    log->multiline = log->wordWrap = true;

    const auto addButton = [&clip](const char* name, int place, Sign sign) {
        // Place 1 starts at 428, just right of the log's end at 424, and place 4 at 482, in line
        // with "buttonPlus". The buttons end at y 168 like the log.
        AddSignButton(clip, name, {410.0 + 18 * place, 152, 16, 16}, std::move(sign));
    };
    // All that shows of the folded console: in the view's corner, between the key line and the layers.
    AddSignButton(clip, "buttonPlus", {482, 171, 16, 13}, [](Canvas& canvas, uint32_t colour) {
        DrawStrokes(canvas, {{{-4, -3.5}, {4, -3.5}}, {{-4, 0}, {4, 0}}, {{-4, 3.5}, {1, 3.5}}}, colour, 1.4);
    });
    addButton("buttonScrollUp", 1, [](Canvas& canvas, uint32_t colour) {
        DrawStrokes(canvas, {{{-4, 2}, {0, -2}, {4, 2}}}, colour);
    });
    addButton("buttonScrollDown", 2, [](Canvas& canvas, uint32_t colour) {
        DrawStrokes(canvas, {{{-4, -2}, {0, 2}, {4, -2}}}, colour);
    });
    addButton("buttonCopyToClipboard", 3, [](Canvas& canvas, uint32_t colour) {
        DrawPlate(canvas, {-2, -2, 7, 7}, colour, 1);
        DrawStrokes(canvas, {{{-4.5, 2}, {-4.5, -4.5}, {2, -4.5}}}, colour, 1.2);
    });
    addButton("buttonClearText", 4, [](Canvas& canvas, uint32_t colour) {
        DrawStrokes(canvas, {{{-3.5, -3.5}, {3.5, 3.5}}, {{-3.5, 3.5}, {3.5, -3.5}}}, colour);
    });
}

void BuildBox(DisplayClip& clip, double width, double height) {
    clip.area = Rectangle{0, 0, width, height};
    DrawPlate(clip.graphics, *clip.area, edge, 6);
    // Inset by 1 with a radius smaller by 1, so that the border keeps its width around the
    // corners.
    DrawPlate(clip.graphics, {1, 1, width - 2, height - 2}, plate, 5);
    AddLabel(clip, "titleText", {8, 8, width - 16, 24}, chosen, 14)->format.align = TextAlign::Centre;
}

void AddDialogButton(DisplayClip& box, const char* name, const Rectangle& place, const char* caption,
                     bool isMain) {
    const ClipPtr button = AddPart(box, name, place);
    // The caption is kept as a bare pointer, so it must live as long as the button; the callers
    // here pass literals. Unlike AddSignButton, this does not call MakeSimpleButton and only
    // provides the three frames.
    button->DrawFrames(3, [area = *button->area, caption, isMain](Canvas& canvas, int frame) {
        const uint32_t rest = isMain ? pressable : raised;
        // Both mixes start from the resting colour, so main and plain buttons change alike: with
        // lettering in frame 2, with well in frame 3.
        const uint32_t faces[] = {rest, Palette::Mix(rest, lettering, 0.25), Palette::Mix(rest, well, 0.3)};
        DrawPlate(canvas, area, faces[frame - 1], 4);
        DrawCentred(canvas, caption, area, isMain ? Palette::ink : lettering, 13);
    });
}

void BuildModalBox(DisplayClip& clip) {
    BuildBox(clip, 320, 120);
    AddInput(clip, "inputText", {20, 42, 280, 24}, 13);
    // The two buttons leave 40 units at either side and 40 between them.
    AddDialogButton(clip, "buttonYes", {40, 80, 100, 28}, "Yes", true);
    AddDialogButton(clip, "buttonNo", {180, 80, 100, 28}, "No", false);
}

void BuildAdjuster(DisplayClip& clip) {
    BuildBox(clip, 360, 220);
    for (int row = 0; row < 4; ++row) {
        const std::string number = std::to_string(row);
        // Rows start at 40, 70, 100 and 130; the last field ends at 152, 20 units above the
        // buttons.
        const double y = 40 + 30 * row;
        // Numbers from 0 on keep these names apart from the "titleText" that BuildBox has already
        // added.
        AddLabel(clip, "titleText" + number, {10, y, 178, 22}, faint, 12);
        // The first field is called "inputText" as in the modal box; the others are "inputText1"
        // to "inputText3", each beside the title of the same number.
        AddInput(clip, row == 0 ? "inputText" : "inputText" + number, {190, y, 160, 22}, 12);
    }
    // Three buttons of 104 with gaps of 14 reach from 10 to 350, the same edges as the rows above.
    AddDialogButton(clip, "buttonYes", {10, 172, 104, 32}, "Yes", true);
    AddDialogButton(clip, "buttonNo", {128, 172, 104, 32}, "No", false);
    AddDialogButton(clip, "buttonPreview", {246, 172, 104, 32}, "Preview", false);
}

}  // namespace

// The builders' own names are local to the file, so from outside they are reached through the
// names in this table. BuildBox has no entry, as it is only the common ground of the two dialogs.
const ClipBuilders editorFrameClips{
    {"Editor_EditItem_Button", BuildMenuButton}, {"Editor_EditItem_TickButton", BuildTickButton},
    {"Editor_EditItem_Layer", BuildLayerRow},    {"Editor_Edititem_Console", BuildConsole},
    {"Editor_ModalBox", BuildModalBox},          {"Editor_UIAdjuster", BuildAdjuster},
};
