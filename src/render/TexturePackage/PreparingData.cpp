/*
 * Holds the tables that decide how each drawing is prepared: the rules, the list to start from and
 * the names that get a rule of their own. Preparing extends preparingList at start-up, gives its
 * entries a general rule and then lets modifyList replace it by name. Entries and rows point at
 * the rules instead of copying them, so a change to one rule reaches every drawing that uses it.
 */
#include "render/TexturePackage/PreparingData.h"

#include <algorithm>

namespace {

constexpr PreparingCompression packed = compression_normal_both, plain = compression_none_both;
constexpr const char* class_font_titalium_bold_64 = "titalium_bold_64.xml";  // the font's metrics

// Rule for a sprite on the page of that name, uncompressed. The true asks for the border, so
// CreateFromClip makes the frame 4 texels wider and higher than the scaled drawing.
PreparingModifier Shared(const char* page, double scale, int detail = 1) {
    return {"page", page, true, std::nullopt, plain, scale, {}, detail};
}

// Rule without a border and at scale 1, so a frame has the size of its drawing, or exactly that of
// the forced rectangle where there is one.
PreparingModifier Separate(PreparingCompression compression, std::optional<Rectangle> forced = std::nullopt) {
    return {"page", "separate", false, forced, compression, 1, {}};
}

}  // namespace

// What an entry gets when nothing else names it: a drawing 100 units wide becomes 40 texels, 44
// with the border. GraphicObjects has a mod_default of its own with scale 1, which holds for an
// Add without a rule.
const PreparingModifier PreparingData::mod_default = Shared("1", 0.4);
const PreparingModifier PreparingData::mod_default_noscale = Shared("1", 1);
const PreparingModifier PreparingData::mod_bike = Shared("1", 0.8);
// A shadow 200 units wide takes 20 texels and the border. RenderAtMatrix3D enlarges it ten times
// again through modifierOneOverScale.
const PreparingModifier PreparingData::mod_bike_shadow = Shared("1", 0.1);
const PreparingModifier PreparingData::mod_bike_wheel = Shared("1", 1);
// Written out because Shared gives no compression, which this page does have.
const PreparingModifier PreparingData::mod_dash{"page", "3", true, std::nullopt, packed, 1, {}};
// Half as large again as drawn: 100 units become 150 texels before the border.
const PreparingModifier PreparingData::mod_ui = Shared("2", 1.5);
const PreparingModifier PreparingData::mod_ui_noscale = Shared("2", 1);
const PreparingModifier PreparingData::mod_hud = Shared("2", 1);
const PreparingModifier PreparingData::mod_characters = Shared("4", 1);
// The scale stays 1 while detail is 2: detail adds texels without changing the size the game
// reckons with, and FitTo brings such a frame back to that size.
const PreparingModifier PreparingData::mod_side = Shared("1", 1, 2);
const PreparingModifier PreparingData::mod_shadowed = Shared("9", 1, 2);
const PreparingModifier PreparingData::mod_separate = Separate(packed);
const PreparingModifier PreparingData::mod_separate_nocompression = Separate(plain);
// The rectangle fixes origin and size: the frame is 1024 by 512 with an offset of 0, however small
// the drawing is, and what lies left of or above the origin or beyond that size is cut off. The
// forced rules below work the same way.
const PreparingModifier PreparingData::mod_separate_background = Separate(packed, Rectangle{0, 0, 1024, 512});
const PreparingModifier PreparingData::mod_separate_2048 = Separate(packed, Rectangle{0, 0, 2048, 2048});
const PreparingModifier PreparingData::mod_separate_surface = Separate(packed, Rectangle{0, 0, 512, 64});
const PreparingModifier PreparingData::mod_separate_floortex = Separate(packed, Rectangle{0, 0, 128, 128});
// Differs from mod_separate in the page name alone; the empty braces stand for no forced
// rectangle.
const PreparingModifier PreparingData::mod_separate_scale_up{
    "page", "separate_scale_up", false, {}, packed, 1, {}};
const PreparingModifier PreparingData::mod_skipbitmapcreate{
    "skip_bitmap_create", "", false, {}, packed, 1, {}};
// Only the type matters here, since DoPreparingObject returns before anything else in the rule is
// used.
const PreparingModifier PreparingData::mod_skip{"skip", "", false, std::nullopt, packed, 1, {}};

bool PreparingData::CanDisposePage(int pageIndex) {
    // The list counts pages from 1 and the index from 0, so index 0 is looked up as 1.
    return std::ranges::find(neverDisposeList, pageIndex + 1) == neverDisposeList.end();
}

