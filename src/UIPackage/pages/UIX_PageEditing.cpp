// A page as the layout editor looks at it.
#include <algorithm>

#include "UIPackage/UIX.h"

namespace {

Rectangle Union(const Rectangle& a, const Rectangle& b) {
    const double left = std::min(a.x, b.x), top = std::min(a.y, b.y);
    return {left, top, std::max(a.Right(), b.Right()) - left, std::max(a.Bottom(), b.Bottom()) - top};
}

}  // namespace

void UIX_PageInstance::UpdateEditor() {
    LayOut();
    pageInstance->boundingRectangle = pageInstance->ownBoundingRectangle;
    ForEachNode([](UIX_Instance& node) {
        UIX_Instance& parent = *node.parentInst;
        node.boundingRectangle = node.ownBoundingRectangle = node.GetBoundsRect(parent.currentMatrix);
        parent.boundingRectangle = Union(parent.boundingRectangle, node.ownBoundingRectangle);
        if (node.pageDefInstance) node.pageDefInstance->currentMatrix = node.currentMatrix;
    });
}
