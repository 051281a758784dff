#include "core/Utils.h"

#include <gtest/gtest.h>

#include <limits>
#include <numbers>

using std::numbers::pi;

TEST(Mapping, HoldsTheRangeWhereItsNameSaysSo) {
    EXPECT_DOUBLE_EQ(Utils::ScaleTo(0, 100, 10, 20, 25), 150);
    EXPECT_DOUBLE_EQ(Utils::ScaleTo(1, 0, 0, 10, 2.5), 0.75);
    EXPECT_DOUBLE_EQ(Utils::ScaleToPreLimit(0, 1, 0, 500, 900), 1);
    EXPECT_DOUBLE_EQ(Utils::ScaleToPreLimit(7, 9, 3, 3, 3), 7);  // no range to map from
    EXPECT_DOUBLE_EQ(Utils::ScaleToAndLimit(0, 9, 0.1, 1, 2), 9);
    EXPECT_EQ(Utils::LimitNumber(5, 1, 3), 1);
}

TEST(Mapping, StopsAtTheTarget) {
    EXPECT_EQ(Utils::MoveNumberAtoB(9.5, 10, 1), 10);
    EXPECT_EQ(Utils::MoveNumberAtoB(10.5, 10, 1), 10);
    EXPECT_EQ(Utils::MoveNumberAtoB(10, 10, 1), 10);
    EXPECT_EQ(Utils::AddIntAndLoop(0, 4, 4, 2), 1);
    EXPECT_EQ(Utils::AddIntAndLoop(0, 4, 0, -1), 4);
}

TEST(Angles, ComeIntoOneTurnFromAnywhere) {
    EXPECT_DOUBLE_EQ(Utils::NormalizeRot(-0.5), 2 * pi - 0.5);
    EXPECT_EQ(Utils::NormalizeRot(2 * pi), 2 * pi);
    EXPECT_EQ(Utils::NormalizeRot(std::numeric_limits<double>::infinity()), 0);
    const double far = Utils::NormalizeRot(1e300);
    EXPECT_TRUE(far >= 0 && far <= 2 * pi);
    EXPECT_DOUBLE_EQ(Utils::NormalizeRot180(1.5 * pi), -0.5 * pi);
}

TEST(Geometry, CountsBothCornersOfARectangle) {
    EXPECT_EQ(Utils::RectangleFromCoords(5, 5, 2, 3), (Rectangle{2, 3, 4, 3}));
    for (auto [n, power] :
         std::initializer_list<std::pair<int, int>>{{1, 2}, {257, 512}, {4096, 4096}, {10000, 8192}})
        EXPECT_EQ(Utils::NearestSuperiorPow2(n), power);
    Matrix3D mirror;
    mirror.Scale(-2, 1);
    mirror.Translate(10, 5);
    EXPECT_EQ(Utils::Matrix3DTransformRectangle(mirror, {1, 1, 3, 4}), (Rectangle{8, 6, -6, 4}));
}

TEST(Clock, CountsTicks) {
    for (auto [ticks, text] : std::initializer_list<std::pair<int, const char*>>{{0, "00.00:00"},
                                                                                 {59, "00.00:98"},
                                                                                 {3725, "01.02:08"},
                                                                                 {6000 * 60, "100.00:00"},
                                                                                 {-5, "00.00:00"}})
        EXPECT_EQ(Utils::CounterToMinutesSecondsMilisecondsString(ticks), text);
    Utils::CounterToMinutesSecondsMilisecondsString(61, false);  // only the parts change
    EXPECT_EQ(Utils::secondsString, "01");
    EXPECT_EQ(Utils::fullTimeString, "00.00:00");
}

TEST(Places, AreNamedAsPeopleSayThem) {
    for (auto [place, text] : std::initializer_list<std::pair<int, const char*>>{
             {0, "1st"}, {1, "2nd"}, {2, "3rd"}, {3, "4th"}, {10, "11th"}})
        EXPECT_EQ(Utils::GetCardinalString(place), text);
}

TEST(Lists, AreReadFromTexts) {
    EXPECT_EQ(Utils::PointArrayFromString("1,2,3,4"), (std::vector<Point>{{1, 2}, {3, 4}}));
    EXPECT_TRUE(Utils::PointArrayFromString("1,2,3").empty());
    EXPECT_TRUE(Utils::PointArrayFromString("").empty());
    EXPECT_EQ(Utils::HexArrayFromString("012a5"), (std::vector<int>{0, 1, 2, 0, 5}));
}

TEST(Colours, AreReadFromTexts) {
    EXPECT_EQ(Utils::HexStringToColorTransform("ff8000"), (ColorTransform{1, 1, 1, 1, 0, -127, -255, 0}));
    EXPECT_EQ(Utils::HexStringToColorTransform("ff")->greenOffset, -255);
    EXPECT_FALSE(Utils::HexStringToColorTransform(""));
    EXPECT_EQ(Utils::rgbStringToUint("255,128,0"), 0xFF8000u);
    EXPECT_EQ(Utils::rgbStringToUint("1"), 0x10000u);
    EXPECT_EQ(Utils::rgbToHex(0x0A8000), "0A8000");
}

TEST(DebugMessages, AreSilentUnlessWanted) {
    testing::internal::CaptureStderr();
    Utils::print("missing: ", 100000);
    Utils::printsMessages = true;
    Utils::print("there are ", 100000, " of ", std::string("them"));
    Utils::printsMessages = false;
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "there are 100000 of them\n");
}

TEST(Lists, AreSortedInPartAndSearchedWhole) {
    std::vector<double> list{9, 7, 5, 3, 1};
    Utils::qsort(list, 1, 3);
    EXPECT_EQ(list, (std::vector<double>{9, 3, 5, 7, 1}));
    for (const auto& [value, place] : {std::pair{1, 0}, {9, 4}, {4, -1}, {10, -1}})
        EXPECT_EQ(Utils::bsearch(list, value), place) << value;
}
