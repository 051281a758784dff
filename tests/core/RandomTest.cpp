// Random numbers: those that repeat and those that don't.
#include <gtest/gtest.h>

#include <array>

#include "core/FreeRandom.h"
#include "core/SeededRandom.h"
#include "core/Utils.h"

TEST(SeededRandom, AlwaysGivesTheSameNumbers) {
    SeededRandom::SetSeed(1);
    for (uint32_t state : {16807u, 282475249u, 1622650073u}) EXPECT_EQ(SeededRandom::GetInt(), state);
    SeededRandom::SetSeed(1);
    for (int i = 0; i < 10000; ++i) SeededRandom::GetNumber();
    EXPECT_EQ(SeededRandom::seed, 1043618065u);

    Utils::RandSetSeed(12345678);
    for (int number : {6, 1, 0}) EXPECT_EQ(Utils::RandBetweenInt_Seeded(0, 9), number);
    Utils::RandSetSeed(-1);  // the same 32 bits, read without a sign, are seed 1
    EXPECT_EQ(SeededRandom::GetInt(), 16807u);
}

TEST(SeededRandom, ShufflesIntoOneOrder) {
    const auto shuffled = [](int swaps) {
        std::vector<std::string> list{"a", "b", "c", "d", "e"};
        Utils::RandSetSeed(12345678);
        return Utils::ShuffleStringList_Seeded(list, swaps);
    };
    // The first two draws from 0 to 4 are 3 and 0.
    EXPECT_EQ(shuffled(1), (std::vector<std::string>{"d", "b", "c", "a", "e"}));
    EXPECT_EQ(shuffled(100), shuffled(100));
    std::vector<std::string> none;
    EXPECT_TRUE(Utils::ShuffleStringList_Seeded(none).empty());
}

TEST(FreeRandom, ReachesEveryNumberAndNoOther) {
    FreeRandom::SetSeed(5);
    std::array<int, 3> counts{};
    for (int i = 0; i < 3000; ++i) ++counts.at(size_t(Utils::RandBetweenInt(-1, 1) + 1));
    for (int count : counts) EXPECT_NEAR(count, 1000, 150);
    EXPECT_EQ(Utils::RandBetweenInt(3, 3), 3);
    for (int i = 0; i < 1000; ++i) {
        const double number = Utils::RandBetweenFloat(2, 5);
        ASSERT_TRUE(number >= 2 && number < 5);
    }
    Utils::RandBetweenInt(INT32_MIN, INT32_MAX);  // no range is too wide
}