// These entries have no rule until Modify has run, and DoPreparingObject reads the rule at once.
// Start makes the sprites in this order, which becomes their order in GraphicObjects::displayObjs,
// with the drawings that Modify adds behind them. The font's last value names its metrics, which
// PrepareFont loads.
std::vector<PreparingObject> PreparingData::preparingList{
    {"font", "titalium_bold_64", nullptr, class_font_titalium_bold_64},
    {"gfx", "wheel"},
    {"gfx", "wheel2"},
    {"gfx", "shadow"},
    {"gfx", "flames"},
    {"gfx", "body"},
    {"gfx", "player_body"},
    {"gfx", "base"},
    {"gfx", "player_base"},
    {"gfx", "car_base"},
    {"gfx", "car_body"},
    {"gfx", "car_shadow"},
    {"gfx", "roller_bg"},
    {"gfx", "roadtex"},
    {"gfx", "sidetex"},
    {"gfx", "fx_spark"},
    {"gfx", "objects_game"},
    {"gfx", "objects_city"},
    {"gfx", "objects_desert"},
    {"gfx", "objects_grassland"},
    {"gfx", "objects_clouds"},
    {"gfx", "explosion"},
    {"gfx", "Popup_PlayerPositions"},
    {"gfx", "objects_gen"},
    {"gfx", "overlay_turbo"},
};

// Names must match in full, and a row without an entry in the list has no effect. Rows are applied
// from top to bottom, so the last one for a name holds. They replace the whole rule: a UI drawing
// that would get scale 1.5 and a border from mod_ui has scale 1 and no border once it is listed
// with mod_separate.
const std::vector<PreparingData::NamePreset> PreparingData::modifyList{
    {"Play_Bold", &mod_hud},
    {"BPreplayBold_24", &mod_hud},
    {"titalium_bold_64", &mod_hud},
    {"backgrounds", &mod_separate_background},
    {"backgrounds_sky", &mod_separate_background},
    {"SurfaceTextures", &mod_separate},
    {"TutorialPopup", &mod_separate},
    {"Component_LoadingLevel", &mod_separate},
    {"Component_HelpScreen", &mod_separate},
    {"Component_HelpScreenMobile", &mod_separate},
    {"Component_HelpScreenHesper", &mod_separate},
    {"Component_Screen_MobileVersion", &mod_separate},
    {"Component_MatchWon_Background", &mod_separate},
    {"Component_EndGame_Background", &mod_separate},
    {"Component_TitlePlayers", &mod_separate},
    {"Component_Sponsor_Drumvale", &mod_separate},
    {"Component_Sponsor_Tiverne", &mod_separate},
    {"Component_Sponsor_Peltrix", &mod_separate},
    {"Component_Sponsor_Sorbend", &mod_separate},
    {"Component_Credits_Quilby", &mod_separate},
    {"Component_Credits_Corlette", &mod_separate},
    {"Component_Credits_Duskwin", &mod_separate},
    {"Component_Credits_Gristow", &mod_separate},
    {"Component_Upgrade_Bar_Fill", &mod_separate},
    {"Component_LevelStatsContainer", &mod_separate},
    {"Component_LevelStatsContainer2", &mod_separate},
    {"Component_LevelStatsContainer3", &mod_separate},
    {"Component_UpgradeItem", &mod_separate},
    {"Component_UpgradeGraph", &mod_separate},
    {"Component_LevelStatsContainer", &mod_separate},
    {"Component_MenuBackground", &mod_separate},
    {"Menu_Difficulty", &mod_separate},
    {"Menu_Match", &mod_separate},
    {"DisplacementMap", &mod_separate},
    {"test_bg", &mod_separate},
    {"player_body", &mod_separate},
    {"player_base", &mod_separate},
    {"wheel", &mod_separate},
    {"wheel2", &mod_separate},
    {"roller_bg", &mod_separate},
    {"sidetex", &mod_separate},
    {"bg", &mod_separate},
    {"roadtex", &mod_separate},
    {"Fill", &mod_separate},
    {"whiteRect", &mod_separate},  // stretched along a rope, a clear border would cut its ends off
    {"Component_Credits_Disclaimer", &mod_skip},
    {"titalium_bold_64_clip", &mod_skip},  // becomes the font
    {"icon", &mod_skip},                   // the window's
    {"Component_Hud_Controls", &mod_skip},
    {"Component_Characters", &mod_characters},
    {"backdrops", &mod_separate_2048},
    {"Component_Background", &mod_separate_2048},
    {"Component_Background_End", &mod_separate_2048},
    {"dash_glass_broken", &mod_separate_nocompression},
    {"overlay_turbo", &mod_separate_nocompression},
    {"overlay_drafting", &mod_separate_nocompression},
    {"Component_Hud_Damage_Bar", &mod_ui_noscale},
    {"Component_Hud_Nitro_Bar", &mod_ui_noscale},
    {"Component_UpgradeBar", &mod_ui_noscale},
    {"body", &mod_bike},
    {"base", &mod_bike},
    {"car_base", &mod_bike},
    {"car_body", &mod_bike},
    {"car_shadow", &mod_bike_shadow},
    {"van_shadow", &mod_bike_shadow},
    {"camper_shadow", &mod_bike_shadow},
    {"bus_shadow", &mod_bike_shadow},
    {"tractor_shadow", &mod_bike_shadow},
    {"tanker_shadow", &mod_bike_shadow},
    {"logger_shadow", &mod_bike_shadow},
    {"plough_shadow", &mod_bike_shadow},
    {"rally_shadow", &mod_bike_shadow},
    {"shadow", &mod_bike_shadow},
    {"shadowed", &mod_shadowed},
    {"carsShadows", &mod_shadowed},
    {"zone1_roads", &mod_default_noscale},
    {"zone2_roads", &mod_default_noscale},
    {"zone3_roads", &mod_default_noscale},
};
