// The films before the game, each about the middle of the design area: the mark drops in and comes to life,
// the name follows letter by letter, and a curtain of ink closes.
#include <algorithm>
#include <cmath>

#include "art/Figures.h"
#include "art/editions/Brands.h"
#include "art/menus/PosterBrushes.h"
#include "platform/display/ClipLibrary.h"

namespace {

constexpr Rectangle wholeScreen{-400, -256, 800, 512};
constexpr Point markPlace{0, -72};

// How far the film is between two of its moments, from 0 to 1.
double Between(double time, double from, double to) {
    // Before the first moment this is 0 and after the second it stays 1. The two must differ, as
    // their difference is the divisor.
    return std::clamp((time - from) / (to - from), 0.0, 1.0);
}

// From 0 to 1, a little beyond on the way.
double Spring(double share) {
    // A share of 0 gives 0 and a share of 1 gives 1. In between it peaks at about 1.1, near a
    // share of 0.58.
    const double left = share - 1;
    return 1 + left * left * (2.7 * left + 1.7);
}

void DrawGround(Canvas& canvas, const Brand& brand) {
    constexpr uint32_t ground = 0x24163f;
    Figures::Box(canvas, wholeScreen.x, wholeScreen.y, wholeScreen.width, wholeScreen.height, ground);
    // The rays spread from the place of the mark, so they move with it if that is changed.
    PosterBrushes::Rays(canvas, markPlace, Palette::Mix(0x33215c, brand.colour, 0.04), 14);
    Brushes::Halftone(canvas, {wholeScreen.x, 160, wholeScreen.width, 100}, brand.colour,
                      {.pitch = 20, .start = 0, .end = 0.8, .alpha = 0.9});
}

void ShowMark(DisplayClip& mark, const Brand& brand, double time) {
    // The mark arrives in the first fifth of the film. Scale and turn share this value, so at the
    // peak of 1.1 it is a tenth too large and turned about 4 degrees past upright.
    const double arrived = Spring(Between(time, 0, 0.2));
    mark.scaleX = mark.scaleY = 3.5 * arrived;
    mark.rotation = -40 * (1 - arrived);
    mark.graphics.Clear();
    Brushes::Disc(mark.graphics, 2, 2, 29, Palette::ink, 1.2);
    Brushes::Disc(mark.graphics, 0, 0, 29, brand.colour, 1.2);
    // The mark's own movement starts at 0.12, before the mark has come to rest at 0.2.
    brand.drawMark(mark.graphics, Between(time, 0.12, 0.62));
}

void AddLetters(DisplayClip& name, const Brand& brand) {
    constexpr double size = 84, spacing = 3;
    const Font& font = Brushes::DisplayFont();
    // Starting half the word's width to the left centres the name on its clip.
    double x = -font.Width(brand.word, size, spacing) / 2;
    for (size_t i = 0; i < brand.word.size(); ++i) {
        // The letters need no names, since ShowMoment goes through the children in the order in
        // which they were added. Any other clip added to "name" would be timed as a letter.
        const ClipPtr letter = name.AddClip("", x, 0);
        letter->cacheAsBitmap = true;
        // One char is taken at a time, so the word has to be made of single-byte characters.
        x += spacing + Brushes::Write(letter->graphics, font, brand.word.substr(i, 1), 0, 0,
                                      {.size = size, .ink = 4, .drop = 3, .dropColour = Palette::ink});
    }
}

void ShowMoment(DisplayClip& intro, const Brand& brand, double time) {
    ShowMark(*intro.Child("mark"), brand, time);
    // The letters start 0.025 apart and take 0.12 each to grow. The seventh starts at 0.18 + 6 *
    // 0.025 = 0.33 and is done at 0.45, when the motto is already fading in.
    double start = 0.18;
    for (const ClipPtr& letter : intro.Child("name")->Children()) {
        letter->scaleY = Spring(Between(time, start, start + 0.12));
        letter->visible = time > start;
        start += 0.025;
    }
    intro.Child("motto")->alpha = Between(time, 0.42, 0.52);

    Canvas& curtain = intro.Child("curtain")->graphics;
    curtain.Clear();
    // The slab starts further left by its lean and grows by as much more than the screen's width,
    // so its slanted edge has passed the right side when closed is 1. In a film of 150 frames the
    // curtain first shows at frame 133.
    const double lean = wholeScreen.height * Brushes::slant, closed = Between(time, 0.88, 1);
    if (closed > 0)
        Brushes::Shape(curtain,
                       Brushes::Slab(wholeScreen.x - lean, wholeScreen.y, (wholeScreen.width + lean) * closed,
                                     wholeScreen.height),
                       Palette::ink);
}

void BuildIntro(DisplayClip& intro, std::string_view name, int frames) {
    const Brand& brand = Brands::Get(name);
    intro.area = wholeScreen;
    intro.cacheAsBitmap = true;
    DrawGround(intro.graphics, brand);
    // ShowMoment finds the mark, the name, the motto and the curtain by the names given here.
    intro.AddClip("mark", markPlace.x, markPlace.y);
    AddLetters(*intro.AddClip("name", -6, 118), brand);
    Brushes::Write(intro.AddClip("motto", 0, 160)->graphics, Brushes::LabelFont(), brand.motto, 0, 0,
                   {.size = 27,
                    .colour = Palette::Mix(brand.colour, Palette::paper, 0.3),
                    .align = Brushes::Align::Centre,
                    .ink = 2.5,
                    .spacing = 4});
    intro.AddClip("curtain")->area = wholeScreen;
    // Time is a share of the whole film, so films of 84 and of 150 frames show the same course of
    // events. There must be at least two frames. The function keeps the brand by reference, so the
    // brand has to outlive the clip.
    intro.SetFrames(frames, [&brand, frames](DisplayClip& clip, int frame) {
        ShowMoment(clip, brand, (frame - 1.0) / (frames - 1));
    });
}

// Two and a half seconds at the rate at which its edition plays it. Sorbend's is played at 24 and at 60.
const ClipBuilders intros{
    {"Intro_Quorvel", [](DisplayClip& clip) { BuildIntro(clip, "quorvel", 150); }},
    {"Intro_Sorbend", [](DisplayClip& clip) { BuildIntro(clip, "sorbend", 84); }},
    {"Intro_Drumvale", [](DisplayClip& clip) { BuildIntro(clip, "drumvale", 150); }},
    {"Intro_Brosk", [](DisplayClip& clip) { BuildIntro(clip, "brosk", 150); }},
    {"Intro_Peltrix", [](DisplayClip& clip) { BuildIntro(clip, "peltrix", 150); }},
    {"Intro_Lunda", [](DisplayClip& clip) { BuildIntro(clip, "lunda", 150); }},
    {"Intro_Marrish", [](DisplayClip& clip) { BuildIntro(clip, "marrish", 150); }},
    {"Intro_Tiverne", [](DisplayClip& clip) { BuildIntro(clip, "tiverne", 75); }},
    {"Intro_Duskwin", [](DisplayClip& clip) { BuildIntro(clip, "duskwin", 150); }},
};

}  // namespace
