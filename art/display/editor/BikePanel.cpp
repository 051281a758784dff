// The bikes' tuning panel, in units of the design area: a column on either side of the bike.
#include "art/display/editor/EditorLook.h"
#include "platform/display/ClipLibrary.h"

using namespace EditorLook;

namespace {

// Rows 19 high at a pitch of 22 leave 3 units between them.
constexpr double columnWidth = 190, top = 96, pitch = 22, rowHeight = 19;

// Hands out the places of a column, from the top down.
struct Column {
    // Each call uses up a row, so the order of calls is the order on the screen: the first row
    // lies at y 104, the next at 126.
    Rectangle NextRow() { return {left + 8, top + 8 + pitch * rows++, columnWidth - 16, rowHeight}; }

    DisplayClip& panel;
    double left;
    int rows = 0;
};

// Cuts a row by fractions of its width and leaves 2 units free on the right, so that neighbours
// don't touch. Of a row 174 wide, 0 to 0.5 is 85 wide and the next half starts at 87.
Rectangle Share(const Rectangle& row, double from, double to) {
    return {row.x + row.width * from, row.y, row.width * (to - from) - 2, row.height};
}

void AddButton(DisplayClip& panel, const std::string& name, const Rectangle& box,
               const std::string& caption) {
    AddSignButton(panel, "button" + name, box, [caption, box](Canvas& canvas, uint32_t colour) {
        // AddSignButton puts 0, 0 at the button's middle, so the caption's box has to start half
        // its size to the left and above.
        DrawCentred(canvas, caption, {-box.width / 2, -box.height / 2, box.width, box.height}, colour);
    });
}

// A text between two buttons that step through something.
void AddStepper(Column& column, const std::string& what, const std::string& fieldName,
                const char* text = "") {
    const Rectangle row = column.NextRow();
    AddButton(column.panel, "Prev" + what, Share(row, 0, 0.15), "<");
    AddLabel(column.panel, fieldName, Share(row, 0.18, 0.85), lettering)->SetText(text);
    AddButton(column.panel, "Next" + what, Share(row, 0.85, 1), ">");
}

void AddPair(Column& column, const char* first, const char* firstCaption, const char* second,
             const char* secondCaption) {
    const Rectangle row = column.NextRow();
    AddButton(column.panel, first, Share(row, 0, 0.5), firstCaption);
    AddButton(column.panel, second, Share(row, 0.5, 1), secondCaption);
}

// The column comes by value with no rows used yet; the helpers take it by reference, so that the
// rows they use count here too.
void AddBikeColumn(Column column) {
    AddStepper(column, "Bike", "bikeName");
    AddStepper(column, "Frame", "frameCaption", "Body's picture");
    AddStepper(column, "Wheel", "wheelCaption", "Wheel's picture");
    AddPair(column, "FrameDepth", "Body's depth", "WheelDepth", "Wheel's depth");
    AddPair(column, "Wheel1", "Left wheel", "Wheel2", "Right wheel");
    AddLabel(column.panel, "wheelName", column.NextRow(), chosen);
    AddLabel(column.panel, "wheelHelp", column.NextRow())->SetText("Arrows move it; on the keypad:");
    for (const char* name :
         {"suspensionHeightText", "suspensionAngleText", "suspensionFrequencyText", "scaleText"})
        AddLabel(column.panel, name, column.NextRow(), lettering);
    AddLabel(column.panel, "saveHelp", column.NextRow())->SetText("F8 saves data/Vehicle_Data.xml");
    AddButton(column.panel, "Back", column.NextRow(), "Ride");
}

void AddRiderColumn(Column column) {
    AddStepper(column, "Char", "charName");
    int index = 0;
    for (const char* skill : {"Top speed", "Acceleration", "Brakes", "Spin", "Jumps", "Nitro"}) {
        const Rectangle row = column.NextRow();
        // Button and value share a number, counted from 0 in the order of the names: "Stat2" and
        // "txt_stat2" belong to the brakes.
        const std::string number = std::to_string(index++);
        AddButton(column.panel, "Stat" + number, Share(row, 0, 0.6), skill);
        AddLabel(column.panel, "txt_stat" + number, Share(row, 0.62, 1), lettering);
    }
    AddPair(column, "StatDown", "[  less", "StatUp", "more  ]");
    for (int i = 0; i < 5; ++i)
        AddLabel(column.panel, "rotText" + std::to_string(i), column.NextRow(), lettering);
}

void BuildBikePanel(DisplayClip& panel) {
    // Both columns use 13 rows. The last ends 8 + 12 * 22 + 19 = 291 below the top, and 8 more
    // units make the 299 of the height. One more row in either column needs a larger count here.
    constexpr double left = 70, right = 540, height = 13 * pitch + 13;
    for (double x : {left, right}) DrawPlate(panel.graphics, {x, top, columnWidth, height}, plate, 5, 0.94);
    AddBikeColumn({panel, left});
    AddRiderColumn({panel, right});
}

const ClipBuilders bikePanelClips{{"BikeEditor_Panel", BuildBikePanel}};

}  // namespace
