// What is kept of the player's progress, and what becomes of it when files are damaged or the game is killed.
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <random>
#include <thread>

#include "TemporaryFolder.h"
#include "core/Base64.h"
#include "core/Config.h"
#include "core/DataFiles.h"
#include "core/Numbers.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "game/SaveData.h"
#include "level/Levels.h"
#include "platform/Compression.h"
#include "platform/FileLock.h"
#include "platform/Files.h"
#include "platform/Stage.h"
#include "shell/GameWindow.h"

namespace fs = std::filesystem;

namespace {

// Replaces the whole list, so whatever the former levels held is gone. A test calls it again
// between saving and loading to prove that values come from the record.
void MakeLevels(int count) {
    Levels::list.clear();
    for (int i = 0; i < count; ++i) Levels::AddEmptyLevel();
}

class Progress : public testing::Test {
protected:
    // The game's state is static and outlives a test, so each test starts with a home of its own,
    // twelve levels and no cash. Other values, such as the high score, are not reset here; a test
    // that reads them sets them first.
    void SetUp() override {
        Files::SetHomeFolder(folder.path);
        MakeLevels(12);
        CarData::ResetEverything();
        GameVars::cash = 0;
    }

    // What the next start of the game finds.
    int LoadCash() {
        // The cash is wiped first, so that a value left in memory cannot pass for a loaded one.
        GameVars::cash = 0;
        SaveData::Load();
        return GameVars::cash;
    }

    int CountFiles(const std::string& nameEnd) {
        int count = 0;
        for (const auto& entry : fs::recursive_directory_iterator(folder.path))
            count += entry.path().string().ends_with(nameEnd);
        return count;
    }

    // Members are initialised in the order of their declaration, so the folder has to stand before
    // the two paths made from it. /dev/shm is kept in memory, which spares the disk the many saves
    // below.
    const TemporaryFolder folder{"/dev/shm"};
    // The slot holds the compressed record as hexadecimal text, two letters to a byte. The copy
    // holds the same compressed bytes as they are, at half the size.
    const std::string slot = folder / "ridgeburn_9997";
    const std::string copy = folder / "savedata/ridgeburn/ridgeburn_9997";
};

std::string Noise(size_t length) {
    // The seed is fixed, so every run gets the same bytes and a failure can be repeated.
    std::mt19937 random(1);
    std::string noise(length, 0);
    for (char& letter : noise) letter = char(random());
    return noise;
}

}  // namespace

TEST_F(Progress, TheRecordKeepsItsLayout) {
    // The four bytes differ, so a wrong byte order shows: the highest, 1, has to come first, at
    // position 405, and the lowest, 4, at 408. The upgrade levels are four positions apart, and
    // their small values appear in the last byte of each number.
    GameVars::cash = 0x01020304;
    CarData::GetInfo(0).upgradeLevels = {1, 2, 15};
    Levels::list[11]->gotBonus = true;
    ASSERT_TRUE(SaveData::Save());

    const std::string text = *Files::Read(slot);
    std::vector<uint8_t> packed;
    for (size_t i = 0; i < text.size(); i += 2) packed.push_back(uint8_t(HexToUint(text.substr(i, 2))));
    const auto record = Compression::Uncompress(packed, 1000);
    ASSERT_TRUE(record);
    ASSERT_EQ(record->size(), 782u);
    for (auto [position, value] :
         std::initializer_list<std::pair<size_t, int>>{{375, 1},  // the last level's bonus
                                                       {405, 1},
                                                       {406, 2},
                                                       {407, 3},
                                                       {408, 4},  // the cash
                                                       {698, 0},
                                                       {706, 1},
                                                       {710, 1},
                                                       {714, 2},
                                                       {718, 15}})  // the first vehicle
        EXPECT_EQ((*record)[position], value) << position;

    const std::string bytes = *Files::Read(copy);
    EXPECT_EQ(std::vector<uint8_t>(bytes.begin(), bytes.end()), packed);
}

