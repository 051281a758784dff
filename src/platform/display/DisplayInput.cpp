// How the pointer and the keys reach the clips.
#include <algorithm>
#include <ranges>
#include <set>
#include <utility>
#include <vector>

#include "platform/Desktop.h"
#include "platform/display/Display.h"
#include "platform/display/DisplayDriver.h"
#include "platform/display/TextField.h"

namespace {

constexpr int shiftKey = 16, controlKey = 17;

using Path = std::vector<ClipPtr>;  // a clip, then its parents
using WeakPath = std::vector<WeakClip>;

std::optional<Point> pointer;  // none until it has moved
bool buttonDown = false;
std::set<int> heldKeys;
// Typed text comes without its key, so TellOfEdit takes this one for the cause.
int lastKey = 0;  // that went down, but Shift and Control
// Innermost clip first. Weak, so that a removed clip can die in the meantime.
WeakPath hovered, pressed;
bool pressWasStopped = false;
std::weak_ptr<TextField> focus;

// The pointers keep the clips alive while an event climbs, and the way is fixed beforehand: a
// listener that removes a clip doesn't cut it short. No clip gives an empty path.
Path PathOf(DisplayClip* clip) {
    Path path;
    for (; clip; clip = clip->Parent()) path.push_back(clip->shared_from_this());
    return path;
}

// The clip must not be null: a dead entry also locks to null and would match it.
bool Holds(const WeakPath& path, const ClipPtr& clip) {
    return std::ranges::any_of(path, [&clip](const WeakClip& entry) { return entry.lock() == clip; });
}

ClipPtr ClipUnderPointer() {
    return pointer ? Display::ClipAt(*pointer) : nullptr;
}

// Never empty: over the bare stage it holds the root alone, so callers may take its front.
Path PathUnderPointer() {
    const ClipPtr clip = ClipUnderPointer();
    return PathOf(clip ? clip.get() : Display::Root().get());
}

DisplayEvent NewEvent(EventType type) {
    return {.type = type, .stage = Display::GetPointer(), .buttonDown = buttonDown};
}

// True when it came through.
bool Bubble(DisplayEvent event, std::span<const ClipPtr> path) {
    // The first Send sets the target, which then stays for the parents. An empty path counts as
    // come through.
    for (const ClipPtr& clip : path) {
        clip->Send(event);
        if (event.stopped) return false;
    }
    return true;
}

void SendTo(const ClipPtr& clip, EventType type) {
    DisplayEvent event = NewEvent(type);
    clip->Send(event);
}

Desktop::Pointer ShapeOver(const Path& path) {
    const auto* field = path.empty() ? nullptr : dynamic_cast<const TextField*>(path.front().get());
    // Only the innermost clip can give the text pointer, but the hand may come from any of its
    // parents.
    if (field && field->TakesFocus()) return Desktop::Pointer::Text;
    const bool hand = std::ranges::any_of(path, [](const ClipPtr& clip) { return clip->useHandCursor; });
    return hand ? Desktop::Pointer::Hand : Desktop::Pointer::Arrow;
}

void MoveFocusTo(const ClipPtr& clip) {
    FieldPtr field = std::dynamic_pointer_cast<TextField>(clip);
    if (field && !field->TakesFocus()) field = nullptr;
    Display::SetFocus(field);
    if (field) field->PlaceCaret(field->GlobalToLocal(Display::GetPointer()), Display::IsKeyHeld(shiftKey));
}

// Of either button: what is being typed counts before anything else happens. That may rebuild the panel, and
// then the press is for what stands there now.
Path StartPress() {
    const ClipPtr clip = ClipUnderPointer();
    MoveFocusTo(clip);
    // Listeners to the change of focus may have taken the clip away; the focus then goes by what
    // lies there now.
    if (clip && !clip->IsOnStage()) MoveFocusTo(ClipUnderPointer());
    return PathUnderPointer();
}

bool IsOnStage(const WeakClip& entry) {
    const ClipPtr clip = entry.lock();
    return clip && clip->IsOnStage();
}

// The stage would take the release for a click, so it gets none of a press that it didn't get. When such a
// press has closed what it lay on, its release isn't for the clips behind that either.
bool ReleaseButton() {
    const Path path = PathUnderPointer();
    const WeakPath pressedPath = std::exchange(pressed, {});
    const bool wasStopped = std::exchange(pressWasStopped, false);
    // A stopped press has left a path with at least the root in it, so there is a front to look
    // at.
    if (wasStopped && !IsOnStage(pressedPath.front())) return false;
    const bool cameThrough = Bubble(NewEvent(EventType::MouseUp), path);
    // Pressed on A and released on B, both within P, the click begins at P. Without a press
    // nothing is found, and the empty rest sends nothing.
    const auto clicked =
        std::ranges::find_if(path, [&](const ClipPtr& clip) { return Holds(pressedPath, clip); });
    Bubble(NewEvent(EventType::Click), {clicked, path.end()});
    return cameThrough && !wasStopped;
}

void Announce(EventType type, const FieldPtr& field) {
    if (field) Bubble(NewEvent(type), PathOf(field.get()));
}

// The key has done its work.
void TellOfEdit(const FieldPtr& field) {
    // Before Change goes out, so its listeners already find the key not held. A repeat of the key
    // puts it back until the next edit.
    heldKeys.erase(lastKey);
    Announce(EventType::Change, field);
}

}  // namespace

