// Levels are made by keys and mouse, saved, and ridden in a game that starts anew with the saved file. The
// scripts are those of tests/pilot/editor/road/ and side/.
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>

#include "TemporaryFolder.h"
#include "core/DataFiles.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "platform/Files.h"

namespace {

// Each test has a folder of its own, where the scripts lie and the programs run. What one run
// saves there is what the next one loads, so the order of the runs matters.
class LevelScripts : public testing::Test {
protected:
    void CopyScripts(const std::string& name) const {
        std::filesystem::copy(data / "../tests/pilot/editor" / name, folder.path);
    }

    // Beside what was saved, as in data/.
    void CopyOtherData() const {
        // Has to come after the run that saves: files that are already there are kept, so the
        // saved levels win over those of data/. Without skip_existing the copy would throw at the
        // first file that exists.
        std::filesystem::copy(
            Files::ProgramFolder() + "../data/", folder.path,
            std::filesystem::copy_options::skip_existing | std::filesystem::copy_options::recursive);
    }

    // The program may carry its arguments with it. Only an exit status of 0 counts as success.
    bool Run(const std::string& program) const {
        return std::system(("cd " + folder.path + " && " + Files::ProgramFolder() + program).c_str()) == 0;
    }
    // Overwrites "script" on each call. A name without a .pilot file throws at value() and so
    // fails the test.
    bool Play(const std::string& script) const {
        Files::Write(folder / "script", "home .\n" + Files::Read(folder / (script + ".pilot")).value());
        return Run("pilot script");
    }

    const std::filesystem::path data =
        std::filesystem::path(DataFiles::GetPath("Levels_Data.xml")).parent_path();
    TemporaryFolder folder;
};

class RoadScripts : public LevelScripts {
    void SetUp() override { CopyScripts("road"); }
};

class SideScripts : public LevelScripts {
    void SetUp() override { CopyScripts("side"); }
};

}  // namespace

TEST_F(RoadScripts, AWidthIsSplitUndoneTypedAndRidden) {
    // Asserted, as the ride needs the level that this run saves.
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
    EXPECT_TRUE(Play("no-road-saved"));
}

TEST_F(RoadScripts, AFirstStagePassesTheDataCheckAndIsRaced) {
    ASSERT_TRUE(Play("first-stage"));
    // The check needs the rest of the data beside the saved file.
    CopyOtherData();
    EXPECT_TRUE(Run("check_data . ."));
    EXPECT_TRUE(Play("first-stage-ridden"));
}

TEST_F(SideScripts, AFirstLevelPassesTheDataCheckAndIsRidden) {
    ASSERT_TRUE(Play("first-level"));
    EXPECT_TRUE(Play("first-level-shut"));
    ASSERT_TRUE(Play("first-level-ridden"));

    std::vector<double> places;
    // Takes the number after each "=". A line without one is read whole, since npos + 1 is 0. The
    // trace has to hold at least one line, as minmax needs an element.
    for (const std::string& line : Utils::Split(Files::Read(folder / "plank.trace").value(), '\n'))
        if (!line.empty()) places.push_back(TextToNumber(line.substr(line.find('=') + 1)));
    const auto [left, right] = std::ranges::minmax(places);
    EXPECT_TRUE(left < 1499 && right > 1501) << "the plank swings from " << left << " to " << right;

    std::filesystem::create_directory(folder / "2d");
    // Moved before the copy, so that the saved levels are the ones kept in 2d/, where the check
    // with --2d is to find them.
    std::filesystem::rename(folder / "Levels_Data.xml", folder / "2d/Levels_Data.xml");
    CopyOtherData();
    EXPECT_TRUE(Run("check_data . --2d"));
}