TEST_F(Progress, ComesBack) {
    GameVars::cash = 9000;
    GameVars::CurrentControlLayoutIndex = 3;
    Levels::list[1]->available = true;
    Levels::list[0]->rating = 1;
    CarData::GetInfo(0).IncrementUpgradeLevel(CarInfo::UPGRADE_TURBO);
    ASSERT_TRUE(SaveData::Save());

    // Levels, vehicles and layout go back to other values than those saved. Without this the
    // checks would pass even if loading did nothing.
    MakeLevels(12);
    CarData::ResetEverything();
    GameVars::CurrentControlLayoutIndex = 0;
    EXPECT_EQ(LoadCash(), 9000);
    EXPECT_EQ(GameVars::CurrentControlLayoutIndex, 3);
    EXPECT_TRUE(Levels::list[1]->available);
    EXPECT_EQ(Levels::list[0]->rating, 1);
    EXPECT_EQ(CarData::GetInfo(0).GetUpgradeLevel(CarInfo::UPGRADE_TURBO), 1);
}

TEST_F(Progress, TheBestScoreMayOutgrowItsPlaceInTheRecord) {
    // Scores up to 2147483647 come back exactly, larger ones in whole thousands: 5908488925
    // returns as 5908488000. For 2147483999 the thousands would give only 2147483000, so the
    // larger 2147483647 is the answer. From 2147484000 on the thousands win, and they end at
    // 2147483647 of them.
    for (auto [best, comesBackAs] :
         std::initializer_list<std::pair<int64_t, int64_t>>{{744190659, 744190659},
                                                            {2147483647, 2147483647},
                                                            {2147483999, 2147483647},
                                                            {2147484000, 2147484000},
                                                            {5908488925, 5908488000},
                                                            {int64_t(1e15), 2147483647000}}) {
        GameVars::highScore = best;
        ASSERT_TRUE(SaveData::Save());
        GameVars::highScore = 0;
        SaveData::Load();
        EXPECT_EQ(GameVars::highScore, comesBackAs);
    }
}

TEST_F(Progress, SurvivesMoreAndFewerLevels) {
    GameVars::cash = 3000;
    Levels::list[1]->available = true;
    ASSERT_TRUE(SaveData::Save());
    // The cash lies behind the levels in the record, so the number of levels the game has when it
    // loads must not decide where the cash is read.
    for (int levels : {10, 14}) {
        MakeLevels(levels);
        EXPECT_EQ(LoadCash(), 3000) << levels;
        EXPECT_TRUE(Levels::list[1]->available);
    }
}

TEST_F(Progress, WhatCannotBeIsBroughtIntoItsRange) {
    // Saving accepts these values, and after loading each has to lie within its range: upgrade
    // levels from 0 to 15, the layout up to 3, the vehicle up to 15, money and score not below 0.
    // The first level is open whatever the record says.
    GameVars::cash = -5;
    GameVars::CurrentControlLayoutIndex = 99;
    GameVars::playerBikeDefIndex = 1000;
    GameVars::highScore = -5;
    CarData::GetInfo(0).upgradeLevels = {-1, 16, 7};
    Levels::list[0]->available = false;
    // A place or rating below zero must not become a good result. It comes back as a number above
    // 100, worse than any real place.
    Levels::list[0]->bestPlace = Levels::list[0]->rating = -5;
    Levels::list[1]->bestPlace = INT32_MAX;  // it is shown with 1 added
    ASSERT_TRUE(SaveData::Save());
    SaveData::Load();
    EXPECT_TRUE(Levels::list[0]->available);
    EXPECT_GT(Levels::list[0]->bestPlace, 100);
    EXPECT_GT(Levels::list[0]->rating, 100);
    EXPECT_LT(Levels::list[1]->bestPlace, INT32_MAX);
    EXPECT_EQ(GameVars::cash, 0);
    EXPECT_EQ(GameVars::highScore, 0);
    EXPECT_EQ(GameVars::CurrentControlLayoutIndex, 3);
    EXPECT_EQ(GameVars::playerBikeDefIndex, 15);
    EXPECT_EQ(CarData::GetInfo(0).upgradeLevels, (std::array{0, 15, 7}));
}

