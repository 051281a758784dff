// The parameter panel: one control for each parameter of what is selected, in a column above the bottom edge.
//
// Edits go straight into the set, and are then reported. The panel shares the set with its owner, so neither
// has to outlive the other.
#pragma once
#include <functional>
#include <memory>

#include "EditorPackage/shell/EditorUndo.h"
#include "level/ObjParameters.h"

class EditParams {
public:
    // Gets a copy of the edited parameter. It may close the panel or open another.
    using Callback = std::function<void(ObjParameter& edited)>;
    // Called before each edit, so that U can take it back. None where U doesn't reach.
    using Snapshot = std::function<void()>;

    // Opens the panel in place of an open one.
    static void AddParameterListBox(std::shared_ptr<ObjParameters> parameters, Callback changed = {},
                                    Snapshot takeSnapshot = EditorUndo::UndoTakeSnapshot);

    // The same for anything with a field `objParameters`: an entity, a road block, a marker.
    template <class Owner>
    static void AddParameterListBox(const std::shared_ptr<Owner>& owner, Callback changed = {},
                                    Snapshot takeSnapshot = EditorUndo::UndoTakeSnapshot) {
        AddParameterListBox(std::shared_ptr<ObjParameters>(owner, &owner->objParameters), std::move(changed),
                            std::move(takeSnapshot));
    }

    // For a selection that may be none, which closes the panel.
    template <class Owner>
    static void AddParameterListBoxOrClear(const std::shared_ptr<Owner>& owner, Callback changed = {},
                                           Snapshot takeSnapshot = EditorUndo::UndoTakeSnapshot) {
        if (!owner) return ClearParameterListBox();
        AddParameterListBox(owner, std::move(changed), std::move(takeSnapshot));
    }

    static void ClearParameterListBox();
    static bool IsOpen();

    // An edit begins, possibly with more than the parameter; and it is done.
    static void BeforeChange();
    static void DoChangedCallback(ObjParameter edited);
};
