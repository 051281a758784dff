// Roads are made by keys and mouse, saved, and ridden in a game that starts anew with the saved file. The
// scripts are those of tests/pilot/editor/road/.
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "TemporaryFolder.h"
#include "core/DataFiles.h"
#include "platform/Files.h"

namespace {

class RoadScripts : public testing::Test {
protected:
    void SetUp() override { std::filesystem::copy(data / "../tests/pilot/editor/road", folder.path); }

    bool Run(const std::string& program) const {
        return std::system(("cd " + folder.path + " && " + Files::ProgramFolder() + program).c_str()) == 0;
    }
    bool Play(const std::string& script) const {
        Files::Write(folder / "script", "home .\n" + Files::Read(folder / (script + ".pilot")).value());
        return Run("pilot script");
    }

    const std::filesystem::path data =
        std::filesystem::path(DataFiles::GetPath("Levels_Data.xml")).parent_path();
    TemporaryFolder folder;
};

}  // namespace

TEST_F(RoadScripts, AWidthIsSplitUndoneTypedAndRidden) {
    ASSERT_TRUE(Play("width"));
    EXPECT_TRUE(Play("width-ridden"));
}

TEST_F(RoadScripts, APickupFromTheLibraryStandsInTheRace) {
    ASSERT_TRUE(Play("pickup"));
    EXPECT_TRUE(Play("pickup-ridden"));
}

TEST_F(RoadScripts, ARandomSplitIsRefusedOrKept) {
    EXPECT_TRUE(Play("random-split"));
}

TEST_F(RoadScripts, ALevelWithoutARoadDoesNotGetTheLastOne) {
    EXPECT_TRUE(Play("no-road"));
}

TEST_F(RoadScripts, AFirstStagePassesTheDataCheckAndIsRaced) {
    ASSERT_TRUE(Play("first-stage"));
    std::filesystem::copy(
        Files::ProgramFolder() + "../data/", folder.path,
        std::filesystem::copy_options::skip_existing | std::filesystem::copy_options::recursive);
    EXPECT_TRUE(Run("check_data . ."));
    EXPECT_TRUE(Play("first-stage-ridden"));
}