TEST_F(Progress, ADamagedRecordIsKeptAsideAndTheCopyCounts) {
    GameVars::cash = 7000;
    ASSERT_TRUE(SaveData::Save());
    const std::string record = *Files::Read(slot), packed = *Files::Read(copy);
    // The texts are an empty file, half a record, noise, and a whole record with something after
    // it. The last one shows that a record counts as damaged even when only its end is wrong.
    const std::string damaged[] = {"", record.substr(0, record.size() / 2), Noise(300), record + "00 "};
    for (const std::string& text : damaged) {
        // This removes the home folder itself, so the writes that follow also have to make their
        // folders again.
        fs::remove_all(folder.path);
        Files::Write(slot, text);
        Files::Write(copy, packed);
        EXPECT_EQ(LoadCash(), 7000);
        EXPECT_EQ(Files::Read(slot + ".damaged"), text);
        // The first load has moved the damaged text aside, but the copy must go on counting in
        // later loads too, since nothing has been saved in between.
        EXPECT_EQ(LoadCash(), 7000) << "until the next save";

        // Now both files are damaged and there is nothing to fall back on. The slot's first
        // damaged text is still there, so the second gets another name: with the one from the copy
        // that makes three files, and none replaces another.
        Files::Write(slot, text);
        Files::Write(copy, text);
        EXPECT_EQ(LoadCash(), 0);
        EXPECT_EQ(CountFiles(".damaged") + CountFiles(".damaged2"), 3);
    }
}

TEST_F(Progress, AFolderInTheSlotsPlaceIsADamagedRecord) {
    GameVars::cash = 7000;
    ASSERT_TRUE(SaveData::Save());
    fs::remove(slot);
    // A folder with something in it cannot be replaced by a file, so it has to be moved aside with
    // its contents before a save can succeed.
    fs::create_directories(slot + "/inside");
    EXPECT_EQ(LoadCash(), 7000);
    EXPECT_TRUE(SaveData::Save());
    EXPECT_TRUE(fs::exists(slot + ".damaged/inside"));
}

TEST_F(Progress, TheGameGoesOnWithoutAHome) {
    fs::create_directory_symlink(folder / "loop", folder / "loop");  // nobody gets in here, not even root
    Files::SetHomeFolder(folder / "loop/ridgeburn");
    // No lock file can be made here either, yet the claim succeeds, because a missing home must
    // not keep the player from playing. Only saving reports the failure.
    EXPECT_TRUE(SaveData::Claim());
    EXPECT_EQ(LoadCash(), 0);
    EXPECT_FALSE(SaveData::Save());
    EXPECT_FALSE(SaveData::Exists());
}

TEST_F(Progress, IsSavedAsSoonAsThereIsRoomForIt) {
    const auto passSeconds = [](int seconds) {
        for (int i = 0; i < seconds * 60; ++i) Stage::RunFrame(false);
    };
    Stage::UseFrameClock();
    Files::SetHomeFolder(folder / "home");
    for (bool gameEnds : {false, true}) {
        fs::remove_all(folder / "home");
        // A plain file stands where the home folder should be, so no folder can be made and each
        // save fails until the file is removed.
        Files::Write(folder / "home", "no folder");
        GameVars::cash = 4000;
        EXPECT_FALSE(SaveData::Save());
        GameVars::cash = 5000;  // since then, and not to be kept yet
        passSeconds(3);
        fs::remove(folder / "home");
        // The waiting record is written either while frames go by or when the game ends. Both ways
        // must write the 4000 of the save that failed, not the 5000 the game holds by now.
        gameEnds ? SaveData::Finish() : passSeconds(3);
        EXPECT_EQ(LoadCash(), 4000);
    }
}

