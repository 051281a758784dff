/*
 * Checks where the game keeps its files and what reading, writing and setting aside do to real
 * ones. Tests that touch the disk work in a new folder under /tmp, which is removed after each.
 * The test of the home folder changes environment variables for the whole process and doesn't put
 * them back.
 */
#include "platform/Files.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

namespace fs = std::filesystem;

namespace {

class FilesTest : public testing::Test {
protected:
    // mkdtemp writes the real name over the X's, so folder must be an array of its own.
    void SetUp() override { ASSERT_NE(mkdtemp(folder), nullptr); }
    void TearDown() override { fs::remove_all(folder); }

    char folder[32] = "/tmp/ridgeburn-files-XXXXXX";
};

}  // namespace

TEST_F(FilesTest, HomeFollowsTheCustomOfTheSystem) {
    setenv("HOME", "/home/rider", 1);
    // Only an absolute XDG_DATA_HOME counts; a relative or empty one falls back to HOME.
    for (auto [data, home] : std::initializer_list<std::pair<const char*, const char*>>{
             {"/data", "/data/ridgeburn"},
             {"relative", "/home/rider/.local/share/ridgeburn"},
             {"", "/home/rider/.local/share/ridgeburn"}}) {
        setenv("XDG_DATA_HOME", data, 1);
        EXPECT_EQ(Files::HomeFolder(), home);
    }
}

TEST_F(FilesTest, WritesWholeFilesIntoNewFolders) {
    const std::string path = std::string(folder) + "/new/place/progress";
    EXPECT_EQ(Files::Read(path), std::nullopt);
    // The length keeps the zero byte inside: 3 + 1 + 3 + 1 = 8.
    const std::string text("one\0two\n", 8);
    // The long text comes first, so that a rest of it would show behind the short one.
    for (const std::string& version : {std::string(100000, 'x'), text}) {
        EXPECT_TRUE(Files::Write(path, version));
        EXPECT_EQ(Files::Read(path), version);
    }
    // One entry means that no helper file stays behind.
    EXPECT_EQ(std::distance(fs::directory_iterator(folder + std::string("/new/place")), {}), 1);
}

TEST_F(FilesTest, AFailedWriteLeavesTheOldFile) {
    const std::string path = std::string(folder) + "/progress";
    ASSERT_TRUE(Files::Write(path, "old"));
    fs::create_directory(path + ".new");  // stands in the way
    EXPECT_FALSE(Files::Write(path, "new"));
    EXPECT_EQ(Files::Read(path), "old");
}

TEST_F(FilesTest, SetsEveryDamagedFileAside) {
    const std::string path = std::string(folder) + "/progress";
    for (const char* text : {"first", "second"}) {
        ASSERT_TRUE(Files::Write(path, text));
        Files::SetAside(path);
        EXPECT_FALSE(fs::exists(path));
    }
    EXPECT_EQ(Files::Read(path + ".damaged"), "first");
    EXPECT_EQ(Files::Read(path + ".damaged2"), "second");
}
