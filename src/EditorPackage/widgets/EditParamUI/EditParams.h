// The parameter panel: one control for each parameter of what is selected, in a column above the bottom edge.
//
// Edits go straight into the set, and are then reported. The panel shares the set with its owner, so neither
// has to outlive the other.
#pragma once
#include <functional>
#include <memory>

#include "level/ObjParameters.h"

class EditParams {
public:
    // Gets a copy of the edited parameter. It may close the panel or open another.
    using Callback = std::function<void(ObjParameter& edited)>;

    // Opens the panel in place of an open one.
    static void AddParameterListBox(std::shared_ptr<ObjParameters> parameters, Callback changed = {});

    // The same for anything with a field `objParameters`: an entity, a road block, a marker.
    template <class Owner>
    static void AddParameterListBox(const std::shared_ptr<Owner>& owner, Callback changed = {}) {
        AddParameterListBox(std::shared_ptr<ObjParameters>(owner, &owner->objParameters), std::move(changed));
    }

    // For a selection that may be none, which closes the panel.
    template <class Owner>
    static void AddParameterListBoxOrClear(const std::shared_ptr<Owner>& owner, Callback changed = {}) {
        if (!owner) return ClearParameterListBox();
        AddParameterListBox(owner, std::move(changed));
    }

    static void ClearParameterListBox();
    static bool IsOpen();

    static void DoChangedCallback(ObjParameter edited);
};
