// A page as the layout editor looks at it.
#include "UIPackage/UIX.h"
#include "platform/Desktop.h"
#include "platform/display/Boxes.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "shell/KeyReader.h"

namespace {

void RenderTree(UIX_Instance& node, const UIX_EditorView& view) {
    if (!node.visible) return;
    const double dx = -view.scroll.x, dy = -view.scroll.y;
    if (!view.isLayerVisible || view.isLayerVisible(node.editorLayer - 1))
        node.RenderSingleUsingMatrix(dx, dy);
    if (node.component) {
        const int outlines = node.editor_selected ? 3 : 1;
        for (int shift = 0; shift < outlines; ++shift)
            node.component->RenderCollision(view.canvas, node.currentMatrix, dx + shift, dy + shift);
    }
    for (const auto& child : node.childInstances) RenderTree(*child, view);
}

std::string ListEntryAnimations(const UIX_Instance::List& nodes) {
    std::string code = "UIX_GameObj* go = nullptr;\n";
    int delay = 0;
    for (const auto& node : nodes) {
        if (node->GetInstanceName().empty()) continue;
        code += "go = &pageInst->gameObjects.AddInstance(pageInst->Child(\"" + node->GetInstanceName() +
                "\"));\n";
        code += "go->InitAppear(UIX_GameObj::EDGE_BOTTOM, " + std::to_string(delay++) + ");\n";
    }
    return code;
}

}  // namespace

void UIX_PageInstance::UpdateEditor() {
    LayOut();
    pageInstance->boundingRectangle = pageInstance->ownBoundingRectangle;
    ForEachNode([](UIX_Instance& node) {
        UIX_Instance& parent = *node.parentInst;
        node.boundingRectangle = node.ownBoundingRectangle = node.GetBoundsRect(parent.currentMatrix);
        parent.boundingRectangle = Boxes::Union(parent.boundingRectangle, node.ownBoundingRectangle);
        if (node.pageDefInstance) node.pageDefInstance->currentMatrix = node.currentMatrix;
    });
}

void UIX_PageInstance::RenderEditor(const UIX_EditorView& view) {
    UpdateEditor();
    const SpritesOnCanvas redirection(view.canvas);
    RenderTree(*pageInstance, view);
    if (KeyReader::PressedOnPage(KeyReader::KEY_G))
        Desktop::SetClipboard(ListEntryAnimations(GetZSortedInstances()));
}
