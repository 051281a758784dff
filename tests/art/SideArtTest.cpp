// The side view's drawings, looked at closely.
#include <gtest/gtest.h>

#include "Specks.h"
#include "art/Library.h"
#include "platform/Canvas.h"

TEST(SideArt, OfOneLengthLiesSideBySide) {
    Library::UseSideView();
    for (const auto& [clip, length] :
         std::initializer_list<std::pair<const char*, double>>{{"machine_panel", 200}, {"truss", 160}}) {
        Canvas canvas;
        Library::FindClip(clip)->draw(canvas, 0);
        EXPECT_GE(canvas.Bounds().x, -length / 2 - 0.01) << clip;
        EXPECT_LE(canvas.Bounds().Right(), length / 2 + 0.01) << clip;
    }
}

TEST(SideArt, KeepsNoSpecksInTheLettersThatPopUp) {
    constexpr double scale = 4;
    Library::UseSideView();
    for (std::string_view name : {"BoostStrengthPopup", "PlusSeconds", "StartRaceText"}) {
        const Clip& clip = *Library::FindClip(name);
        for (int frame = 0; frame < clip.frames; ++frame) {
            Canvas canvas;
            clip.draw(canvas, frame);
            const Rectangle box = canvas.Bounds();
            const Bitmap picture =
                canvas.Rasterise(int(box.width * scale) + 3, int(box.height * scale) + 3,
                                 {scale, 0, 0, scale, 1 - box.x * scale, 1 - box.y * scale});
            EXPECT_EQ(CountSpecks(picture), 0) << name << " " << frame;
        }
    }
}