bool Display::IsKeyHeld(int key) {
    return heldKeys.contains(key);
}

Point Display::GetPointer() {
    return pointer.value_or(Point());
}

FieldPtr Display::GetFocus() {
    const FieldPtr field = focus.lock();
    // A field off the stage is hidden here, not forgotten: put back, it has the focus again unless
    // another was set meanwhile.
    return field && field->IsOnStage() ? field : nullptr;
}

void Display::SetFocus(const FieldPtr& field) {
    const FieldPtr before = GetFocus();
    focus = field;
    if (before == field) return;
    Announce(EventType::FocusOut, before);
    // A FocusOut listener may have set another focus, and then this field must not hear that it
    // has it.
    if (focus.lock() == field) Announce(EventType::FocusIn, field);
}

// From button A to button B in one panel, A gets RollOut and B RollOver, the panel neither.
// Leaving is told from the inside out, entering from the outside in. Over the bare stage the path
// is empty, so all that were hovered are left.
void DisplayDriver::FollowPointer() {
    const Path path = PathOf(ClipUnderPointer().get());
    const WeakPath before = std::exchange(hovered, WeakPath(path.begin(), path.end()));
    for (const WeakClip& entry : before)
        if (const ClipPtr clip = entry.lock(); clip && !Holds(hovered, clip))
            SendTo(clip, EventType::RollOut);
    for (const ClipPtr& clip : path | std::views::reverse)
        if (!Holds(before, clip)) SendTo(clip, EventType::RollOver);
    Desktop::UpdatePointer(ShapeOver(path));
}

bool DisplayDriver::MovePointer(Point place) {
    pointer = place;
    FollowPointer();
    // A drag that began in the focused field keeps moving its caret.
    if (const FieldPtr field = Display::GetFocus(); field && Holds(pressed, field))
        field->PlaceCaret(field->GlobalToLocal(place), true);
    return Bubble(NewEvent(EventType::MouseMove), PathUnderPointer());
}

bool DisplayDriver::PressButton(bool down) {
    // Set first, as NewEvent copies it: MouseUp and Click already carry false.
    buttonDown = down;
    if (!down) return ReleaseButton();
    const Path path = StartPress();
    pressed.assign(path.begin(), path.end());
    pressWasStopped = !Bubble(NewEvent(EventType::MouseDown), path);
    return !pressWasStopped;
}

bool DisplayDriver::PressRightButton(bool down) {
    // The focus moves as with the other button, but no path is kept, so no Click follows.
    if (down) return Bubble(NewEvent(EventType::RightMouseDown), StartPress());
    return Bubble(NewEvent(EventType::RightMouseUp), PathUnderPointer());
}

bool DisplayDriver::TurnWheel(int steps) {
    const Path path = PathUnderPointer();
    // The field scrolls before a listener hears of the wheel, so stopping the event doesn't
    // prevent it. At 5, a turn of 2 steps asks for 3.
    if (const auto field = std::dynamic_pointer_cast<TextField>(path.front()))
        field->SetScrollV(field->GetScrollV() - steps);
    DisplayEvent event = NewEvent(EventType::MouseWheel);
    event.delta = steps;
    return Bubble(event, path);
}

bool DisplayDriver::PressKey(int key, bool down) {
    if (down)
        heldKeys.insert(key);
    else
        heldKeys.erase(key);
    if (down && key != shiftKey && key != controlKey) lastKey = key;
    const FieldPtr field = Display::GetFocus();
    DisplayEvent event = NewEvent(down ? EventType::KeyDown : EventType::KeyUp);
    event.keyCode = key;
    const bool cameThrough = Bubble(event, PathOf(field ? field.get() : Display::Root().get()));
    // A listener may have moved the focus, and then the key edits nothing. Stopping the event
    // doesn't keep the key from the field.
    if (down && field && field == Display::GetFocus() &&
        field->Edit(key, Display::IsKeyHeld(shiftKey), Display::IsKeyHeld(controlKey)))
        TellOfEdit(field);
    return cameThrough;
}

void DisplayDriver::Type(const std::string& text) {
    if (const FieldPtr field = Display::GetFocus(); field && field->Type(text)) TellOfEdit(field);
}
