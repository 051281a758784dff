// What a drag has hold of, as it was at the press. Every step of the drag begins from there again: one that
// comes back leaves all as it was, and none goes so far that anything is lost. The whole drag is one step of
// undo.
#pragma once
#include "EditorPackage/shell/EditorLevel.h"

class Grip {
public:
    // At the press. The joints of the level are held as well, since ends of theirs may come along.
    void Take(EntityList entities);
    void Release() { held.clear(); }

    // Before a step: the first takes the snapshot, each of the others puts everything back.
    void BeginStep();

    // Nothing is held, or a key has edited the level since the press: the drag has to begin anew.
    bool IsLost() const;

private:
    struct Held {
        EntityPtr entity, atPress;
    };
    std::vector<Held> held;
    size_t undoSteps = 0;
    bool begun = false;
};
