/*
 * Makes the editor's clips and wires their buttons and mouse handling. The button helpers wrap
 * actions that take no event into the callbacks that UI expects, and the covers build on
 * StopMouse, which builds on StopClicks.
 */
#include "EditorPackage/widgets/Widgets.h"

#include <stdexcept>

#include "EditorPackage/shell/EditorKeyboard.h"
#include "UIPackage/UI.h"
#include "platform/display/ClipLibrary.h"

namespace {

UI::Callback WithoutEvent(Widgets::Action action) {
    // An empty action stays an empty callback. Wrapped, it would look callable and throw
    // std::bad_function_call when run.
    if (!action) return {};
    return [action = std::move(action)](DisplayEvent&) { action(); };
}

}  // namespace

ClipPtr Widgets::Create(std::string_view art, std::string_view caption) {
    const ClipPtr clip = ClipLibrary::Create(art);
    // Missing art stops here with its name, so callers can use the clip without a null test.
    if (!clip) throw std::logic_error("the editor's art lacks " + std::string(art));
    // Art without the field is accepted, and without a caption the field keeps its own text and
    // mouse handling.
    if (const FieldPtr field = clip->Field("displayText"); field && !caption.empty()) {
        field->SetText(caption);
        field->mouseEnabled = false;
    }
    return clip;
}

ClipPtr Widgets::AddCover(DisplayClip& parent, const Rectangle& area, uint32_t colour, double alpha) {
    const ClipPtr cover = parent.AddClip("cover");
    cover->graphics.Rect(area.x, area.y, area.width, area.height);
    cover->graphics.SetColour(colour, alpha);
    cover->graphics.Fill();
    cover->area = area;
    StopMouse(*cover);
    // A cover holds releases and the wheel back too, which StopMouse alone lets through.
    for (EventType type : {EventType::MouseUp, EventType::MouseWheel}) cover->On(type, UI::StopPropagation);
    EditorKeyboard::GiveTo(cover);
    return cover;
}

// Releases pass, or a drag that ends on the clip would go on.
void Widgets::StopClicks(DisplayClip& clip) {
    for (EventType type : {EventType::MouseDown, EventType::Click, EventType::RightMouseDown})
        clip.On(type, UI::StopPropagation);
}

void Widgets::StopMouse(DisplayClip& clip) {
    StopClicks(clip);
    clip.On(EventType::MouseMove, UI::StopPropagation);
}

void Widgets::OnClick(const ClipPtr& button, Action action) {
    UI::AddButton(button, WithoutEvent(std::move(action)));
}

void Widgets::AddClickButton(const ClipPtr& button, Action action, Action left) {
    UI::AddBarebonesClipButton(button, WithoutEvent(std::move(action)), {}, WithoutEvent(std::move(left)));
    button->useHandCursor = true;
}

void Widgets::AddFrameButton(const ClipPtr& button, Action action) {
    UI::AddClipButton(button, WithoutEvent(std::move(action)));
}
