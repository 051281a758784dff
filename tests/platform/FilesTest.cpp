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

TEST(FilesTest, KeepsLinksAndPermissions) {
    const TemporaryFolder folder;
    const fs::path real = folder / "real", link = folder / "link", far = folder / "far";
    fs::create_directory(folder / "below");
    fs::create_symlink("below/../real", link);
    fs::create_symlink(link, far);
    for (const char* text : {"first", "second"}) {  // at first the link leads to nothing yet
        ASSERT_TRUE(Files::Write(far, text));
        EXPECT_TRUE(fs::is_symlink(far) && fs::is_symlink(link) && !fs::is_symlink(real));
        EXPECT_EQ(Files::Read(real), text);
        fs::permissions(real, fs::perms::owner_read | fs::perms::owner_write);
    }
    ASSERT_TRUE(Files::Write(link, "third"));
    EXPECT_EQ(fs::status(real).permissions(), fs::perms::owner_read | fs::perms::owner_write);

    Files::SetAside(link);
    EXPECT_EQ(Files::Read(folder / "real.damaged"), "third");
    EXPECT_TRUE(fs::is_symlink(link) && !fs::exists(link));
}

TEST(FilesTest, ReadsATildeAsShellsDo) {
    setenv("HOME", "/home/rider", 1);
    for (auto [typed, path] : std::initializer_list<std::pair<const char*, const char*>>{
             {"~/stages.xml", "/home/rider/stages.xml"},
             {"~", "/home/rider"},
             {"a/~/b", "a/~/b"},
             {"~b", "~b"}})
        EXPECT_EQ(Files::ReadTilde(typed), path);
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
