// What the editions add to the pages.
#include <array>

#include "art/Brushes.h"
#include "art/Clip.h"
#include "art/editions/Brands.h"
#include "art/menus/Buttons.h"

namespace {

constexpr int moreGamesCaptions = 14;

void DrawBrand(Canvas& canvas, int frame) {
    Brands::DrawPlate(canvas, Brands::All()[size_t(frame)]);
}

// The maker's mark alone, beside score and cash.
void DrawMakersMark(Canvas& canvas, int) {
    const Brand& maker = Brands::Get("quorvel");
    Brushes::Shape(canvas, Brushes::Slab(-17, -14, 28, 28), maker.colour, 2);
    canvas.Scale(0.56, 0.56);
    maker.drawMark(canvas, 1);
}

// The game writes the caption. Each has a stripe of its own.
void DrawMoreGames(Canvas& canvas, int frame) {
    Buttons::Draw(canvas, {"", 112, 27, Buttons::Tone::Small});
    const uint32_t paint = Palette::bikePaints[size_t(frame) % Palette::bikePaints.size()];
    Brushes::Shape(canvas, Brushes::Slab(-58.8, -13.5, 5, 27), paint);
}

void DrawStore(Canvas& canvas, int frame) {
    constexpr std::array stores{"ON IOS", "ON ANDROID", "ON AMAZON"};
    Buttons::Draw(canvas, {stores[size_t(frame)], 108, 24, Buttons::Tone::Small});
}

// Room for a name, and for the button to its right.
void DrawSubmitPanel(Canvas& canvas, int) {
    Brushes::Shape(canvas, Brushes::Slab(-150, -22, 296, 44), Palette::ink, 2);
    Brushes::Shape(canvas, Brushes::Slab(-141, -15, 170, 30),
                   Palette::Mix(Palette::ink, Palette::paper, 0.22));
}

void DrawSubmitButton(Canvas& canvas, int) {
    Buttons::Draw(canvas, {"SUBMIT", 96, 27, Buttons::Tone::Shop});
}

void DrawDisclaimer(Canvas& canvas, int) {
    Brushes::Write(canvas, Brushes::LabelFont(), "RACE HERE, NEVER ON PUBLIC ROADS", 0, 0,
                   {.size = 14, .ink = 1.6, .spacing = 0.8});
}

}  // namespace

std::span<const Clip> EditionClips() {
    static const std::array clips{
        Clip{.name = "Menu_MakerLogo", .frames = int(Brands::All().size()), .draw = DrawBrand, .detail = 2},
        Clip{.name = "Menu_MakerMark", .frames = 1, .draw = DrawMakersMark, .detail = 2},
        Clip{"Menu_MoreGames", moreGamesCaptions, DrawMoreGames},
        Clip{"Menu_Store", 3, DrawStore},
        Clip{"Menu_SubmitPanel", 1, DrawSubmitPanel},
        Clip{"Menu_Submit", 1, DrawSubmitButton},
        Clip{"Menu_Disclaimer", 1, DrawDisclaimer},
    };
    return clips;
}
