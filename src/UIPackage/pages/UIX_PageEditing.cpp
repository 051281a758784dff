// A page as the layout editor looks at it.
#include "UIPackage/UIX.h"
#include "platform/display/Boxes.h"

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
