// What the game needs of the art, and by which rules: the preparing list, the presets and the table that
// gives drawings their presets by name.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "render/TexturePackage/PreparingModifier.h"
#include "render/TexturePackage/PreparingObject.h"

class PreparingData {
public:
    struct PageSize {
        int width, height;
    };
    // The pages that many drawings share; a rule's page 1 is the first.
    static constexpr std::array<PageSize, 2> predefinedTextureSizes{{{2048, 2048}, {2048, 2048}}};

    static const PreparingModifier mod_default;
    static const PreparingModifier mod_default_noscale;
    static const PreparingModifier mod_bike;
    static const PreparingModifier mod_bike_shadow;
    static const PreparingModifier mod_bike_wheel;
    static const PreparingModifier mod_dash;
    static const PreparingModifier mod_ui;
    static const PreparingModifier mod_ui_noscale;
    static const PreparingModifier mod_hud;
    static const PreparingModifier mod_characters;
    static const PreparingModifier mod_side;
    // Parked cars and their shadows are one list of triangles, so they have a page to themselves.
    static const PreparingModifier mod_shadowed;
    static const PreparingModifier mod_separate;
    static const PreparingModifier mod_separate_nocompression;
    static const PreparingModifier mod_separate_background;
    static const PreparingModifier mod_separate_2048;
    static const PreparingModifier mod_separate_surface;
    static const PreparingModifier mod_separate_floortex;
    static const PreparingModifier mod_separate_scale_up;
    static const PreparingModifier mod_skip;
    static const PreparingModifier mod_skipbitmapcreate;

    // Grows by the drawings of the UI layout.
    static std::vector<PreparingObject> preparingList;

    // The drawings that join it although no page shows them, such as what stands on a track. The art build
    // enters here all that the game has.
    inline static std::vector<std::string> gameDrawings;

    // For a name in several rows the last one holds.
    struct NamePreset {
        std::string_view name;
        const PreparingModifier* modifier;
    };
    static const std::vector<NamePreset> modifyList;

    // Dormant: nothing in the game calls these.
    //
    // True unless the page's number, from 1, is on the list.
    static constexpr std::array neverDisposeList{1, 1, 1};
    static bool CanDisposePage(int pageIndex);
};
