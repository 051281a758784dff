/*
 * Builds a menu button as a clip whose plate is a separate animated child, so the caption and the
 * tick keep their size while the plate swells and shrinks. The table of sizes has one entry for
 * each frame of the plate, and the table of movements names ranges of those frames, so the two
 * have to be changed together.
 */
#include "art/display/game/AnimatedButton.h"

#include "art/Brushes.h"
#include "art/Figures.h"
#include "platform/display/TextField.h"

namespace {

// At rest; then it swells under the pointer, shrinks again, and gives way.
constexpr double sizes[] = {1, 1.02, 1.04, 1.05, 1.04, 1.02, 1, 0.96, 0.92, 0.95, 0.98, 1};
// Both ends of a range count, and frames start at 1.
constexpr struct {
    const char* label;
    int first, last;
} movements[] = {{"over", 2, 4}, {"out", 5, 7}, {"clicked", 8, 12}};

// The look is a copy, so its caption can be blanked for the plate. AddAnimatedButton writes the
// text into a field from the look it was given.
void AddPlate(DisplayClip& button, Buttons::Look look) {
    look.caption = "";
    const ClipPtr plate = button.AddClip("buttonAnimation");
    Buttons::Draw(plate->graphics, look);
    // Frame 8, where "clicked" starts, takes sizes[7], which is 0.96.
    plate->SetFrames(int(std::size(sizes)),
                     [](DisplayClip& clip, int frame) { clip.scaleX = clip.scaleY = sizes[frame - 1]; });
    for (const auto& [label, first, last] : movements) {
        plate->AddLabel(label, first);
        plate->AddStop(last);
    }
}

}  // namespace

ClipPtr AddAnimatedButton(DisplayClip& parent, std::string name, Point middle, const Buttons::Look& look,
                          bool withTick) {
    const ClipPtr button = parent.AddClip(std::move(name), middle.x, middle.y);
    AddPlate(*button, look);
    const bool isDark = look.tone == Buttons::Tone::Main || look.tone == Buttons::Tone::Small;
    const TextFormat format{&Brushes::LabelFont(), look.height * 0.72, isDark ? Palette::paper : Palette::ink,
                            TextAlign::Centre};
    button->AddField("buttonName", {-look.width / 2, -look.height / 2, look.width, look.height}, format,
                     look.caption);
    if (withTick) {
        Canvas& tick = button->AddClip("tick", look.width / 2 - 18, 0)->graphics;
        Figures::Beam(tick, {{-8, 0}, {-2, 7}, {11, -11}}, 6, 0x7ed348, 2);
    }
    return button;
}
