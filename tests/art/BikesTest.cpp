// The vehicles' drawings as the game lays them on each other.
#include <gtest/gtest.h>

#include <cmath>

#include "art/Library.h"
#include "art/bikes/Contours.h"
#include "art/bikes/Posterizer.h"
#include "platform/Canvas.h"

namespace {

// The registration point lies at column 320, with 140 rows below it for what reaches under the
// ground.
constexpr int size = 640, ground = 500;  // of the pictures, and the registration point's row in them

Bitmap Picture(std::string_view clip, int frame) {
    Canvas canvas;
    Library::FindClip(clip)->draw(canvas, frame);
    return canvas.Rasterise(size, size, {1, 0, 0, 1, size / 2, ground});
}

// The middle of the lowest row of pixels, from the registration point.
Point FootOf(const Bitmap& picture) {
    // Searches upwards from the bottom and stops at the first row with a pixel more than half
    // opaque. Columns 318 to 322 of row 500 have their middle at 320 and give (0, 0). A picture
    // with nothing in it gives a default point.
    for (int y = size - 1; y >= 0; --y) {
        double sum = 0, count = 0;
        for (int x = 0; x < size; ++x)
            if (picture.At(x, y)[3] > 128) sum += x, ++count;
        if (count > 0) return {sum / count - size / 2, double(y - ground)};
    }
    return {};
}

}  // namespace

TEST(Bikes, EveryLayerOfThePlayerFitsItsPage) {
    for (std::string_view clip : {"player_base", "player_body", "wheel", "wheel2"}) {
        // Both ends of the lean and the upright frame between them.
        for (int frame : {0, 7, 14}) {
            Canvas canvas;
            Library::FindClip(clip)->draw(canvas, frame);
            const Rectangle box = canvas.Bounds();
            // An empty drawing would fit any page, so a least width is asked for as well.
            EXPECT_GT(box.width, 20) << clip << " " << frame;
            EXPECT_LE(box.width, 256) << clip << " " << frame;
            EXPECT_LE(box.height, 256) << clip << " " << frame;
        }
    }
}

TEST(Bikes, TheTyreStaysWhereItIsWhileTheBikeLeans) {
    // Frame 7 is the measure for the others: the foot may wander 4 pixels sideways but only 1 up
    // or down.
    const Point upright = FootOf(Picture("wheel", 7));
    for (int frame = 0; frame < 15; ++frame) {
        const Point foot = FootOf(Picture("wheel", frame));
        EXPECT_NEAR(foot.x, upright.x, 4) << frame;
        EXPECT_NEAR(foot.y, upright.y, 1) << frame;
    }
}

TEST(Bikes, TintedLayersLieInsideTheirBase) {
    struct Case {
        std::string_view base, body;
        int frame;
    };
    for (const auto& [base, body, frame] :
         {Case{"player_base", "player_body", 0}, Case{"player_base", "wheel2", 12}, Case{"base", "body", 15},
          Case{"base", "body", 86}, Case{"car_base", "car_body", 8}}) {
        const Bitmap under = Picture(base, frame), over = Picture(body, frame);
        int covered = 0, bare = 0;
        for (int y = 0; y < size; ++y) {
            for (int x = 0; x < size; ++x) {
                // Soft edges of the upper layer don't count. Where it is at least half opaque, the
                // base below must be almost fully opaque.
                if (over.At(x, y)[3] < 128) continue;
                ++covered;
                if (under.At(x, y)[3] < 250) ++bare;
            }
        }
        // Without this a layer that draws nothing would pass.
        EXPECT_GT(covered, 500) << body << " " << frame;
        EXPECT_EQ(bare, 0) << body << " " << frame;
    }
}

// A road ahead, three quarters of it red and the rest blue: its triangles don't bend the line between them.
TEST(Bikes, WhatIsPaintedStraightIsSeenStraight) {
    Model road;
    // The panel goes from -1 to 1, so the change at 0.5 leaves 1.5 of 2 units red, in every row
    // that is seen.
    road.Add(
        Skins::Panel({{-1, 0, 0}, {1, 0, 0}, {1, 0, 8}, {-1, 0, 8}}, {0, -0.1, 0}),
        [](const Spot& spot) { return Dye{spot.rest.x < 0.5 ? 0xff0000u : 0x0000ffu}; }, 0);
    Canvas canvas;
    PrintModel(canvas, road, {}, {});
    const Bitmap picture = canvas.Rasterise(size, size, {1, 0, 0, 1, size / 2, ground});
    int rows = 0;
    for (int y = 0; y < size; ++y) {
        int red = 0, blue = 0;
        for (int x = 0; x < size; ++x) {
            const int difference = picture.At(x, y)[0] - picture.At(x, y)[2];
            // Mixed pixels on the line between the colours count for neither, nor do empty ones,
            // whose difference is 0.
            red += difference > 60, blue += difference < -60;
        }
        // A row with 90 red pixels needs about 30 blue ones. Rows without the road pass with 0 and
        // 0, which is why those with red are counted too.
        EXPECT_NEAR(red, blue * 3, 8) << "row " << y - ground;
        rows += red > 0;
    }
    EXPECT_GT(rows, 100);
}

// A ring whose corner touches a second square: three outlines, the hole turning the other way. Smoothing
// takes a little off every corner.
TEST(Contours, TraceFollowsHolesAndCornersThatTouch) {
    Stencil stencil(60, 60);
    // The ring covers 5 to 34 and its hole 12 to 27, so they are 30 and 16 wide. The second square
    // begins at 35 and meets the ring only at the corner (35, 35).
    for (int y = 5; y < 35; ++y)
        for (int x = 5; x < 35; ++x) stencil.At(x, y) = x < 12 || x >= 28 || y < 12 || y >= 28 ? 3 : 0;
    for (int y = 35; y < 50; ++y)
        for (int x = 35; x < 50; ++x) stencil.At(x, y) = 3;
    std::vector<double> areas;
    for (const auto& outline : Contours::Trace(stencil, 3)) {
        double area = 0;
        for (size_t i = 0; i < outline.size(); ++i) {
            const Point a = outline[i], b = outline[(i + 1) % outline.size()];
            // Summed over all edges, including the one from the last point back to the first, this
            // gives the area, with a sign that tells which way the outline turns.
            area += (a.x * b.y - b.x * a.y) / 2;
        }
        areas.push_back(area);
    }
    // Two outlines would mean that the ring and the square were joined at their common corner.
    ASSERT_EQ(areas.size(), 3u);
    EXPECT_NEAR(areas[0], 30 * 30, 15);
    EXPECT_NEAR(areas[1], -16 * 16, 15);
    EXPECT_NEAR(areas[2], 15 * 15, 15);
}
