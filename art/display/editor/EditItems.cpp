// The controls of the parameter panel: each a row with the parameter's name on its left.
#include <numbers>

#include "art/display/editor/EditorLook.h"
#include "platform/display/ClipLibrary.h"

using namespace EditorLook;

namespace {

constexpr double rowWidth = 300, itemHeight = 20;
// Values fill the space from 132 to 294, where the right step button ends too: 276 + 18.
constexpr double valueX = 132, valueRight = 294;
constexpr double buttonSize = 18, leftButtonX = 254, rightButtonX = 276;

void BuildRow(DisplayClip& clip, double height = itemHeight) {
    clip.area = Rectangle{0, 0, rowWidth, height};
    DrawPlate(clip.graphics, *clip.area, plate, 0);
    AddLabel(clip, "displayText", {2, 0, valueX - 2, height});
}

// `right` is an edge, not a width: a field up to 252 is 120 wide.
void AddValueField(DisplayClip& clip, double right, double y = 1) {
    AddInput(clip, "inputText", {valueX, y, right - valueX, buttonSize});
}

void AddStepButtons(DisplayClip& clip, double y = 1) {
    AddSignButton(clip, "buttonMinus", {leftButtonX, y, buttonSize, buttonSize},
                  [](Canvas& canvas, uint32_t colour) {
                      DrawStrokes(canvas, {{{-4, 0}, {4, 0}}}, colour, 2);
                  });
    AddSignButton(clip, "buttonPlus", {rightButtonX, y, buttonSize, buttonSize},
                  [](Canvas& canvas, uint32_t colour) {
                      DrawStrokes(canvas, {{{-4, 0}, {4, 0}}, {{0, -4}, {0, 4}}}, colour, 2);
                  });
}

// Takes the place of the plus button, so a row has either this or the step buttons.
void AddEllipsis(DisplayClip& clip) {
    AddSignButton(clip, "buttonElipsis", {rightButtonX, 1, buttonSize, buttonSize},
                  [](Canvas& canvas, uint32_t colour) {
                      for (double x : {-4.5, 0.0, 4.5}) canvas.Circle(x, 0, 1.4);
                      canvas.SetColour(colour);
                      canvas.Fill();
                  });
}

void AddChoice(DisplayClip& clip, const std::string& name, double x, double width,
               const std::string& caption) {
    const ClipPtr button = AddPart(clip, name, {x, 1, width, buttonSize});
    const Rectangle box = *button->area;
    DrawPlate(button->graphics, box, raised);
    DrawCentred(button->graphics, caption, box, faint);
    // The highlight covers the whole button with its caption, so the caption is drawn on it again
    // in ink. Showing or hiding this one clip then switches the look of the choice.
    const ClipPtr highlight = AddPart(*button, "highlight", box);
    DrawPlate(highlight->graphics, box, chosen);
    DrawCentred(highlight->graphics, caption, box, Palette::ink);
    highlight->visible = false;
}

void AddDisplayBox(DisplayClip& clip, const Rectangle& box) {
    const ClipPtr displayBox = AddPart(clip, "displayBox", box);
    DrawPlate(displayBox->graphics, *displayBox->area, well, 0);
}

void BuildText(DisplayClip& clip) {
    BuildRow(clip);
    AddValueField(clip, valueRight);
}

void BuildNumber(DisplayClip& clip) {
    BuildRow(clip);
    AddValueField(clip, leftButtonX - 2);
    AddStepButtons(clip);
}

void BuildAngle(DisplayClip& clip) {
    constexpr double radius = 18;
    BuildRow(clip, 2 * itemHeight);
    // Field and step buttons start at 11 in a row of double height, so that their middle, 11 + 18
    // / 2, is the 20 at which the dial has its centre. The dial reaches from 214 to 250, between
    // the field's end at 210 and the minus button at 254.
    AddValueField(clip, 210, 11);
    AddStepButtons(clip, 11);

    const ClipPtr dial = clip.AddClip("anglePointer", 232, itemHeight);
    dial->graphics.Circle(0, 0, radius);
    dial->graphics.SetColour(well);
    dial->graphics.FillKeep();
    dial->graphics.SetColour(edge);
    dial->graphics.Stroke(1);
    // The same mark is drawn at the top each time and the canvas turned in between; after four
    // quarter turns it stands as before.
    for (int quarter = 0; quarter < 4; ++quarter) {
        DrawStrokes(dial->graphics, {{{0, 3 - radius}, {0, 5 - radius}}}, faint, 1);
        dial->graphics.Rotate(std::numbers::pi / 2);
    }
    // The pointer is a clip of its own with 0, 0 at the dial's centre, so it can be turned without
    // drawing the dial anew. Unturned it points up.
    Canvas& pointer = dial->AddClip("pointer")->graphics;
    DrawStrokes(pointer, {{{0, 0}, {0, 4 - radius}}}, chosen, 2);
    pointer.Circle(0, 0, 2.5);
    // The hub is filled with the colour that DrawStrokes has left set.
    pointer.Fill();
}

void BuildBool(DisplayClip& clip) {
    BuildRow(clip);
    AddChoice(clip, "buttonTrue", valueX, 80, "true");
    AddChoice(clip, "buttonFalse", valueX + 82, 80, "false");
}

void BuildEditorLayer(DisplayClip& clip) {
    BuildRow(clip);
    for (int i = 0; i < 8; ++i) {
        // Names and captions count from 1, so the loop's 0 makes "button1". The last button
        // reaches from 272 to 291.
        const std::string number = std::to_string(i + 1);
        AddChoice(clip, "button" + number, valueX + 20 * i, 19, number);
    }
}

void BuildColorPicker(DisplayClip& clip) {
    BuildRow(clip);
    const std::pair<const char*, uint32_t> channels[] = {{"inputTextR", Palette::signal},
                                                         {"inputTextG", Palette::bikePaints[3]},
                                                         {"inputTextB", Palette::bikePaints[7]}};
    double x = valueX;
    for (const auto& [name, colour] : channels) {
        // With 52 units of width and a step of 55, the third field ends at 132 + 2 * 55 + 52 =
        // 294, the right edge of the values.
        const FieldPtr field = AddInput(clip, name, {x, 1, 52, buttonSize});
        field->border = colour;
        field->SetText("1");
        x += 55;
    }
}

// The button lies below the field. It is seen where that has no background, since nothing is typed there.
void BuildList(DisplayClip& clip) {
    BuildRow(clip);
    // It has exactly the place and size of the field, and its sign draws nothing, so only the
    // plates of its frames can show.
    AddSignButton(clip, "buttonValue", {valueX, 1, rightButtonX - 2 - valueX, buttonSize},
                  [](Canvas&, uint32_t) {});
    AddValueField(clip, rightButtonX - 2);
    AddEllipsis(clip);
}

void BuildMaterialList(DisplayClip& clip) {
    BuildList(clip);
    // The box lies from 102 to 130, at the end of the name's space and 2 units before the field.
    AddDisplayBox(clip, {valueX - 30, 1, 28, buttonSize});
}

void BuildListItem(DisplayClip& clip) {
    clip.area = Rectangle{0, 0, 180, itemHeight};
    DrawPlate(clip.graphics, *clip.area, edge, 0);
    // One unit lower than the area, so that a line of the edge's colour stays visible below each
    // item.
    DrawPlate(clip.graphics, {0, 0, 180, itemHeight - 1}, plate, 0);
    // Added before the label and the box, so that it lies beneath them.
    const ClipPtr highlight = AddPart(clip, "highlight", *clip.area);
    DrawPlate(highlight->graphics, {0, 0, 180, itemHeight - 1}, edge, 0);
    DrawPlate(highlight->graphics, {0, 0, 3, itemHeight - 1}, chosen, 0);
    highlight->visible = false;
    AddLabel(clip, "displayText", {4, 0, 174, itemHeight}, lettering, 12);
    AddDisplayBox(clip, {150, 1, 28, buttonSize - 1});
}

}  // namespace

const ClipBuilders editItemClips{
    {"Editor_EditItem_Text", BuildText},
    {"Editor_EditItem_Number", BuildNumber},
    {"Editor_EditItem_Angle", BuildAngle},
    {"Editor_EditItem_Bool", BuildBool},
    {"Editor_EditItem_EditorLayer", BuildEditorLayer},
    {"Editor_EditItem_ColorPicker", BuildColorPicker},
    {"Editor_EditItem_List", BuildList},
    {"Editor_EditItem_MaterialList", BuildMaterialList},
    {"Editor_EditItem_ListItem", BuildListItem},
};
