/*
 * Finds drawings by name in an ordered list of tables, where the first table that has the name
 * wins. All access goes through Tables, so tables put in front change every later lookup.
 */
#include "art/Library.h"

#include <algorithm>

namespace {

const Clip* FindIn(const ClipTable& table, std::string_view name) {
    const std::span<const Clip> clips = table.clips();
    const auto found = std::ranges::find(clips, name, &Clip::name);
    return found == clips.end() ? nullptr : &*found;
}

}  // namespace

std::vector<ClipTable>& Library::Tables() {
    // Filled on the first call, whichever method makes it.
    static std::vector<ClipTable> tables = RoadTables();
    return tables;
}

void Library::AddInFront(const std::vector<ClipTable>& tables) {
    // Inserting moves the vector's elements, so pointers got earlier from FindTableOf no longer
    // hold.
    Tables().insert(Tables().begin(), tables.begin(), tables.end());
}

const std::vector<ClipTable>& Library::AllTables() {
    return Tables();
}

std::vector<Clip> Library::AllClips() {
    std::vector<Clip> clips;
    // Comparing addresses, not names, drops a clip that an earlier table hides.
    for (const ClipTable& table : Tables())
        for (const Clip& clip : table.clips())
            if (FindClip(clip.name) == &clip) clips.push_back(clip);
    return clips;
}

const ClipTable* Library::FindTableOf(std::string_view name) {
    for (const ClipTable& table : Tables())
        if (FindIn(table, name)) return &table;
    return nullptr;
}

const Clip* Library::FindClip(std::string_view name) {
    const ClipTable* table = FindTableOf(name);
    return table ? FindIn(*table, name) : nullptr;
}
