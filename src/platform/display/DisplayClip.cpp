/*
 * Keeps the links of the tree and turns places and boxes between a clip's own units and the
 * window's. A parent owns its children by shared pointers while a child points back plainly, so a
 * change to the list must also set or clear that pointer. Matrices are worked out anew from the
 * fields on each call; only the box of a clip's own drawing is remembered, until the drawing's
 * revision changes.
 */
#include "platform/display/DisplayClip.h"

#include <algorithm>
#include <numbers>
#include <utility>

#include "platform/display/Boxes.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"

ClipPtr DisplayClip::Make(std::string name) {
    const auto clip = std::make_shared<DisplayClip>();
    clip->name = std::move(name);
    return clip;
}

DisplayClip::~DisplayClip() {
    // Children that are held elsewhere live on, and their parent pointers must not lead to a dead
    // clip.
    RemoveChildren();
}

ClipPtr DisplayClip::AddChild(ClipPtr child) {
    return AddChildAt(std::move(child), int(children.size()));
}

ClipPtr DisplayClip::AddChildAt(ClipPtr child, int index) {
    if (!child) return nullptr;
    for (const DisplayClip* above = this; above; above = above->parent)
        if (above == child.get()) return child;  // a clip can't lie within itself
    child->RemoveFromParent();
    child->parent = this;
    // The child has already left its old place, so the index counts without it: A moved to 2 in A,
    // B, C gives B, C, A. The index from AddChild may then be one too high, which the clamp takes
    // back.
    children.insert(children.begin() + std::clamp(index, 0, int(children.size())), child);
    return child;
}

ClipPtr DisplayClip::AddClip(std::string childName, double atX, double atY) {
    const ClipPtr child = AddChild(Make(std::move(childName)));
    child->x = atX;
    child->y = atY;
    return child;
}

FieldPtr DisplayClip::AddField(std::string childName, const Rectangle& box, const TextFormat& format,
                               std::string_view text) {
    const FieldPtr field = TextField::Make(std::move(childName), box, format, text);
    AddChild(field);
    return field;
}

void DisplayClip::RemoveChild(const ClipPtr& child) {
    if (child && child->parent == this) child->RemoveFromParent();
}

void DisplayClip::RemoveChildren() {
    for (const ClipPtr& child : std::exchange(children, {})) child->parent = nullptr;
}

void DisplayClip::RemoveFromParent() {
    if (!parent) return;
    // The parent's pointer may be the last one, so this one keeps the clip alive until the erasing
    // is done.
    const ClipPtr self = shared_from_this();
    std::erase(std::exchange(parent, nullptr)->children, self);
}

void DisplayClip::BringToFront() {
    if (parent) parent->AddChild(shared_from_this());
}

bool DisplayClip::IsOnStage() const {
    return parent ? parent->IsOnStage() : this == Display::Root().get();
}

ClipPtr DisplayClip::Child(std::string_view path) const {
    const size_t dot = path.find('.');
    // Only the first child of that name is searched deeper; a later namesake isn't tried.
    for (const ClipPtr& child : children)
        if (child->name == path.substr(0, dot))
            return dot == std::string_view::npos ? child : child->Child(path.substr(dot + 1));
    return nullptr;
}

FieldPtr DisplayClip::Field(std::string_view path) const {
    return std::dynamic_pointer_cast<TextField>(Child(path));
}

Matrix DisplayClip::GetMatrix() const {
    Matrix matrix{scaleX, 0, 0, scaleY, 0, 0};
    if (rotation != 0) matrix.Rotate(rotation * std::numbers::pi / 180);
    matrix.Translate(x, y);
    return matrix;
}

Matrix DisplayClip::GetStageMatrix() const {
    return parent ? GetMatrix().Then(parent->GetStageMatrix()) : GetMatrix();
}

Point DisplayClip::LocalToGlobal(Point local) const {
    return GetStageMatrix().Apply(local);
}

Point DisplayClip::GlobalToLocal(Point global) const {
    const Matrix m = GetStageMatrix();
    // Undoes the matrix: with scale 2 and tx 100, 140 gives dx 40, and 2 * 40 / 4 = 20. A clip
    // flattened to nothing has no inverse and answers with the origin.
    const double determinant = m.a * m.d - m.b * m.c, dx = global.x - m.tx, dy = global.y - m.ty;
    if (determinant == 0) return {};
    return {(m.d * dx - m.c * dy) / determinant, (m.a * dy - m.b * dx) / determinant};
}

Rectangle DisplayClip::OwnBounds() const {
    if (const auto fixed = OwnArea()) return *fixed;
    if (graphics.IsEmpty()) return {};
    if (std::exchange(inkRevision, graphics.Revision()) != graphics.Revision()) ink = graphics.Bounds();
    return ink;
}

// Each child is measured through the joined matrices, not by boxing its finished box: a square of
// 10 turned by 45 degrees in a parent turned by -45 stays 10 wide, where a box around a box would
// give 20.
Rectangle DisplayClip::GetBounds(const Matrix& matrix) const {
    Rectangle bounds = Boxes::Through(OwnBounds(), matrix);
    for (const ClipPtr& child : children)
        bounds = Boxes::Union(bounds, child->GetBounds(child->GetMatrix().Then(matrix)));
    return bounds;
}

int DisplayClip::On(EventType type, std::function<void(DisplayEvent&)> listener) {
    // Shared, because the signal calls a copy, and a listener may count in what it has captured.
    const auto shared = std::make_shared<std::function<void(DisplayEvent&)>>(std::move(listener));
    return listeners.Add([type, shared](DisplayEvent& event) {
        if (event.type == type && !event.stoppedHere && *shared) (*shared)(event);
    });
}

void DisplayClip::Send(DisplayEvent& event) {
    // Holds the clip while its listeners run, as one of them may remove it. The target is set by
    // the first clip only and stays while the event climbs.
    const ClipPtr self = shared_from_this();
    if (!event.target) event.target = this;
    event.currentTarget = this;
    listeners.Send(event);
}
