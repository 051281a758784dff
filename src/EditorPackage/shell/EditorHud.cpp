/*
 * Draws the texts that lie over the editor's view. RenderPanel_Editor empties infoClip and builds
 * all HUD lines again through AddInfoText, whose result says how far down the next line goes, and
 * then hands the rest of the column to the current mode. The hint at the cursor is one lasting
 * field that is only changed and moved. The text entry lays a cover with a field over the view and
 * takes it away before the answer is passed on. InitInfoTextFormat has to run before a line or the
 * hint is added, since it fills the formats of both.
 */
#include "EditorPackage/shell/EditorHud.h"

#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "EditorPackage/widgets/Widgets.h"
#include "core/Utils.h"
#include "platform/Memory.h"
#include "platform/PlainFont.h"
#include "platform/display/Display.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

constexpr int statusY = Defs::displayarea_h - 20;
constexpr int modeLineY = 30;  // below the menus
// Taken off a field's height to get the step between lines: a field 18 high gives a step of 12.
constexpr int lineOverlap = 6;
constexpr double plateAlpha = 0.9;

constexpr const char* keyLine =
    "F1:MultiAdjust | F2:Library | F3:Road/Markers | F4:UI | F5:Objects | F6:Lines | F7:Joints | "
    "F8:ExportXML | F9:Back To Game";

// The cursor has a format of its own because AddInfoText changes the alignment of the other with
// each line.
TextFormat infoTextFormat, infoTextFormat_Cursor;

FieldPtr AddLine(DisplayClip& parent, const std::string& name, int x, int y, std::string_view text,
                 const TextFormat& format) {
    // The width of 100 is what a right-aligned text is measured against: the key line at
    // editor_area_w - 150 ends at editor_area_w - 50.
    const FieldPtr field = parent.AddField(name, {double(x), double(y), 100, 100}, format, text);
    field->autoSize = format.align;
    field->mouseEnabled = false;
    return field;
}

void keyDownHandler(DisplayEvent& event, const TextField& field,
                    const std::function<void(const std::string&)>& onDone) {
    // Keeps typed keys from listeners further up, such as the one EditorKeyboard has on the root.
    event.StopPropagation();
    if (event.keyCode != KeyReader::KEY_ENTER && event.keyCode != KeyReader::KEY_ESCAPE) return;
    // The text is read before the clip goes, and the clip goes before onDone runs, so that onDone
    // may open another entry without having it removed here.
    const std::string text = field.GetText();
    EditorHud::RemoveEntryClip();
    if (event.keyCode == KeyReader::KEY_ESCAPE)
        Utils::print("cancelled");
    else if (onDone)
        onDone(text);
}

}  // namespace

void EditorHud::InitInfoTextFormat() {
    infoTextFormat = infoTextFormat_Cursor = {&PlainFont(), 10, 0xffffff};
}

int EditorHud::AddInfoText(const std::string& name, int x, int y, std::string_view text, TextAlign align) {
    infoTextFormat.align = align;
    const FieldPtr field = AddLine(*infoClip, name, x, y, text, infoTextFormat);
    // Measured once the text and alignment are set, so the plate also fits a right-aligned line
    // that begins left of x.
    const Rectangle box = field->GetBounds(field->GetMatrix());
    const int step = ToInt(box.height) - lineOverlap;

    // White letters can't be read on snow or sky without a plate.
    if (!text.empty()) {
        // Half of the overlap is left out above and half below, so plates of successive lines meet
        // without covering each other: fields 18 high at y 30 and 42 get plates from 33 to 45 and
        // from 45 to 57.
        infoClip->graphics.Rect(box.x, box.y + lineOverlap / 2, box.width, step);
        infoClip->graphics.SetColour(Widgets::ground, plateAlpha);
        infoClip->graphics.Fill();
    }
    return step;
}

int EditorHud::AddInfoLines(int x, int y, const std::vector<std::string>& lines) {
    for (const std::string& line : lines) y += AddInfoText("a", x, y, line);
    return y;
}

// The fields are children, but the plates are drawn on the clip itself, so both have to be cleared
// or old plates would pile up.
void EditorHud::ClearInfoClip() {
    infoClip->RemoveChildren();
    infoClip->graphics.Clear();
}

void EditorHud::RenderPanel_Editor() {
    ClearInfoClip();
    AddInfoText("fps", Defs::editor_area_w - 100, statusY,
                "FPS: " + NumberToText(Utils::DP2(Game::main->fps)) +
                    "  Mem: " + std::to_string(MemoryInUse() / 1024),
                TextAlign::Right);
    const Level& level = *EditorLevel::GetCurrentLevel();
    AddInfoText("level", Defs::editor_x + 10, statusY,
                "Level: " + std::to_string(EditorLevel::currentLevel) + "   [ " + level.id + "  " +
                    level.name + " ]");
    AddInfoText("level", Defs::editor_area_w - 150, 0, keyLine, TextAlign::Right);

    EditMode_Base& mode = *PhysEditor::currentModeObject;
    const int x = Defs::editor_text_x + 10;
    // The mode's title is added first, while the argument is worked out, and its step gives the y
    // at which the mode's own lines begin: 42 for a step of 12.
    mode.RenderHud(x, modeLineY + AddInfoText("a", x, modeLineY, "Editor: Mode = " + mode.GetHudName()));
}

void EditorHud::CursorText_Init() {
    cursorTF = AddLine(*PhysEditor::editorClip, "cursorTF", 300, 300, "cursor here", infoTextFormat_Cursor);
}

void EditorHud::CursorText_Set(std::string_view text) {
    cursorTF->SetText(text);
    cursorTF->background = text.empty() ? std::nullopt : std::optional(Widgets::ground);
}

void EditorHud::CursorText_SetPos(int x, int y) {
    cursorTF->x = x + 10;
    cursorTF->y = y - 10;
}

void EditorHud::AddTextEntry(int x, int y, std::string_view caption, std::string_view text,
                             std::function<void(const std::string&)> onDone) {
    constexpr int captionHeight = 22;
    AddEntryClip();
    AddLine(*entryClip, "caption", x, y - captionHeight, caption, {&PlainFont(), 14, 0xffffff})->background =
        Widgets::ground;
    const FieldPtr field =
        entryClip->AddField("tf", {double(x), double(y), 400, 28}, {&PlainFont(), 20, 0}, text);
    field->background = 0xffffff;
    field->editable = true;
    Display::SetFocus(field);
    field->SelectAll();
    // The listener belongs to the field, so it takes a plain pointer; a shared one would make the
    // field keep itself alive.
    field->On(EventType::KeyDown, [tf = field.get(), onDone = std::move(onDone)](DisplayEvent& event) {
        keyDownHandler(event, *tf, onDone);
    });

    // Only the field's keys end the entry, so a click beside it must not take them away for good.
    entryClip->On(EventType::EnterFrame, [](DisplayEvent& event) {
        if (!EdModalDialog::IsOpen()) Display::SetFocus(event.currentTarget->Field("tf"));
    });
    // Set last, because AddEntryClip first removes an older entry and that clears the flag.
    isEntering = true;
}

void EditorHud::AddEntryClip() {
    RemoveEntryClip();
    entryClip = Widgets::AddCover(*PhysEditor::editorClip, Defs::screenRect, 0xffffff, 0.5);
    entryClip->area = Defs::editorScreenRect;
}

// Without an entry the flag stays as it is, since the parameter panel may have set it.
void EditorHud::RemoveEntryClip() {
    if (!entryClip) return;
    std::exchange(entryClip, nullptr)->RemoveFromParent();
    isEntering = false;
}