TEST_F(Progress, AFullDiskIsReportedAndLeavesSlotAndCopyAlike) {
    GameVars::cash = 7000;
    for (const auto& level : Levels::list)
        level->bestScore = std::rand();  // the limit cuts standard error too
    ASSERT_TRUE(SaveData::Save());
    const std::string packed = *Files::Read(copy);
    GameVars::cash = 9000;
    const auto saveWithRoomForTheCopyAlone = [&] {
        // The hexadecimal slot needs twice the bytes of the copy, and the limit is one and a half
        // times. With 400 packed bytes the limit is 600: the copy fits, the slot with 800 does
        // not.
        const rlimit room{packed.size() * 3 / 2, packed.size() * 3 / 2};
        setrlimit(RLIMIT_FSIZE, &room);
        // The exit code is the result of the save, so 0 stands for a reported failure. Passing the
        // limit also raises SIGXFSZ, which ends a process by default, so a normal exit shows that
        // the save got past that as well.
        _exit(SaveData::Save());
    };
    // The statement runs in a child process, so the limit does not hold for the checks below. The
    // copy would have fitted, yet it must still be the old one, or slot and copy would tell
    // different stories.
    EXPECT_EXIT(saveWithRoomForTheCopyAlone(), testing::ExitedWithCode(0), "could not save to " + slot);
    EXPECT_EQ(Files::Read(copy), packed);
    EXPECT_EQ(LoadCash(), 7000);
}

TEST_F(Progress, ARecordOfMoreLevelsIsKeptBeforeItIsReplaced) {
    for (bool slotIsLost : {false, true}) {
        fs::remove_all(folder.path);
        MakeLevels(12);
        Levels::list[11]->complete = true;
        ASSERT_TRUE(SaveData::Save());
        // With the slot gone, the copy is the only record of twelve levels, and it has to be kept
        // in the same way.
        if (slotIsLost) fs::remove(slot);
        MakeLevels(3);
        // The first save sets the larger record aside. The second finds a record of three levels
        // and must not set anything aside again.
        for (int i = 0; i < 2; ++i) ASSERT_TRUE(SaveData::Save());
        EXPECT_EQ(CountFiles("levels2"), 0);

        fs::rename(slot + ".12levels", slot);
        MakeLevels(12);
        SaveData::Load();
        EXPECT_TRUE(Levels::list[11]->complete);
    }
}

TEST_F(Progress, ASecondGameSaysSoAndEnds) {
    {
        const FileLock firstGame(folder / "lock");
        setenv("SDL_VIDEODRIVER", "offscreen", 1);  // nobody is there to close a message
        EXPECT_EXIT(_exit(GameWindow::Run(800, 512)), testing::ExitedWithCode(1), "another one is running");
    }
    EXPECT_TRUE(SaveData::Claim());
    for (int i = 0; i < 2; ++i) {
        // This asks through a second lock object in the same process, so the lock has to keep two
        // objects apart, not only two processes. Removing the folder takes the lock file with it,
        // and the second turn shows that a save claims the new folder again.
        EXPECT_TRUE(FileLock(folder / "lock").IsHeldByAnother());
        fs::remove_all(folder.path);
        ASSERT_TRUE(SaveData::Save());
    }
}

TEST_F(Progress, AGameWithoutItsLevelsStopsBeforeItCanSaveOverThem) {
    GameVars::cash = 7000;
    ASSERT_TRUE(SaveData::Save());
    const auto startWith = [](std::string_view levels) {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        // If the game did start, the alarm would end the child by a signal. That is no exit with
        // code 1, so the test fails instead of hanging.
        alarm(20);  // a game that starts never ends
        DataFiles::Replace("Levels_Data.xml", std::string(levels));
        _exit(GameWindow::Run(800, 512));
    };
    const std::string_view whole = DataFiles::GetText("Levels_Data.xml");
    // The levels are cut off in the middle, empty, or well formed with no level inside. Each has
    // to stop the game, since a save without levels would replace the player's record.
    for (std::string_view levels : {whole.substr(0, whole.size() / 2), {}, {"<data/>"}})
        EXPECT_EXIT(startWith(levels), testing::ExitedWithCode(1), "has to stop: Levels_Data.xml");
    EXPECT_EQ(LoadCash(), 7000);
}

