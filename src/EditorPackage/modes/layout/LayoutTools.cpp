// The menus COLLISION and TOOLS, and the links for a pad. The shapes that take clicks are the component's:
// all its nodes on all pages change with them.
#include "EditorPackage/modes/layout/EditMode_UI.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "platform/Desktop.h"

// The buttons hold this, so the mode must outlive the menus.
void EditMode_UI::AddToolMenus() {
    ButtonMenu& shapes = PhysEditor::menuBar->AddMenu("COLLISION");
    shapes.AddButton("Draw Collision", [this] { ButtonClicked_StartDrawCollision(); });
    shapes.AddButton("Copy Collision", [this] { ButtonClicked_CopyCollision(); });
    shapes.AddButton("Paste Collision", [this] { ButtonClicked_PasteCollision(); });

    ButtonMenu& tools = PhysEditor::menuBar->AddMenu("TOOLS");
    tools.AddButton("Set Transon Order", [this] { ButtonClicked_SetTransonOrder(); });
    tools.AddButton("Set Instance Name Sequence", [this] { ButtonClicked_SetInstanceNameSequence(); });
    tools.AddButton("Export Name List", [this] { ButtonClicked_ExportNameList(); });
}

void EditMode_UI::ButtonClicked_CopyCollision() {
    const Node only = GetOnlySelected();
    // A clone, so later drawing on the component leaves the copy alone. Without a single selected
    // component the earlier copy stays.
    if (only && only->component) collisionsCopy = only->component->CloneCollisions();
}

void EditMode_UI::ButtonClicked_PasteCollision() {
    // Asks whether anything was copied, not whether it has shapes: an empty list can be pasted as
    // well.
    if (!collisionsCopy) return;
    Edit([this] {
        for (const Node& node : selectedObjects)
            if (node->component) node->component->CopyInCollisions(*collisionsCopy);
    });
}

// Only arms the mode; the shape begins with the next press of the button. The node is kept because
// the shape is measured from its place.
void EditMode_UI::ButtonClicked_StartDrawCollision() {
    const Node only = GetOnlySelected();
    if (dragCollisionMode || !only || !only->component) return;
    dragCollisionMode = true;
    dragCollisionInst = only;
}

Rectangle EditMode_UI::GetDragCollisionRectangle() const {
    return Utils::RectangleFromCoords(dragCollisionX0, dragCollisionY0, dragCollisionX1, dragCollisionY1);
}

// The flag must be set before DragCollision_Move, which returns without it. That call makes the
// second corner equal to the first, so no corner of an earlier drawing is used.
void EditMode_UI::DragCollision_Start() {
    dragCollisionBegun = true;
    dragCollisionX0 = mxs;
    dragCollisionY0 = mys;
    DragCollision_Move();
}

void EditMode_UI::DragCollision_Move() {
    if (!dragCollisionBegun) return;  // the button went down on the menu
    // Before the shape is touched, so that undo has the old one.
    step.BeforeChange();
    dragCollisionX1 = mxs;
    dragCollisionY1 = mys;

    Rectangle shape = GetDragCollisionRectangle();
    // From the page to the component's own origin: with the node at 100,50, a rectangle that
    // begins at 120,70 is stored at 20,20.
    shape.x -= dragCollisionInst->x;
    shape.y -= dragCollisionInst->y;
    UIX_Component::Shapes& shapes = dragCollisionInst->component->GetCollisions();
    // Only the first shape is drawn anew, and one is made if there is none. Further shapes stay as
    // they are.
    if (shapes.empty()) shapes.emplace_back();
    shapes.front().InitRect(shape);
}

// Select calls this on every change of selection, so it does nothing outside the mode. If nothing
// was drawn, no step is open and EndStep returns at once.
void EditMode_UI::DragCollision_End() {
    if (!dragCollisionMode) return;
    dragCollisionInst = nullptr;
    dragCollisionMode = dragCollisionBegun = false;
    EndStep();
}

void EditMode_UI::DragCollision_Render() const {
    // Before the press the corners may still be those of the last drawing.
    if (dragCollisionBegun)
        PhysEditor::RenderRectangle(PhysEditor::GetMapPosRect(GetDragCollisionRectangle()), 0xffffff, 2);
}

void EditMode_UI::ButtonClicked_SetTransonOrder() {
    Edit([this] {
        double delay = 0;
        // Counted up before use, in the order of selection: three nodes get 1, 2 and 3.
        for (const Node& node : selectedObjects) node->transonDelay = ++delay;
    });
}

// Counts on from the number in which the first name ends.
void EditMode_UI::ButtonClicked_SetInstanceNameSequence() {
    if (selectedObjects.size() < 2) return;
    const std::string first = selectedObjects.front()->GetInstanceName();
    // The name item3 splits into item and 3, and three nodes become item3, item4 and item5. A name
    // that is empty or all digits has no prefix, and nothing is renamed.
    const size_t lastLetter = first.find_last_not_of("0123456789");
    if (lastLetter == std::string::npos) return;

    const std::string prefix = first.substr(0, lastLetter + 1);
    double number = TextToNumber(first.substr(prefix.size()));
    Edit([&] {
        for (const Node& node : selectedObjects) {
            // The number goes up after use, so the first node keeps its own.
            node->SetInstanceName(prefix + NumberToText(number++));
            EdConsole::AddText("Set instance sequence name " + node->GetInstanceName());
        }
    });
}

void EditMode_UI::ButtonClicked_ExportNameList() const {
    std::string names;
    // Each name but the first is led by a comma: a, b and c give a,b,c within one pair of quotes.
    for (const Node& node : selectedObjects)
        names += (node == selectedObjects.front() ? "" : ",") + node->GetInstanceName();
    const std::string quoted = '"' + names + '"';
    EdConsole::AddText(quoted);
    Desktop::SetClipboard(quoted);
}

void EditMode_UI::StartDpadLinkage() {
    if (currentEditInstance) return EdConsole::AddWarning("StartDpadLinkage: only a page has links");
    if (!GetOnlySelected()) return EdConsole::AddWarning("StartDpadLinkage: must select one object");
    // Before the sub-mode is set, as the hint is chosen by the size of this list.
    dpadLinkObjs.clear();
    SetSubMode("dpadlink");
}

void EditMode_UI::AddDpadLink() {
    const Node target = GetInstanceAtMouse();
    // A click on no node is recorded with an empty name and still uses up its direction.
    dpadLinkObjs.push_back(target ? target->GetInstanceName() : "");
    EdConsole::AddText("selected link " + (target ? dpadLinkObjs.back() : "null"));
    // The size is now the index of the next direction: after one click it is 1 and the hint asks
    // for RIGHT. The same sub-mode is set again only to renew that hint.
    if (dpadLinkObjs.size() <= UIX_DpadControl::DIR_LEFT) return SetSubMode("dpadlink");

    SetSubMode("null");
    Edit([this] {
        const std::string from = selectedObjects.front()->GetInstanceName();
        UIX_PageDef& page = GetPage();
        // The old control of this name goes first, so that the new one takes its place instead of
        // standing beside it.
        page.RemoveDpadControl(page.GetDpadControlByFromName(from));
        page.SetDpadControls(from, dpadLinkObjs[0], dpadLinkObjs[1], dpadLinkObjs[2], dpadLinkObjs[3]);
    });
}
