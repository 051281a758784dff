// The pop-up of a hint, and the two counters of what has been collected.
#include <string>

#include "art/Brushes.h"
#include "art/display/game/AnimatedButton.h"
#include "art/hud/Plates.h"
#include "art/menus/Icons.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

using Brushes::Disc;
using Palette::gold;
using Palette::ink;
using Palette::paper;

namespace {

// The icon is drawn about the origin in its own units. Save and Restore keep the move and the
// scale from adding up when one canvas gets two icons, as a trophy does.
void DrawIcon(Canvas& canvas, Icon icon, Point middle, double size, uint32_t colour) {
    canvas.Save();
    canvas.Translate(middle.x, middle.y);
    canvas.Scale(size, size);
    icon(canvas, colour);
    canvas.Restore();
}

// It hangs between the HUD's place and its buttons, above the bend arrow.
constexpr Point hintPlace{196, 12};
constexpr double hintWidth = 322, hintHeight = 72;
constexpr int framesIn = 10, framesOut = 5;

// From 0, above the screen, to 1; on the way in it drops a little too far.
double GetHintDrop(int frame) {
    // On the way out it starts slowly and then speeds up: frame 12 gives 1 - 0.4 * 0.4 = 0.84, and
    // frame 15 gives 0.
    if (frame > framesIn) {
        const double gone = (frame - framesIn) / double(framesOut);
        return 1 - gone * gone;
    }
    // Dividing by framesIn - 1 makes this exactly -1 at frame 1, where the result is 0, and 0 at
    // frame 10, where it is 1. At frame 7 it is -1/3, and the result is about 1.09, past the
    // resting place.
    const double left = (frame - framesIn) / double(framesIn - 1);
    return 1 + left * left * (2.7 * left + 1.7);
}

void BuildHint(DisplayClip& clip) {
    // The frames move this inner clip and leave the position of the outer one alone. The frame
    // function holds a reference to it, so it has to stay for as long as the frames run.
    DisplayClip& inner = *clip.AddClip("inner", hintPlace.x);
    Plates::Draw(inner.graphics, 0, 0, hintWidth, hintHeight, Palette::skyBlue);
    Disc(inner.graphics, 42, 36, 18, gold, 3);
    Brushes::Write(inner.graphics, Brushes::DisplayFont(), "!", 40, 48,
                   {.size = 32, .colour = ink, .align = Brushes::Align::Centre});

    const FieldPtr text =
        inner.AddField("hint_text", {66, 7, hintWidth - 68, 64}, {&Brushes::LabelFont(), 19, paper});
    text->multiline = text->wordWrap = true;
    AddAnimatedButton(inner, "buttonNoMore", {hintWidth - 70, hintHeight + 8}, {"NO MORE HINTS", 124, 26});

    clip.SetFrames(framesIn + framesOut, [&inner](DisplayClip&, int frame) {
        // This comes to -102. The button reaches down to 93 on the inner clip, below the plate's
        // 72, so the extra 30 takes it off the screen as well.
        constexpr double hidden = -hintHeight - 30;
        inner.y = hidden + (hintPlace.y - hidden) * GetHintDrop(frame);
    });
    clip.AddLabel("on", 1);
    // Without this stop the way in would run straight on into "off".
    clip.AddStop(framesIn);
    clip.AddLabel("off", framesIn + 1);
    clip.AddStop(framesIn + framesOut);
}

void BuildCoinBox(DisplayClip& clip) {
    Plates::Draw(clip.graphics, 0, 0, 150, 44, gold);
    Disc(clip.graphics, 34, 22, 14, Palette::Mix(gold, ink, 0.3));
    Disc(clip.graphics, 32, 21, 13, gold);
    Brushes::Write(clip.graphics, Brushes::LabelFont(), "$", 31, 29,
                   {.size = 22, .colour = ink, .align = Brushes::Align::Centre});
    clip.AddField("coinsCollected", {52, 2, 96, 40}, {&Brushes::LabelFont(), 28, paper, TextAlign::Centre});
}

// On paper, where the missing ones show as silhouettes.
void BuildTrophyShelf(DisplayClip& clip) {
    constexpr int trophies = 10;
    // The paper and the number are both placed from the end, which is 22 + 10 * 40 = 422 here, so
    // another count of trophies moves them along.
    constexpr double pitch = 40, height = 52, end = 22 + trophies * pitch;
    Plates::Draw(clip.graphics, 0, 0, end + 74, height, gold);
    Brushes::Shape(clip.graphics, Brushes::Slab(12, 4, end - 16, height - 8), paper);
    for (int i = 0; i < trophies; ++i) {
        Canvas& cup = clip.AddClip("trophy" + std::to_string(i + 1), 40 + i * pitch, height / 2)->graphics;
        // The dark cup lies 2 units right of and below the gold one, and goes first so that it
        // looks like its shadow.
        DrawIcon(cup, Icons::Cup, {2, 2}, 14, ink);
        DrawIcon(cup, Icons::Cup, {0, 0}, 14, gold);
    }
    clip.AddField("numberText", {end + 4, 6, 70, 40}, {&Brushes::LabelFont(), 28, paper, TextAlign::Centre});
}

}  // namespace

const ClipBuilders hintClips{
    {"HintPopup", BuildHint},
    {"CoinBox", BuildCoinBox},
    {"TrophyShelf", BuildTrophyShelf},
};
