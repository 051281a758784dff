/*
 * Pins down, byte by byte, the two forms in which a run is stored, and what reading does with
 * damaged input. MakeRun supplies one action and one item whose fractions and signs show how
 * values are cut. FromURLVariables takes packed text, which has to be decoded and uncompressed
 * before its counts and items can be read. The last tests cover the blending of angles and the
 * samples kept by CarLog.
 */
#include <gtest/gtest.h>

#include <numbers>
#include <random>

#include "PlayerRecordPackage/CarLog.h"
#include "PlayerRecordPackage/PlayerRecordings.h"
#include "core/Base64.h"
#include "core/ByteArray.h"
#include "platform/Compression.h"
#include "platform/display/DisplayClip.h"
#include "platform/web/Form.h"

namespace {

constexpr double turn = 2 * std::numbers::pi;

PlayerRecording MakeRun() {
    PlayerRecording run;
    run.AddActionAndUseCurrentPosition(PlayerRecordAction::ACTION_HITCAR, -2, 258, 7);
    run.NewItem() = {.x = 300.9,
                     .y = -2.9,
                     .rot = -0.1,
                     .wheel0_x = 256.5,
                     .wheel0_y = 13,
                     .wheel0_rot = -2.7,
                     .wheel1_x = 347,
                     .wheel1_y = 15,
                     .wheel1_rot = turn};
    return run;
}

// Base64 writes two hexadecimal digits for a byte, as these strings show. A count of 1 is followed
// by five words, the last three being -2, 258 and 7.
const std::string actionBlock =
    "00000001"
    "00000000"
    "00000003"
    "FFFFFFFE"
    "00000102"
    "00000007";
// Ten words of 32 bits, 40 bytes. Fractions are cut towards zero, -2.9 to -2, and the wheel angles
// are floats: C0000000 is -2. The last word is rot in 255ths of a turn: -0.1 wraps to 250.9, cut
// to 250.
const std::string fullItem =
    "00000000"
    "0000012C"
    "FFFFFFFE"
    "00000100"
    "0000000D"
    "C0000000"
    "0000015B"
    "0000000F"
    "40C00000"
    "000000FA";

std::string Pack(const std::vector<uint8_t>& bytes) {
    return Base64::encode(Compression::Compress(bytes));
}

bool CanBeRead(const std::vector<uint8_t>& fullForm) {
    return PlayerRecording().FromURLVariables({{{"data", Pack(fullForm)}}});
}

}  // namespace

TEST(Recordings, TheFullFormHasItsBytes) {
    ByteArray buffer;
    MakeRun().RunDataToByteArray(buffer);
    EXPECT_EQ(Base64::encode(buffer.bytes), actionBlock + "00000001" + fullItem);
    EXPECT_EQ(Compression::Uncompress(Base64::decode(MakeRun().RunToString()), 1000), buffer.bytes);

    PlayerRecording read;
    ASSERT_TRUE(read.FromURLVariables({{{"time", "x"}, {"id", "12"}, {"data", Pack(buffer.bytes)}}}));
    EXPECT_EQ(read.db_id, 12);
    EXPECT_EQ(read.actions, MakeRun().actions);
    EXPECT_EQ(read.list.at(0).y, -2);
    EXPECT_EQ(read.list[0].wheel0_rot, -2);
    EXPECT_EQ(read.list[0].wheel1_x, 347);
    EXPECT_DOUBLE_EQ(read.list[0].rot, 250 * turn / 255);
}

TEST(Recordings, TheSampledFormHasItsBytes) {
    ByteArray buffer;
    MakeRun().RunDataToByteArray_Compressed(buffer);
    // Eleven bytes for the item: x and y take two each, the wheels are one-byte offsets from them,
    // and angles are 255ths of a turn. D4 is -44, from 256.5 - 300.9, so wheel0_x reads back as
    // 300 - 44 = 256.
    EXPECT_EQ(Base64::encode(buffer.bytes), actionBlock + "00000001012CFFFED40F912E11FFFA");

    PlayerRecording read;
    ASSERT_TRUE(read.RunDataFromByteArray_Compressed(buffer));
    EXPECT_EQ(read.list.at(0).y, -2);
    EXPECT_EQ(read.list[0].wheel0_x, 256);
    EXPECT_DOUBLE_EQ(read.list[0].wheel1_rot, turn);

    // Items 0, 8 and 16 are kept, so 9 and 16 items both give 2. The 8 bytes are the two counts.
    for (const auto& [items, kept] : {std::pair<size_t, size_t>{0, 0}, {1, 1}, {9, 2}, {16, 2}, {17, 3}}) {
        PlayerRecording run;
        run.list.resize(items);
        ByteArray bytes;
        run.RunDataToByteArray_Compressed(bytes);
        EXPECT_EQ(bytes.bytes.size(), 8 + 11 * kept);
    }
}

