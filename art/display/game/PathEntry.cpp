// The box in which a file's path is typed where the desktop has no dialog. About its middle.
#include "art/Brushes.h"
#include "art/display/game/AnimatedButton.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

namespace {

void BuildPathEntry(DisplayClip& clip) {
    constexpr double lean = 0.08;
    Brushes::Shape(clip.graphics, Brushes::Slab(-312, -84, 620, 180, lean), Palette::ink, 3);
    Brushes::Shape(clip.graphics, Brushes::Slab(-318, -90, 620, 180, lean), 0x3d2178, 3);
    clip.AddField("titleText", {-282, -80, 560, 44}, {&Brushes::LabelFont(), 34, Palette::paper});

    const FieldPtr path =
        clip.AddField("inputText", {-280, -30, 560, 34}, {&Brushes::DisplayFont(), 17, Palette::ink});
    path->editable = true;
    path->background = Palette::paper;
    path->border = Palette::ink;

    AddAnimatedButton(clip, "buttonNo", {60, 48}, {"CANCEL", 124, 40});
    AddAnimatedButton(clip, "buttonYes", {210, 48}, {"OK", 124, 40, Buttons::Tone::Main});
    // In place of OK when the file exists. Apart from it, or a double click there would say both.
    AddAnimatedButton(clip, "buttonReplace", {-208, 48}, {"REPLACE", 124, 40, Buttons::Tone::Main});
}

const ClipBuilders pathEntry{{"PathEntry", BuildPathEntry}};

}  // namespace
