// A list of listeners that are called in the order in which they were added.
//
// A listener may add and remove listeners, itself too, while it runs: one that was removed is not called any
// more, one that was added is called from the next Send on.
#pragma once
#include <algorithm>
#include <functional>
#include <utility>
#include <vector>

template <class... Arguments>
class Signal {
public:
    using Listener = std::function<void(Arguments...)>;

    // Returns the number by which the listener can be removed; it is never 0.
    int Add(Listener listener) {
        listeners.push_back({++lastId, std::move(listener)});
        return lastId;
    }

    void Remove(int id) {
        for (Entry& entry : listeners)
            if (entry.id == id) entry.id = 0;
        if (sending == 0) Tidy();
    }

    void Send(Arguments... arguments) {
        ++sending;
        for (size_t i = 0, count = listeners.size(); i < count; ++i) {
            if (listeners[i].id == 0) continue;
            const Listener listener = listeners[i].listener;  // the list may move while it runs
            listener(arguments...);
        }
        if (--sending == 0) Tidy();
    }

private:
    struct Entry {
        int id;
        Listener listener;
    };

    void Tidy() {
        std::erase_if(listeners, [](const Entry& entry) { return entry.id == 0; });
    }

    std::vector<Entry> listeners;
    int lastId = 0;
    int sending = 0;
};
