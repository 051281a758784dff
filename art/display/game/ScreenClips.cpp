// The clips between the screens and over them.
#include "art/Figures.h"
#include "art/display/game/AnimatedButton.h"
#include "art/menus/Loading.h"
#include "art/menus/PosterBrushes.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

using enum Buttons::Tone;

namespace {

constexpr double width = 800, height = 512;

// The fill is a child of the bar, so it moves with the track, yet it can be changed alone while
// the page and the track stay as drawn.
void BuildPreparing(DisplayClip& clip) {
    Loading::DrawPage(clip.graphics, 0);
    const ClipPtr bar = clip.AddClip("loaderBar", 186, 356);
    Loading::DrawTrack(bar->graphics);
    Loading::DrawFill(bar->AddClip("loadBar")->graphics, 1);
}

// The new screen pushes the old one out, behind a red stripe.
void BuildTransition(DisplayClip& clip) {
    constexpr int frames = 18;
    clip.AddClip("screenA");
    clip.AddClip("screenB");
    Canvas& stripe = clip.AddClip("stripe")->graphics;
    // The slab spans -130 to 22 about the stripe's origin. That origin travels with the left edge
    // of screenB, so the stripe covers the seam between the screens.
    Brushes::Shape(stripe, Brushes::Slab(-130, 0, 152, height), Palette::signal, 4);
    Brushes::Shape(stripe, Brushes::Slab(-118, 0, 14, height), Palette::paper);
    clip.SetFrames(frames, [](DisplayClip& wipe, int frame) {
        // Time runs from 0 at frame 1 to 1 at frame 18, and the curve starts and ends gently. At
        // frame 5 time is 4/17 and done about 0.14, which puts screenA at -112 and screenB at 688.
        // The two stay one width apart throughout.
        const double time = (frame - 1.0) / (frames - 1), done = time * time * (3 - 2 * time);
        wipe.Child("screenA")->x = -width * done;
        wipe.Child("screenB")->x = width * (1 - done);
        wipe.Child("stripe")->x = width * (1 - done);
        // In the first and last frames the screens are at rest, but the stripe would still reach
        // about 130 units into the picture from the seam, so it is hidden there.
        wipe.Child("stripe")->visible = frame > 1 && frame < frames;
    });
}

// What lies behind is dimmed, and out of the pointer's reach.
void DrawCardOverScreen(DisplayClip& clip, const Rectangle& card) {
    // This goes before the card, which would be dimmed too otherwise.
    Figures::Box(clip.graphics, 0, 0, width, height, Palette::ink, 0, 0.6);
    PosterBrushes::Card(clip.graphics, card);
}

// The field is returned so that a caller can adjust it further, as BuildNotice does with the font
// of the path.
FieldPtr AddParagraph(DisplayClip& clip, std::string name, const Rectangle& box, double size) {
    const FieldPtr field =
        clip.AddField(std::move(name), box, {&Brushes::LabelFont(), size, Palette::paper, TextAlign::Centre});
    field->multiline = field->wordWrap = true;
    return field;
}

void BuildAreYouSure(DisplayClip& clip) {
    DrawCardOverScreen(clip, {160, 140, 450, 220});
    AddParagraph(clip, "textQuestion", {200, 174, 410, 104}, 38);
    AddAnimatedButton(clip, "btn_yes", {296, 312}, {"YES", 160, 48, Plain});
    AddAnimatedButton(clip, "btn_no", {486, 312}, {"NO", 160, 48, Main});
}

void BuildNotice(DisplayClip& clip) {
    DrawCardOverScreen(clip, {116, 120, 540, 264});
    AddParagraph(clip, "textProblem", {166, 138, 480, 40}, 34);
    AddParagraph(clip, "textPath", {166, 182, 480, 64}, 17)->format.font = &Brushes::DisplayFont();
    AddParagraph(clip, "textAdvice", {166, 248, 480, 62}, 24);
    AddAnimatedButton(clip, "buttonOk", {388, 344}, {"OK", 160, 48, Main});
}

// One entry is one frame of the help. BuildHelp takes its number of frames from the size of this
// table, so a new entry needs no other change there.
constexpr struct {
    Icon icon;
    const char *title, *hint;
} hints[] = {
    {Icons::Forward, "RIDE", "Left and right steer, up speeds up and down brakes. Space lights the nitro."},
    {Icons::Flag, "QUALIFY", "Finish in the first three places to open the next stage."},
    {Icons::Wrench, "UPGRADE",
     "Every place pays. Spend your prizes in the shop on speed, turbo and handling."},
};

// Frame 1 shows hints[0]. The text is replaced in its field, but the title and the icon are
// drawings, so they have to be cleared before the next ones are made.
void ShowHint(DisplayClip& help, int frame) {
    const auto& [icon, title, hint] = hints[frame - 1];
    help.Field("hintsBox.hint")->SetText(hint);
    Canvas& canvas = help.Child("hintsBox")->graphics;
    canvas.Clear();
    // The title is written before the move and the scale, which are meant for the icon and would
    // make the letters 22 times as large.
    Brushes::Write(canvas, Brushes::DisplayFont(), title, 290, 176, {.size = 48, .colour = Palette::gold});
    canvas.Translate(240, 160);
    canvas.Scale(22, 22);
    icon(canvas, Palette::paper);
}

void BuildHelp(DisplayClip& clip) {
    DrawCardOverScreen(clip, {120, 100, 524, 300});
    // ShowHint looks up "hintsBox" and its "hint" by these names, so they have to agree with the
    // ones there.
    AddParagraph(*clip.AddClip("hintsBox"), "hint", {180, 206, 440, 120}, 30);
    AddAnimatedButton(clip, "buttonPrevious", {190, 356}, {"", 46, 42, Plain, Icons::Back});
    AddAnimatedButton(clip, "buttonNext", {586, 356}, {"", 46, 42, Plain, Icons::Ahead});
    AddAnimatedButton(clip, "buttonCancel", {388, 356}, {"DONE", 160, 48, Main});
    clip.SetFrames(int(std::size(hints)), ShowHint);
}

const ClipBuilders screenClips{
    {"screen_preparing", BuildPreparing},
    {"ScreenTransition", BuildTransition},
    {"AreYouSureDialog", BuildAreYouSure},
    {"Notice", BuildNotice},
    {"HelpOverlay", BuildHelp},
};

}  // namespace
