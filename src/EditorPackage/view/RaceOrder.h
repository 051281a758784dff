// Which thing of a side-view level a race draws in front: the editor shows and picks by the same order.
//
// A nearer game layer comes first, and of one layer the first of the list: objects, then lines, then the
// objects that never move, which a race draws in batches. Before all lie the edges of what a race never
// shows.
#pragma once
#include "EditorPackage/shell/EditorLevel.h"

class RaceOrder {
public:
    // Nearest first, without objects that have no definition.
    static EntityList Sort(const EdObjList& objects, const EdLineList& lines = {});
};
