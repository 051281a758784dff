// The viewer of walkthroughs: its choice of levels, and what lies over the level that it shows.
#include "art/Figures.h"
#include "art/display/game/AnimatedButton.h"
#include "art/display/game/editions/LogoButtons.h"
#include "art/hud/Plates.h"
#include "art/menus/Badges.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Posters.h"
#include "art/menus/StageCards.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

using enum Buttons::Tone;
using Brushes::LabelFont;
using Palette::gold;
using Palette::ink;
using Palette::paper;

namespace {

// This is the area of the screen for choosing a level, measured from the upper left corner.
constexpr Rectangle wholeScreen{0, 0, Posters::width, Posters::height};

// A strip of film along the foot of the page.
void DrawFilm(Canvas& canvas) {
    constexpr double top = 456, pitch = 25;
    Figures::Box(canvas, 0, top, Posters::width, Posters::height - top, ink);
    Figures::Box(canvas, 0, top, Posters::width, 3, Palette::signal);
    // The holes start at 176, which leaves the left end of the strip to the logo at x 80. Both
    // rows are shifted left by their depth below the top times the slant, 9 and 41 units deep, so
    // that a pair lines up along the slant.
    for (double x = 176; x < Posters::width; x += pitch)
        for (const double y : {top + 9, top + 41})
            Brushes::Shape(canvas, Brushes::Slab(x - (y - top) * Brushes::slant, y, 13, 9), 0x4a3678);
}

void BuildLevelChoice(DisplayClip& screen) {
    screen.area = wholeScreen;
    screen.cacheAsBitmap = true;
    // The ground goes first, since the film, the heading and the plate are painted over it on the
    // same canvas.
    PosterBrushes::Quiet(screen.graphics, 0x1590a8);
    DrawFilm(screen.graphics);
    PosterBrushes::Heading(screen.graphics, "WALKTHROUGH", 452);
    Plates::Draw(screen.graphics, 268, 378, 416, 50, gold);
    // The advice stands here until the text of the field is replaced.
    screen.AddField("textLevelName", {290, 380, 396, 46}, {&LabelFont(), 29, paper, TextAlign::Centre},
                    "Pick a level to see how it is done");
    AddAnimatedButton(screen, "prevPage", {48, 272}, {"", 52, 62, Plain, Icons::Back});
    AddAnimatedButton(screen, "nextPage", {748, 272}, {"", 52, 62, Main, Icons::Ahead});
    AddMainLogo(screen, {80, 485});
    AddAuthorButton(screen, {706, 484});
}

// Gold, silver, bronze.
void DrawCup(Canvas& canvas, int frame) {
    // The frame picks the metal, so frame 2 is silver. The table needs as many entries as
    // BuildLevelIcon asks for frames, which is three.
    constexpr uint32_t metals[] = {gold, 0xd5d2e6, 0xe08a4a};
    // The disc is drawn before the scale, so its radius of 8 is in the units of the level's icon,
    // while the cup is in its own.
    Brushes::Disc(canvas, 0, 0, 8, ink);
    canvas.Scale(5, 5);
    Icons::Cup(canvas, metals[frame - 1]);
}

void DrawPlainCard(Canvas& canvas) {
    PosterBrushes::Window(canvas, StageCards::width - 6, StageCards::height - 6, [&canvas] {
        PosterBrushes::Spotlight(canvas, 0x1590a8);
        PosterBrushes::Caption(canvas, "", 27, 22);
        // The move and the scale come last because they would also shift and enlarge anything
        // drawn after them.
        canvas.Translate(18, -10);
        canvas.Scale(24, 24);
        Icons::Flag(canvas, paper);
    });
}

// The sign of a film that is ready to be played.
void DrawGoldMark(Canvas& canvas) {
    Brushes::Disc(canvas, 0, 0, 7, gold, 1.4);
    Brushes::Shape(canvas, {{-2.4, -4}, {4.4, 0}, {-2.4, 4}}, ink);
}

// The parts lie about the middle of a stage's card, which the screen draws into "picture". A level without a
// card shows the plain one behind it.
void BuildLevelIcon(DisplayClip& icon) {
    // Both helpers below add this point, so all the places that they are given count from the
    // middle of the card. The number's box at -44, -31 lands at -25, 2 in the clip.
    constexpr Point middle{19, 33};
    constexpr double cardScale = 0.52;
    const auto add = [&](const char* name, double x, double y, double scale = 1) -> DisplayClip& {
        DisplayClip& part = *icon.AddClip(name, middle.x + x, middle.y + y);
        part.scaleX = part.scaleY = scale;
        return part;
    };
    // The box is a copy, so it can be shifted without touching the caller's.
    const auto write = [&](const char* name, Rectangle box, double size, TextAlign align) {
        box.x += middle.x;
        box.y += middle.y;
        return icon.AddField(name, box, {&LabelFont(), size, paper, align});
    };

    // The plain card and the picture have the same place and scale, so a picture drawn at the full
    // size of a card fits over the plain one.
    Canvas& plain = add("buttonAnimation", 0, 0, cardScale).graphics;
    DrawPlainCard(plain);
    add("picture", 0, 0, cardScale);
    Brushes::Shape(add("numberPlate", 0, 0).graphics, Brushes::Slab(-44, -31, 31, 24, StageCards::lean),
                   paper, 1.4);
    // The helper writes in the colour of paper, which would vanish on the paper plate, so this
    // field is changed to ink. Its box starts at the same corner as the plate.
    write("levelNumber", {-44, -31, 34, 26}, 22, TextAlign::Centre)->format.colour = ink;

    Canvas& coin = add("coins", -37, 20).graphics;
    Brushes::Disc(coin, 0, 0, 3.8, gold, 0.8);
    Brushes::Disc(coin, 0, 0, 2, Palette::Mix(gold, ink, 0.25));
    write("coinpercent", {-33, 12, 24, 16}, 11, TextAlign::Left);
    write("textLevelCreator", {-18, 12, 48, 16}, 9, TextAlign::Right);
    // The star and the gold mark share one spot, 38 right of and 22 below the middle, so showing
    // both puts one over the other.
    Badges::Star(add("greystar", 38, 22, 0.8).graphics, 10, false);
    DrawGoldMark(add("gold", 38, 22).graphics);
    add("cup", 38, -22).DrawFrames(3, DrawCup);
}

// All stands in the corners, as a race's HUD does.
void BuildPlayback(DisplayClip& screen) {
    // No ground is painted here, so the level stays visible between the plate, the button and the
    // logo.
    Plates::Draw(screen.graphics, 14, 12, 290, 70, gold);
    screen.AddField("textTitle", {44, 14, 252, 26}, {&LabelFont(), 21, gold}, "Walkthrough");
    screen.AddField("textLevelName", {38, 36, 266, 44}, {&LabelFont(), 38, paper});
    AddAnimatedButton(screen, "buttonBack", {700, 472}, {"BACK", 150, 50, Main});
    AddMainLogo(screen, {80, 481});
}

const ClipBuilders walkthroughClips{
    {"screen_walkthrough", BuildLevelChoice},
    {"WalkthroughLevelIcon", BuildLevelIcon},
    {"screen_walkthroughPlayback", BuildPlayback},
};

}  // namespace
