/*
 * Turns a drawing into a button of three frames, and uses that for the logos of the brands, for
 * the author's button and for a button in the clip library. The logos are children of one clip at
 * the same spot, told apart by their names.
 */
#include "art/display/game/editions/LogoButtons.h"

#include "art/editions/Brands.h"
#include "art/menus/Buttons.h"
#include "platform/display/ClipLibrary.h"

namespace {

// It rises under the pointer and sinks when it is pressed.
void MakeButton(DisplayClip& button, const std::function<void(Canvas&)>& draw) {
    // The drawing is copied into the frame function, which runs after this call has ended. The
    // scale comes before it, so the same drawing serves all three sizes.
    button.DrawFrames(3, [draw](Canvas& canvas, int frame) {
        constexpr double sizes[] = {1, 1.05, 0.96};
        canvas.Scale(sizes[frame - 1], sizes[frame - 1]);
        draw(canvas);
    });
    button.MakeSimpleButton();
}

// The brand is held by reference, so it has to live as long as its logo does.
void AddLogo(DisplayClip& logos, std::string_view name, const Brand& brand) {
    MakeButton(*logos.AddClip(std::string(name)),
               [&brand](Canvas& canvas) { Brands::DrawPlate(canvas, brand); });
}

void BuildBroskButton(DisplayClip& clip) {
    MakeButton(clip, [](Canvas& canvas) {
        Buttons::Draw(canvas, {"BROSK ARCADE", 170, 40, Buttons::Tone::Shop});
    });
}

const ClipBuilders logoButtons{{"buttonMoreGamesBrosk", BuildBroskButton}};

}  // namespace

void AddMainLogo(DisplayClip& parent, Point middle) {
    const ClipPtr logos = parent.AddClip("mainLogo", middle.x, middle.y);
    for (const Brand& brand : Brands::All()) AddLogo(*logos, brand.name, brand);
    AddLogo(*logos, "Sorbend", Brands::Get("sorbend"));  // as that portal's own edition spells it
}

void AddAuthorButton(DisplayClip& parent, Point middle) {
    MakeButton(*parent.AddClip("quorvelBtn", middle.x, middle.y), [](Canvas& canvas) {
        Buttons::Draw(canvas, {"MADE BY QUORVEL", 150, 27, Buttons::Tone::Small});
    });
}
