// The side view's drawings, looked at closely.
#include <gtest/gtest.h>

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
