// Where the desktop has no dialog: a box over everything, in which the path is typed.
#include <algorithm>
#include <filesystem>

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

// The clips and their listeners own it.
struct PathBox {
    DisplayClip& cover;
    DisplayClip& box;
    TextField& field;
    PathQuestion question;

    std::string GetPath() const { return Files::ReadTilde(field.GetText()); }

    void Close(const std::optional<std::string>& path) {
        cover.RemoveFromParent();
        question.answer(path);
    }

    bool WouldReplaceAnother() const {
        std::error_code unknown;
        return question.saving && std::filesystem::is_regular_file(GetPath(), unknown) &&
               !std::filesystem::equivalent(GetPath(), question.own, unknown);
    }

    // Either the path is typed, or it rests while this is asked.
    void AskWhetherToReplace(bool asks) {
        const std::string title = question.saving ? "Save as" : "Open " + question.pattern;
        box.Field("titleText")->SetText(asks ? "This file exists. Replace it?" : title);
        box.Child("buttonReplace")->visible = asks;
        box.Child("buttonYes")->visible = field.editable = !asks;
    }

    void Accept() {
        if (!field.editable) return;  // Enter may be held: it doesn't answer the question, too
        WouldReplaceAnother() ? AskWhetherToReplace(true) : Close(GetPath());
    }
    void Cancel() { field.editable ? Close(std::nullopt) : AskWhetherToReplace(false); }
};

}  // namespace

bool AskInWindow(const PathQuestion& question) {
    const ClipPtr box = ClipLibrary::Create("PathEntry");
    if (!box) return false;
    const ClipPtr cover = AddCover();
    cover->AddChild(box);
    box->x = Stage::Width() / 2;
    box->y = Stage::Height() / 2;
    box->scaleX = box->scaleY =
        std::min(double(Stage::Width()) / Defs::displayarea_w, double(Stage::Height()) / Defs::displayarea_h);

    const FieldPtr field = box->Field("inputText");
    field->SetText(question.suggestion);
    field->SelectAll();
    Display::SetFocus(field);

    const auto path = std::make_shared<PathBox>(*cover, *box, *field, question);
    path->AskWhetherToReplace(false);
    BindButton(*box->Child("buttonYes"), [path] { path->Accept(); });
    BindButton(*box->Child("buttonNo"), [path] { path->Cancel(); });
    BindButton(*box->Child("buttonReplace"), [path] { path->Close(path->GetPath()); });
    for (EventType press : {EventType::MouseDown, EventType::RightMouseDown})
        cover->On(press, [path](DisplayEvent&) { Display::SetFocus(path->box.Field("inputText")); });
    cover->On(EventType::KeyDown, [path](DisplayEvent& event) {
        if (event.keyCode == enterKey) path->Accept();
        if (event.keyCode == escapeKey) path->Cancel();
    });
    return true;
}
