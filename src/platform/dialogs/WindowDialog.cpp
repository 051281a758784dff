// Where the desktop has no dialog: a box over everything, in which the path is typed.
#include <algorithm>

#include "core/Defs.h"
#include "platform/Files.h"
#include "platform/Stage.h"
#include "platform/dialogs/PathQuestion.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"

namespace {

constexpr int enterKey = 13, escapeKey = 27;

// Dims the window, and keeps the pointer and the keys from what lies behind.
ClipPtr AddCover() {
    const ClipPtr cover = Display::Root()->AddClip("pathCover");
    cover->graphics.Rect(0, 0, Stage::Width(), Stage::Height());
    cover->graphics.SetColour(0, 0.6);
    cover->graphics.Fill();
    for (EventType type : {EventType::MouseDown, EventType::RightMouseDown, EventType::MouseUp,
                           EventType::MouseWheel, EventType::KeyDown})
        cover->On(type, [](DisplayEvent& event) { event.StopPropagation(); });
    return cover;
}

void BindButton(DisplayClip& button, const std::function<void()>& clicked) {
    DisplayClip* look = button.Child("buttonAnimation").get();
    button.useHandCursor = true;
    button.On(EventType::RollOver, [look](DisplayEvent&) { look->GotoAndPlay("over"); });
    button.On(EventType::RollOut, [look](DisplayEvent&) { look->GotoAndPlay("out"); });
    button.On(EventType::Click, [clicked](DisplayEvent&) { clicked(); });
}

}  // namespace

bool AskInWindow(const PathQuestion& question) {
    const ClipPtr box = ClipLibrary::Create("PathEntry");
    if (!box) return false;
    DisplayClip* cover = AddCover().get();
    cover->AddChild(box);
    box->x = Stage::Width() / 2;
    box->y = Stage::Height() / 2;
    box->scaleX = box->scaleY =
        std::min(double(Stage::Width()) / Defs::displayarea_w, double(Stage::Height()) / Defs::displayarea_h);

    box->Field("titleText")->SetText(question.saving ? "Save as" : "Open " + question.pattern);
    const FieldPtr field = box->Field("inputText");
    field->SetText(question.suggestion);
    field->SelectAll();
    Display::SetFocus(field);

    const auto close = [cover, field = field.get(), answer = question.answer](bool accepted) {
        const auto path = accepted ? std::optional(Files::ReadTilde(field->GetText())) : std::nullopt;
        cover->RemoveFromParent();
        answer(path);
    };
    BindButton(*box->Child("buttonYes"), [close] { close(true); });
    BindButton(*box->Child("buttonNo"), [close] { close(false); });
    for (EventType press : {EventType::MouseDown, EventType::RightMouseDown})
        cover->On(press, [cover](DisplayEvent&) { Display::SetFocus(cover->Field("PathEntry.inputText")); });
    cover->On(EventType::KeyDown, [close](DisplayEvent& event) {
        if (event.keyCode == enterKey || event.keyCode == escapeKey) close(event.keyCode == enterKey);
    });
    return true;
}
