/*
 * Lists the drawings for the track's ends, the sprays and the signs, and hands them out through
 * TrackClips. The table pairs each name with a frame count and a draw function, and Crumb and Drop
 * turn one spray drawing into many by fixing its colour.
 */
#include <cstdint>

#include "art/Clip.h"
#include "art/hud/RaceButtons.h"
#include "art/side/track/Flags.h"
#include "art/side/track/Signs.h"
#include "art/side/track/Sprays.h"

namespace {

// A table entry's function gets only the canvas and the frame, so the colour is bound as a
// template argument; each colour makes a function of its own.
template <uint32_t colour>
void Crumb(Canvas& canvas, int frame) {
    Sprays::DrawCrumb(canvas, frame, colour);
}

template <uint32_t colour>
void Drop(Canvas& canvas, int frame) {
    Sprays::DrawDrop(canvas, frame, colour);
}

// Named because they are reused or to tell them apart: mud serves two drawings, and sand both a
// crumb and a drop.
constexpr uint32_t earth = 0xc98a52, sand = 0xf4b65a, mud = 0x6b4433;

// Counts come from the headers of the drawings where those index by frame. PosMarker has one frame
// more than there are places, for the sign that DrawPosMarker draws at that number.
constexpr Clip clips[] = {
    {"startflag", 1, Flags::DrawStartFlag},
    {"endflag", 1, Flags::DrawEndFlag},
    {"startline_post", 1, Flags::DrawStartPost},
    {"finishline_post", 1, Flags::DrawFinishPost},
    {"startline_floorline", 1, Flags::DrawStartLine},
    {"endline_floorline", 1, Flags::DrawFinishLine},

    {"fx_surface_1", Sprays::crumbs, Crumb<earth>},
    {"fx_surface_2", Sprays::crumbs, Crumb<0xd8533f>},
    {"fx_surface_3", Sprays::crumbs, Crumb<sand>},
    {"fx_surface_4", Sprays::crumbs, Crumb<0x8fc64a>},
    {"fx_surface_5", Sprays::crumbs, Crumb<0xf2f6ff>},
    {"fx_surface_6", Sprays::crumbs, Crumb<0x8f88a8>},
    {"fx_surface_7", Sprays::crumbs, Crumb<0x5f4a76>},
    {"fx_surface_8", Sprays::crumbs, Crumb<0xe8c48a>},
    {"fx_surface_ice", Sprays::crumbs, Crumb<0xc9f3f5>},
    {"fx_surface_mud", Sprays::crumbs, Drop<mud>},
    {"MudSpray", Sprays::crumbs, Drop<mud>},
    {"SandSpray", Sprays::crumbs, Drop<sand>},
    {"WaterSplash", Sprays::splashFrames, Sprays::DrawSplash},
    {"flameParticle", Sprays::flames, Sprays::DrawFlame},
    {"car_debris", Sprays::debrisSets* Sprays::debrisInSet, Sprays::DrawDebris},

    {"PosMarker", Signs::places + 1, Signs::DrawPosMarker},
    {"turboTimeBar", Signs::barSteps, Signs::DrawTimeBar},
    {"TutorialPopup", 1, Signs::DrawTutorial},
    {"SlamTarget", 1, Signs::DrawSlamTarget},
    {"Popups", Signs::popups, Signs::DrawPopup},
    {"Component_Hud_TouchButtons", RaceButtons::touchButtons, Signs::DrawTouchButton, {}, 2},
    {"Component_Hud_ProgressMarker", 1, Signs::DrawProgressMarker, {}, 2},
    {"Component_Hud_Instruction", 2, Signs::DrawInstruction, {}, 2},
};

}  // namespace

std::span<const Clip> TrackClips() {
    return clips;
}
