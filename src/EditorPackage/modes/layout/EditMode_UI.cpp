// What the layout editor works on, and how it shows that.
#include "EditorPackage/modes/layout/EditMode_UI.h"

#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Numbers.h"

namespace {

constexpr uint32_t besidePage = 0x800000, white = 0xffffff;
constexpr uint32_t outlineCore = 0xffffffff, outlineEdge = 0xffaaaaaa;  // 0xAARRGGBB

void RenderSelectionOutline(const UIX_Instance& node) {
    for (double shift : {-1, 1})
        node.component->RenderCollision(PhysEditor::screenBD, node.currentMatrix, shift, shift, outlineEdge);
    node.component->RenderCollision(PhysEditor::screenBD, node.currentMatrix, 0, 0, outlineCore);
}

void RenderGuides() {
    PhysEditor::RenderLine(0, Defs::displayarea_h2, Defs::displayarea_w, Defs::displayarea_h2, white);
    PhysEditor::RenderLine(Defs::displayarea_w2, 0, Defs::displayarea_w2, Defs::displayarea_h, white);
}

std::string Describe(const UIX_Instance& node) {
    return "component: " + node.componentName + "  id:" + node.GetInstanceName() +
           "   x:" + NumberToText(node.x) + "  y:" + NumberToText(node.y) + "  z:" + NumberToText(node.z);
}

std::string Describe(const UIX_DpadControl* link) {
    if (!link) return "NO DPAD CONTROLS DEFINED";
    return "DPAD: " + link->up + " / " + link->right + " " + link->down + " / " + link->left;
}

}  // namespace

void EditMode_UI::InitOnce() {
    if (UIX::pageDefs.empty()) UIX::pageDefs.push_back(std::make_unique<UIX_PageDef>());
    currentPageIndex = 0;
}

void EditMode_UI::EnterMode() {
    ModeTools::ShowEmptyCursorText();
    SetSubMode("null");
    collisionsCopy.reset();
    DragCollision_End();
    ClearSelected();
    placementInstance = nullptr;
    PhysEditor::ResetView();

    PhysEditor::menuBar->StartAdd();
    AddAlignMenu();
    AddToolMenus();
}

void EditMode_UI::ExitMode() {
    ClearSelected();
    PhysEditor::menuBar->RemoveAdded();
}

bool EditMode_UI::SaveXML() {
    PhysEditor::SaveLayout();
    return true;
}

void EditMode_UI::Show(int pageIndex, const Node& component) {
    ClearSelected();
    currentPageIndex = pageIndex;
    if (std::exchange(currentEditInstance, component) == component) return;
    if (PhysEditor::editMode != PhysEditor::editMode_UI) return;  // the view is another mode's
    if (component)
        PhysEditor::CentreOn({});  // its origin
    else
        PhysEditor::ScrollTo(0, 0);
}

UIX_Instance::List& EditMode_UI::GetInstances() const {
    return currentEditInstance ? currentEditInstance->GetComponentInstances() : GetPage().GetInstances();
}

void EditMode_UI::UpdatePageInst() {
    pageInst = std::make_unique<UIX_PageInstance>();
    if (currentEditInstance)
        pageInst->CreateFromComponentDef(*currentEditInstance->component);
    else
        pageInst->CreateFromPageDef(GetPage());
    pageInst->UpdateEditor();
}

void EditMode_UI::Render() {
    PhysEditor::FillView(besidePage);
    PhysEditor::RenderBackground();
    RenderPage();
    if (subMode == "dragrot") drag.RenderPivot();
    if (subMode == "dragbox") dragBox.Render();
    DragCollision_Render();
    if (PhysEditor::zoom == 1) RenderGuides();
}

void EditMode_UI::RenderPage() {
    UpdatePageInst();
    const UIX_Instance::List& nodes = pageInst->pageInstance->childInstances;
    for (const Node& node : nodes) node->editor_selected = IsSelected(node->pageDefInstance);

    Canvas& view = PhysEditor::screenBD;
    view.Save();
    view.Scale(PhysEditor::zoom, PhysEditor::zoom);
    pageInst->RenderEditor({view, {PhysEditor::scrollX, PhysEditor::scrollY}, EditorLayers::IsVisible});

    view.Translate(-PhysEditor::scrollX, -PhysEditor::scrollY);
    for (const Node& node : nodes)
        if (node->editor_selected && node->component) RenderSelectionOutline(*node);
    if (subMode == "place") placementInstance->RenderAtEditor(view);
    view.Restore();
}

int EditMode_UI::RenderHud(int x, int y) {
    const Node only = GetOnlySelected();
    std::vector<std::string> lines;
    lines.push_back("Screen: " + (currentEditInstance ? currentEditInstance->componentName : GetPage().name));
    if (only) lines.push_back(Describe(*only));
    lines.push_back("Click Objects To Select / unselect");
    lines.push_back("Mouse x:" + std::to_string(mxs) + "  y:" + std::to_string(mys));
    if (only)
        lines.push_back(Describe(
            currentEditInstance ? nullptr : GetPage().GetDpadControlByFromName(only->GetInstanceName())));
    return PhysEditor::AddInfoLines(x, y, lines);
}

const EditModeRow layoutMode{PhysEditor::editMode_UI, PhysEditor::editModeObj_UI};
