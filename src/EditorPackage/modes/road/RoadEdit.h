// One edit of the road: a gesture of the mouse, a key or a randomiser. It is one step of undo, or none when
// all is as it was in the end.
//
// A drag is worked out anew at every move, from what its press has left. So only the place counts at which
// the mouse is, not how far it was meanwhile or how fast.
#pragma once
#include <string>
#include <utility>
#include <vector>

#include "EditorPackage/modes/road/columns/RoadColumns.h"
#include "EditorPackage/shell/EditorLevel.h"

class RoadEdit {
public:
    explicit RoadEdit(const RoadColumns& edited) : columns(edited) {}

    void Begin();  // before the first change; whatever edit was under way ends
    bool End();    // true when something has changed

    void BeginDrag();
    bool IsDrag() const { return !blocks.empty(); }
    void TakeDragBack();  // the blocks and objects stay the same ones

private:
    template <class Ptr>
    using WithCopies = std::vector<std::pair<Ptr, Ptr>>;

    const RoadColumns& columns;
    std::string before;
    size_t step = 0;  // its number in the history, counted from 1
    WithCopies<BlockPtr> blocks;
    WithCopies<EdObjPtr> objects;
};