TEST(Recordings, BareItemsAreReadAsFarAsTheyAreWhole) {
    PlayerRecording run;
    // There are no counts here: whole items of 40 bytes are read and the stray byte is dropped.
    ASSERT_TRUE(run.StringToRun(Pack(Base64::decode(fullItem + fullItem + "00"))));
    EXPECT_EQ(run.list.size(), 2u);
    EXPECT_EQ(run.list.back().x, 300);
}

TEST(Recordings, WhatIsCutNoisyOrHugeCannotBeRead) {
    const std::vector<uint8_t> whole = Base64::decode(actionBlock + "00000001" + fullItem);
    for (auto end = whole.begin(); end != whole.end(); ++end) EXPECT_FALSE(CanBeRead({whole.begin(), end}));
    // No actions, but far more items than there are bytes; the next line has an action count that
    // is -1 when signed.
    EXPECT_FALSE(CanBeRead(Base64::decode("000000007FFFFFFF")));
    EXPECT_FALSE(CanBeRead(Base64::decode("FFFFFFFF00000000")));
    EXPECT_FALSE(CanBeRead(std::vector<uint8_t>(PlayerRecording::mostUnpackedBytes + 1)));
    EXPECT_FALSE(PlayerRecording().FromURLVariables({{{"data", "no run"}}}));

    std::mt19937 dice(1);
    // Noise may leave a run readable, so the results aren't checked, just that no list outgrows
    // what 68 bytes can hold.
    for (int round = 0; round < 300; ++round) {
        ByteArray noisy(whole);
        for (int i = 0; i < 4; ++i) noisy.bytes[dice() % whole.size()] = uint8_t(dice());
        PlayerRecording full, sampled;
        full.FromURLVariables({{{"data", Pack(noisy.bytes)}}});
        sampled.RunDataFromByteArray_Compressed(noisy);
        EXPECT_LE(full.list.size() * 40, whole.size());
        EXPECT_LE(sampled.list.size() * 11, whole.size());
    }
}

TEST(Recordings, AnglesTakeTheShortWayAcrossZero) {
    // 0.1 is taken as 0.1 + turn, so halfway lies near zero and not at 3.15.
    EXPECT_DOUBLE_EQ(PlayerRecordingItem::InterpolateRot(6.2, 0.1, 0.5), (6.3 + turn) / 2);
    EXPECT_NEAR(PlayerRecordingItem::InterpolateRot(0.1, 6.2, 0.5), (6.3 - turn) / 2, 1e-12);
    EXPECT_EQ(PlayerRecordingItem::InterpolateRot(1, 2, 1.7), 2);
}

TEST(CarLogs, KeepEveryThirdSampleAndDrawFromFiveOn) {
    const ClipPtr clip = DisplayClip::Make();
    CarLog::InitForLevel();
    // Calls 1, 4, 7, 10 and 13 are kept, so carLogData[3] has the speed of call 10. Drawing
    // precedes logging and still finds four samples at call 13.
    for (int call = 1; call <= 13; ++call) {
        CarLog::DrawCarLogClip(*clip);
        EXPECT_TRUE(clip->graphics.IsEmpty());
        CarLog::LogCarData(call, 0, 0, 35);
    }
    ASSERT_EQ(CarLog::carLogData.size(), 5u);
    EXPECT_EQ(CarLog::carLogData[3].speed, 10);
    CarLog::DrawCarLogClip(*clip);
    EXPECT_NEAR(clip->graphics.Bounds().Bottom(), 181.5, 1);  // the last place, and half the line
}
