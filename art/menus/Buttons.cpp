/*
 * Draws menu buttons from a Look: its tone gives the colours and the weight of the lines, its
 * height the size of letters and icon. Draw works for a Look from anywhere, and the pause page has
 * its own. DrawFrame takes one from the table here by number, and Count tells how many there are.
 */
#include "art/menus/Buttons.h"

#include <array>

#include "art/Brushes.h"

namespace {

using enum Buttons::Tone;

constexpr uint32_t darkRed = 0xb01c30;

// The position in this table is the frame number, so an entry added or removed in the middle
// shifts the ones after it. An empty caption leaves only the icon, or a bare plate if there is no
// icon either.
constexpr Buttons::Look looks[]{
    // Title
    {"PLAY", 226, 66, Main, Icons::Forward},
    {"PRACTICE", 196, 44, Plain, Icons::Flag},
    {"SHOP", 196, 44, Shop, Icons::Wrench},
    {"CONTROLS", 92, 27, Small},
    {"CREDITS", 92, 27, Small},
    {"CLEAR SAVE", 98, 27, Small},
    {"", 104, 27, Small},
    // Beside a stage or a result
    {"BACK", 130, 44, Plain, Icons::Back},
    {"SHOP", 130, 44, Shop, Icons::Wrench},
    {"CONTINUE", 250, 62, Main, Icons::Forward},
    {"TRY AGAIN", 160, 40, Plain, Icons::Again},
    {"TITLE", 112, 40, Plain, Icons::Back},
    {"AWARDS", 132, 40, Plain, Icons::Cup},
    // Lists
    {"AWARDS", 142, 42, Plain, Icons::Cup},
    {"STATS", 126, 42, Plain, Icons::Bars},
    {"", 46, 42, Plain, Icons::Back},
    {"", 46, 42, Plain, Icons::Ahead},
    {"DONE", 170, 50, Main, Icons::Forward},
    // The question before progress is wiped
    {"KEEP IT", 236, 62, Main, Icons::Forward},
    {"WIPE IT ALL", 190, 44, Small, Icons::Cross},
    // In the corner of the title
    {"HELP", 92, 27, Small},
    {"", 30, 27, Small, Icons::Heart},
    {"", 30, 27, Small, Icons::Speech},
    // Instead of CONTINUE, after a race that opens nothing
    {"TRY AGAIN", 250, 62, Main, Icons::Again},
    // And after the last stage is won
    {"FINISH", 250, 62, Main, Icons::Flag},
    {"LEVELS", 150, 40, Plain, Icons::Back},
    {"NEXT", 170, 50, Main, Icons::Forward},
    // The run explorer
    {"REFRESH", 146, 38, Plain, Icons::Again},
    {"SAVE ALL", 146, 38, Plain, Icons::Flag},
    {"NEXT", 146, 38, Plain, Icons::Ahead},
    {"DELETE", 146, 38, Small, Icons::Cross},
    {"ALL RUNS", 146, 38, Plain, Icons::Bars},
    {"NEXT LEVEL", 146, 38, Plain},
    {"BACK", 120, 48, Main, Icons::Back},
};

struct Paint {
    uint32_t plate, caption;
};

// Plain has no case of its own and takes the default, as would a tone added later.
Paint PaintOf(Buttons::Tone tone) {
    switch (tone) {
        case Main:
            return {Palette::signal, Palette::paper};
        case Shop:
            return {Palette::gold, Palette::ink};
        case Small:
            return {Palette::Mix(Palette::ink, Palette::paper, 0.12), Palette::paper};
        default:
            return {Palette::paper, Palette::ink};
    }
}

}  // namespace

void Buttons::Draw(Canvas& canvas, const Look& look) {
    const auto [plate, caption] = PaintOf(look.tone);
    const double w = look.width, h = look.height, lean = h * Brushes::slant;
    // `left` counts the lean in, so that the slanted plate and not just its upper or lower side is
    // centred on the origin. The block of ink behind it comes on top of that, 3 or 5 to the right
    // and down.
    const double left = -(w + lean) / 2, top = -h / 2, block = look.tone == Small ? 3 : 5;
    const double ink = look.tone == Small ? 1.8 : 2.5;
    const auto slab = Brushes::Slab(left, top, w, h);

    Brushes::Shape(canvas, Brushes::Slab(left + block, top + block, w, h), Palette::ink, ink);
    Brushes::Shape(canvas, slab, plate, ink);
    canvas.Save();
    // Dots, shade and gloss reach beyond the plate and are cut off along its slanted sides by this
    // clip. It has to be undone before the caption, which is not meant to be cut.
    canvas.Polygon(slab);
    canvas.Clip();
    // A caption may reach into the dots, which must not be of its colour then.
    if (w > 180 && look.tone != Small)
        Brushes::Halftone(canvas, {left + w * 0.62, top, w * 0.48, h * 0.76},
                          caption == Palette::paper ? darkRed : Palette::paper,
                          {.pitch = 9, .start = 0, .end = 0.62, .alpha = 0.45, .sideways = true});
    // Starting 20 further out on both sides keeps the strip's own slanted ends out of sight.
    Brushes::Shape(canvas, Brushes::Slab(left - 20, top + h * 0.78, w + 40, h * 0.3),
                   Palette::Mix(plate, Palette::ink, 0.18));
    Brushes::Shape(canvas, Brushes::Slab(left - 20, top - 0.5, w + 40, h * 0.07),
                   Palette::Mix(plate, Palette::paper, 0.45));
    canvas.Restore();

    // Icon and caption stand in the middle together.
    const double size = h * (look.tone == Small ? 0.78 : 0.74), sign = look.icon ? h * 0.27 : 0;
    // The gap is needed only between two things, so a lone icon or caption stays in the middle.
    const double gap = look.icon && !look.caption.empty() ? h * 0.24 : 0, spacing = size * 0.035;
    const double letters = Brushes::LabelFont().Width(look.caption, size, spacing);
    // For a plain button 44 high, letters 90 wide need about 125 with icon and gap. They start
    // near -64, and the caption near -28.
    const double start = -(letters + sign * 2.1 + gap) / 2 - h * 0.02;
    if (look.icon) {
        canvas.Save();
        canvas.Translate(start + sign, -h * 0.02);
        // Only the Forward arrow is sheared to the plate's slant; other icons stay upright.
        canvas.Transform({1, 0, look.icon == Icons::Forward ? -Brushes::slant : 0, 1, 0, 0});
        canvas.Scale(sign, sign);
        look.icon(canvas, caption);
        canvas.Restore();
    }
    // Must add up the same parts as `start`, or the caption would leave its place beside the icon.
    const double textX = look.icon ? start + sign * 2.1 + gap : start;
    Brushes::Write(canvas, Brushes::LabelFont(), look.caption, textX - size * 0.07, size * 0.335,
                   {.size = size, .colour = caption, .spacing = spacing});
}

int Buttons::Count() {
    return int(std::size(looks));
}

// `frame` must be from 0 to Count() - 1, as it indexes the table directly.
void Buttons::DrawFrame(Canvas& canvas, int frame) {
    Draw(canvas, looks[frame]);
}
