/*
 * Shows one modal box at a time and hands its answer to a callback. Both ways of starting go
 * through Open, which drops a box still open, stores the callback and builds a cover with the art
 * on it. The buttons and Escape lead to Answer, which reads the fields, closes the box and only
 * then calls back. The cover, box and callback are shared by all of it, set in Open and emptied
 * together in Stop; a non-null cover is what counts as open.
 */
#include "EditorPackage/widgets/EdModalDialog.h"

#include <cmath>

#include "EditorPackage/shell/EditorKeyboard.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/Widgets.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "platform/display/Display.h"
#include "shell/KeyReader.h"

namespace {

constexpr const char* labelNames[] = {"titleText0", "titleText1", "titleText2", "titleText3"};
constexpr const char* fieldNames[] = {"inputText", "inputText1", "inputText2", "inputText3"};

ClipPtr cover, box;
EdModalDialog::Callback cb;

// Where the art has no such field the outputs keep their defaults: empty text, NaN and 0.
void ReadField(const char* name, std::string& text, double& number, int& whole) {
    const FieldPtr field = box->Field(name);
    if (!field) return;
    text = field->GetText();
    number = TextToNumber(text);
    whole = ToInt(number);
}

EdModalDialogResult ReadFields() {
    EdModalDialogResult r;
    ReadField(fieldNames[0], r.resultString, r.resultNumber, r.resultInt);
    ReadField(fieldNames[1], r.resultString1, r.resultNumber1, r.resultInt1);
    ReadField(fieldNames[2], r.resultString2, r.resultNumber2, r.resultInt2);
    ReadField(fieldNames[3], r.resultString3, r.resultNumber3, r.resultInt3);
    // The second field exists only in the adjuster's art, so a plain question leaves resultString0
    // empty.
    if (box->Field(fieldNames[1])) r.resultString0 = r.resultString;
    return r;
}

// The order matters: Stop empties box and cb, so the fields are read and the callback copied
// before it. Calling back last lets the callback open another box without having it closed here.
void Answer(bool yes) {
    EdModalDialogResult result = ReadFields();
    result.yes = yes;
    const EdModalDialog::Callback callback = cb;
    EdModalDialog::Stop();
    if (callback) callback(result);
}

void clickedYes() {
    Answer(true);
}

void clickedNo() {
    Answer(false);
}

// The callback is copied because it may itself call Stop, which would empty cb while it runs. The
// answer has yes still false, so callers must look at preview first.
void clickedPreview() {
    EdModalDialogResult result = ReadFields();
    result.preview = true;
    if (const EdModalDialog::Callback callback = cb) callback(result);
}

void Open(std::string_view art, std::string_view title, EdModalDialog::Callback callback) {
    // A box that is still open goes without its callback being called.
    EdModalDialog::Stop();
    cb = std::move(callback);

    cover = Widgets::AddCover(*Display::Root(), Defs::editorScreenRect, 0x000000, 0.5);
    cover->scaleX = cover->scaleY = EditorView::GetWindowScale();
    cover->On(EventType::KeyDown, [](DisplayEvent& event) {
        event.StopPropagation();
        if (event.keyCode == KeyReader::KEY_ESCAPE) EdModalDialog::Cancel();
    });

    box = cover->AddChild(Widgets::Create(art));
    box->Field("titleText")->SetText(title);
    const double middle = PhysEditor::IsOpen() ? Defs::displayarea_w2 : Defs::editorScreenRect.width / 2;
    box->x = std::round(middle - box->Width() / 2);
    box->y = std::round(Defs::displayarea_h2 - box->Height() / 2);
    Widgets::AddFrameButton(box->Child("buttonYes"), clickedYes);
    Widgets::AddFrameButton(box->Child("buttonNo"), clickedNo);
}

// Over the place of the field that isn't there.
void SpreadTitle(TextField& title, double bottom) {
    title.multiline = title.wordWrap = true;
    title.autoSize = title.format.align;
    title.y += (bottom - title.y - title.OwnArea()->height) / 2;
}

}  // namespace

void EdModalDialog::Start(std::string_view title, std::string_view text, Callback callback) {
    Open("Editor_ModalBox", title, std::move(callback));
    const FieldPtr field = box->Field("inputText");
    field->SetText(text);
    field->visible = !text.empty();  // else nobody reads what is typed
    if (!field->visible) SpreadTitle(*box->Field("titleText"), field->y + field->boxHeight);
}

void EdModalDialog::StartAdjuster(std::string_view title, const std::array<Row, 4>& rows, Callback callback) {
    Open("Editor_UIAdjuster", title, std::move(callback));
    for (size_t i = 0; i < rows.size(); ++i) {
        box->Field(labelNames[i])->SetText(rows[i].label);
        box->Field(fieldNames[i])->SetText(rows[i].value);
        // A row without a label only hides its field. The field is still read, so its value comes
        // back in the result.
        box->Field(fieldNames[i])->visible = !rows[i].label.empty();
    }
    Widgets::AddFrameButton(box->Child("buttonPreview"), clickedPreview);
}

void EdModalDialog::Stop() {
    if (!cover) return;
    cover->RemoveFromParent();
    cover = box = nullptr;
    cb = nullptr;
    EditorKeyboard::Update();
}

// Unlike Stop, this calls back, with yes false. The check is needed because Answer reads from the
// box.
void EdModalDialog::Cancel() {
    if (IsOpen()) Answer(false);
}

bool EdModalDialog::IsOpen() {
    return cover != nullptr;
}
