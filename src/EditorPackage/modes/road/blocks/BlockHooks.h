// What a kind of road block does in the editor, so that the game carries none of it. A block itself only
// keeps where the editor has drawn it, and which of its points is held. A kind's file ends with its row,
// which names only what the kind does:
//     const BlockHookRows bendHooks{{"bend", {.RightMouseAdjust = AdjustBend}}};
#pragma once
#include "EditorPackage/RoadEditor/RoadBlockBase.h"
#include "EditorPackage/modes/road/columns/ShownStretch.h"
#include "core/NameTable.h"

struct BlockHooks {
    using Block = RoadBlockBase;

    static const BlockHooks& Of(const Block& block);

    // Changes its main setting: by the pixels from the press of the right button, or by 10 for an arrow key.
    // False for a kind that has none.
    bool (*RightMouseAdjust)(Block&, double amount) = [](Block&, double) { return false; };
    void (*SetRandomSettings)(Block&) = [](Block&) {};

    // Draws into its box in the column, on the overlay.
    void (*RenderBlockExtra)(const Block&, const Rectangle& box, const ShownStretch&) =
        [](const Block&, const Rectangle&, const ShownStretch&) {};
    // The same for what reaches beyond the box: it is drawn when all columns are.
    void (*RenderAboveColumns)(const Block&, const Rectangle& box) = [](const Block&, const Rectangle&) {};

    // A press on the block when it is selected already, and the drag that follows, in the view's pixels. At
    // each move the block is as the press has left it.
    void (*OnMouseDown)(Block&, Point mouse) = [](Block&, Point) {};
    void (*OnMouseMove)(Block&, Point mouse) = [](Block&, Point) {};

    // Before and after its end is pushed to make space.
    void (*PreDragSpace)(Block&) = [](Block&) {};
    void (*PostDragSpace)(Block&) = [](Block&) {};
};

using BlockHookRows = NameTable<BlockHooks>;
