// How a live page takes the pointer: clicks on its nodes, and boxes that are dragged sideways.
#include <algorithm>
#include <cmath>
#include <utility>

#include "UIPackage/UIX.h"
#include "core/Numbers.h"
#include "platform/Stage.h"
#include "shell/MouseControl.h"

namespace {

constexpr double dragThreshold = 5;  // of the design area: less is a click with an unsteady hand
constexpr double momentumLoss = 0.75, slowestMomentum = 1;

// Where the press began that is under way. A thumb that holds the throttle may still lie there when the
// results come, and lifting it is no click on them.
std::weak_ptr<UIX_PageInstance> pressedPage;

bool TakesClicks(const UIX_Instance& node) {
    return node.mouseEnabled && node.button_canPress && node.visible;
}

bool IsDragBox(const UIX_Instance& node) {
    return node.component && node.component->type == UIX_Component::TYPE_DRAGBOX;
}

bool IsActiveDragBox(const UIX_Instance& node) {
    return node.mouseEnabled && node.button_canPress && node.dragBox_dragActive && IsDragBox(node);
}

}  // namespace

// What lies behind another page, such as the race display behind the pause page, takes nothing.
void UIX_PageInstance::StartMouseHandlers() {
    StopMouseHandlers();
    const auto self = weak_from_this();
    const auto listen = [&](auto& signal, auto handler) {
        return signal.Add([self, handler](auto...) {
            const auto page = self.lock();
            if (page && page == UIX::GetPageOnShow()) (page.get()->*handler)();
        });
    };
    moveListener = listen(Stage::pointerMoved, &UIX_PageInstance::OnMouseMove);
    downListener = listen(Stage::pointerDown, &UIX_PageInstance::OnMouseDown);
    upListener = listen(Stage::pointerUp, &UIX_PageInstance::OnMouseUp);
}

void UIX_PageInstance::StopMouseHandlers() {
    Stage::pointerMoved.Remove(moveListener);
    Stage::pointerDown.Remove(downListener);
    Stage::pointerUp.Remove(upListener);
    moveListener = downListener = upListener = 0;
}

void UIX_PageInstance::TakeMousePosition() {
    const Point place = MouseControl::GetDesignPlace();
    mouseX = place.x;
    mouseY = place.y;
}

void UIX_PageInstance::OnMouseDown() {
    TakeMousePosition();
    pressedPage = weak_from_this();
    dragMoveStartX = MouseControl::x;
    dragMoveX = 0;
    ForEachNode([&](UIX_Instance& node) {
        if (!node.visible || !IsActiveDragBox(node) || !node.HitTestUsingMatrix(mouseX, mouseY)) return;
        dragMode = DragMode::pressed;
        dragMoveInstance = &node;
        dragInititialPressX = ToInt(mouseX);
    });
}

// Every drag box of the page follows, not only the one under the pointer.
void UIX_PageInstance::OnMouseMove() {
    TakeMousePosition();
    dragMoveX = MouseControl::x - dragMoveStartX;
    dragMoveStartX = MouseControl::x;
    if (dragMode == DragMode::none) return;
    if (std::abs(mouseX - dragInititialPressX) > dragThreshold) dragMode = DragMode::dragging;
    if (dragMode != DragMode::dragging) return;
    ForEachNode([&](UIX_Instance& node) {
        if (IsActiveDragBox(node)) DragBy(node, dragMoveX);
    });
}

void UIX_PageInstance::OnMouseUp() {
    TakeMousePosition();
    if (std::exchange(pressedPage, {}).lock().get() != this) return;
    UIX_Instance* node = dragMode == DragMode::dragging ? nullptr : FindButtonAt({mouseX, mouseY});
    if (node && node->component->type == UIX_Component::TYPE_INPUTTEXT) {
        StartInput(*node);
    } else if (node) {
        StopInput();
        node->MouseClick();
    }
    if (dragMode != DragMode::none) dragMoveVelocityX = dragMoveX;
    dragMode = DragMode::none;
}

// The one with the lowest z; of several, the one drawn last.
UIX_Instance* UIX_PageInstance::FindButtonAt(Point place) const {
    UIX_Instance* front = nullptr;
    ForEachNode([&](UIX_Instance& node) {
        if (TakesClicks(node) && node.HitTestUsingMatrix(place.x, place.y) && (!front || node.z <= front->z))
            front = &node;
    });
    return front;
}

void UIX_PageInstance::DragBy(UIX_Instance& box, double distance) {
    const double before = box.dragBox_x;
    box.dragBox_x = std::min(std::max(before - distance, box.dragBox_minX), box.dragBox_maxX);
    if (box.dragBox_CB) box.dragBox_CB(box.dragBox_x - before);
    box.ClearMatrixCache();
}

void UIX_PageInstance::UpdateDragMomentum() {
    if (dragMode != DragMode::none || !dragMoveInstance) return;
    if (std::abs(dragMoveVelocityX) <= slowestMomentum) return;
    DragBy(*dragMoveInstance, dragMoveVelocityX);
    dragMoveVelocityX *= momentumLoss;
}

void UIX_PageInstance::FlickDragHorizontal(UIX_Instance& box, double speed, bool add) {
    dragMoveInstance = &box;
    dragMode = DragMode::none;
    dragMoveVelocityX = add ? dragMoveVelocityX + speed : speed;
}

void UIX_PageInstance::SetDragBoxPosHorizontal(UIX_Instance& box, double x) {
    DragBy(box, box.dragBox_x - x);
}

std::vector<UIX_Instance*> UIX_PageInstance::GetDragBoxList() const {
    std::vector<UIX_Instance*> boxes;
    ForEachNode([&](UIX_Instance& node) {
        if (IsDragBox(node)) boxes.push_back(&node);
    });
    return boxes;
}
