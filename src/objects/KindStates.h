// What only one kind of object knows: a struct of that kind's own, kept with the object until its slot in the
// pool is taken again. An object holds at most one of each type.
//
//     Vane& vane = go.kind.Add<Vane>();                              // in the init function
//     go.updateFunction = [&go, &vane] { UpdateVane(go, vane); };    // any of its slots may capture it
//     if (const Vane* vane = other.kind.Find<Vane>()) ...            // others ask anew each time
#pragma once
#include <memory>
#include <typeindex>
#include <utility>
#include <vector>

class KindStates {
public:
    // A fresh State. One that is there already is reset and keeps its address.
    template <class State>
    State& Add(State initial = {}) {
        if (State* state = Find<State>()) return *state = std::move(initial);
        const auto state = std::make_shared<State>(std::move(initial));
        entries.push_back({typeid(State), state});
        return *state;
    }

    // None when the object isn't of that kind.
    template <class State>
    State* Find() const {
        for (const Entry& entry : entries)
            if (entry.type == typeid(State)) return static_cast<State*>(entry.state.get());
        return nullptr;
    }

private:
    struct Entry {
        std::type_index type;
        std::shared_ptr<void> state;
    };
    std::vector<Entry> entries;
};