TEST_F(Progress, IsClearedForGoodButNotByAWalkthrough) {
    GameVars::cash = 7000;
    EXPECT_FALSE(SaveData::Exists());
    ASSERT_TRUE(SaveData::Save());

    // During a walkthrough the player's record is neither read, replaced nor deleted: loading
    // finds no cash, and the 7000 are back once it is over.
    Config::doWalkthrough = true;
    EXPECT_EQ(LoadCash(), 0);
    SaveData::Save();
    SaveData::Clear();
    Config::doWalkthrough = false;
    EXPECT_TRUE(SaveData::Exists());
    EXPECT_EQ(LoadCash(), 7000);

    SaveData::Clear();
    EXPECT_FALSE(SaveData::Exists());
    EXPECT_EQ(LoadCash(), 0);
}

TEST_F(Progress, SurvivesBeingKilledWhileItIsSaved) {
    GameVars::cash = 0;
    for (int i = 0; i < 100; ++i) {
        // The child inherits this amount and adds 1 before each save, so any finished save is
        // worth more than it.
        const int before = GameVars::cash;
        int hasSaved[2];
        ASSERT_EQ(pipe(hasSaved), 0);
        const pid_t game = fork();
        if (game == 0)
            for (;;) {
                ++GameVars::cash;
                // A byte is sent after each finished save. _exit skips destructors and the test
                // framework's own ending, which belong to the parent process.
                if (!SaveData::Save() || write(hasSaved[1], "", 1) != 1) _exit(1);
            }
        // Once the parent has closed its writing end, a child that dies before its first save
        // makes the read return 0, and the test fails instead of waiting for ever.
        close(hasSaved[1]);
        char signal;
        ASSERT_EQ(read(hasSaved[0], &signal, 1), 1);
        // The pause grows from 0 to 495 microseconds, so the kill meets later saves at different
        // points of their work.
        std::this_thread::sleep_for(std::chrono::microseconds(5 * i));
        kill(game, SIGKILL);
        // The child has to be gone before the files are read, or it could still be changing them.
        waitpid(game, nullptr, 0);
        close(hasSaved[0]);
        ASSERT_GT(LoadCash(), before);
        ASSERT_EQ(CountFiles(".damaged"), 0);
    }
}

TEST(Base64, HexadecimalTextsNeverFailToDecode) {
    using Bytes = std::vector<uint8_t>;
    EXPECT_EQ(Base64::encode(Bytes{0, 0x1F, 0xA0}), "001FA0");
    // A character that is no digit counts as all ones: 0g gives 0xFF, and G1 gives 0xF0 with 1 in
    // the low half. A last digit without a partner gives a 0 byte, so ABC becomes 0xAB, 0.
    for (const auto& [text, bytes] : std::initializer_list<std::pair<const char*, Bytes>>{
             {"001FA0", {0, 0x1F, 0xA0}}, {"0g", {0xFF}}, {"G1", {0xF1}}, {"ABC", {0xAB, 0}}})
        EXPECT_EQ(Base64::decode(text), bytes) << text;
}

TEST(Base64, FollowsItsStandard) {
    // This is the real Base64, while encode and decode without the 1 work in hexadecimal. The
    // bytes 0xFB 0xFF split into 62, 63 and 60, which covers both signs of the alphabet, + and /.
    for (const auto& [plain, text] :
         std::initializer_list<std::pair<std::string, std::string>>{{"", ""},
                                                                    {"f", "Zg=="},
                                                                    {"fo", "Zm8="},
                                                                    {"foo", "Zm9v"},
                                                                    {"fooba", "Zm9vYmE="},
                                                                    {"\xFB\xFF", "+/8="}}) {
        const std::vector<uint8_t> bytes(plain.begin(), plain.end());
        EXPECT_EQ(Base64::encode1(bytes), text);
        EXPECT_EQ(Base64::decode1(text), bytes);
    }
    // The early = and the line break are passed over, and Z, m and 8 give the two letters. The
    // next = ends the text, so the Zm9v behind it is not read.
    EXPECT_EQ(Base64::decode1("Z=m\n8=Zm9v"), (std::vector<uint8_t>{'f', 'o'}));
}
