// All drawings by name: those of the road game, and ahead of them, once asked for, those in side/.
#pragma once
#include <span>
#include <string_view>
#include <vector>

#include "art/Clip.h"

// The drawings of one folder.
struct ClipTable {
    enum class Use { Both, Road, Side };

    std::string_view name;
    std::span<const Clip> (*clips)();
    Use use;
};

class Library {
public:
    // Adds the side-view game's drawings, which hide others of their names. The program must link `art_side`.
    static void UseSideView() { AddInFront(SideTables()); }

    static const std::vector<ClipTable>& AllTables();
    static std::vector<Clip> AllClips();

    // Nothing when no drawing has that name.
    static const Clip* FindClip(std::string_view name);
    static const ClipTable* FindTableOf(std::string_view name);

private:
    static std::vector<ClipTable>& Tables();
    static void AddInFront(const std::vector<ClipTable>& tables);

    // Written by the build.
    static std::vector<ClipTable> RoadTables();
    static std::vector<ClipTable> SideTables();
};
