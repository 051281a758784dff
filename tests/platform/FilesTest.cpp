#include "platform/Files.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "TemporaryFolder.h"

namespace fs = std::filesystem;

TEST(FilesTest, HomeFollowsTheCustomOfTheSystem) {
    setenv("HOME", "/home/rider", 1);
    for (auto [data, home] : std::initializer_list<std::pair<const char*, const char*>>{
             {"/data", "/data/ridgeburn"},
             {"relative", "/home/rider/.local/share/ridgeburn"},
             {"", "/home/rider/.local/share/ridgeburn"}}) {
        setenv("XDG_DATA_HOME", data, 1);
        EXPECT_EQ(Files::HomeFolder(), home);
    }
}

TEST(FilesTest, WritesWholeFilesIntoNewFolders) {
    const TemporaryFolder folder;
    const std::string path = folder / "new/place/progress";
    EXPECT_EQ(Files::Read(path), std::nullopt);
    const std::string text("one\0two\n", 8);
    for (const std::string& version : {std::string(100000, 'x'), text}) {
        EXPECT_TRUE(Files::Write(path, version));
        EXPECT_EQ(Files::Read(path), version);
    }
    EXPECT_EQ(std::distance(fs::directory_iterator(folder / "new/place"), {}), 1);
}

TEST(FilesTest, AFailedWriteLeavesTheOldFile) {
    const TemporaryFolder folder;
    const std::string path = folder / "progress";
    ASSERT_TRUE(Files::Write(path, "old"));
    fs::create_directory(path + ".new");  // stands in the way
    EXPECT_FALSE(Files::Write(path, "new"));
    EXPECT_EQ(Files::Read(path), "old");
}

TEST(FilesTest, SetsEveryDamagedFileAside) {
    const TemporaryFolder folder;
    const std::string path = folder / "progress";
    for (const char* text : {"first", "second"}) {
        ASSERT_TRUE(Files::Write(path, text));
        Files::SetAside(path);
        EXPECT_FALSE(fs::exists(path));
    }
    EXPECT_EQ(Files::Read(path + ".damaged"), "first");
    EXPECT_EQ(Files::Read(path + ".damaged2"), "second");
}
