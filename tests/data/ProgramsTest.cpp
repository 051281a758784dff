// The programs as they are started by hand, as far as they come without a screen.
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <set>

#include "TemporaryFolder.h"
#include "platform/Bitmap.h"
#include "platform/FileLock.h"
#include "platform/Files.h"

namespace {

class Programs : public testing::Test {
protected:
    // What it says on standard error. There is no screen, so it comes no further.
    std::string Start(const std::string& program) {
        const std::string command =
            "XDG_DATA_HOME=" + folder.path + " SDL_VIDEODRIVER=none " + program + " 2> " + folder / "output";
        EXPECT_NE(std::system(command.c_str()), 0);
        return Files::Read(folder / "output").value_or("");
    }

    const TemporaryFolder folder;
    const std::string programs = Files::ProgramFolder();
};

}  // namespace

TEST_F(Programs, EachHasItsOwnProgress) {
    for (const auto& [program, home] : {std::pair{"ridgeburn", "ridgeburn"},
                                        {"ridgeburn-2d", "ridgeburn/2d"},
                                        {"ridgeburn-dev", "ridgeburn/dev"},
                                        {"ridgeburn-dev --2d", "ridgeburn/dev-2d"}}) {
        const FileLock firstGame(folder / home + "/lock");
        EXPECT_EQ(
            Start(programs + program),
            "Ridgeburn has to stop: another one is running with the progress in " + folder / home + "\n");
    }
}

TEST_F(Programs, ADeveloperIsToldOfNamesThatDoNotExist) {
    namespace fs = std::filesystem;
    fs::create_directory(folder / "bin");
    fs::copy(programs + "ridgeburn-dev", folder / "bin");  // it looks for the data beside itself
    fs::create_symlink(programs + "check_data", folder / "bin/check_data");
    fs::copy(programs + "../data/", folder / "data", fs::copy_options::recursive);

    for (const auto& [option, file] :
         {std::pair{"", "data/Objects_Data.xml"}, {" --2d", "data/2d/Objects_Data.xml"}}) {
        std::string text = Files::Read(folder / file).value_or("");
        Files::Write(folder / file,
                     text.insert(text.find('\n') + 1, "<physobj name='kite' initfunction='InitKite'/>"));
        const std::string output = Start(folder / "bin/ridgeburn-dev" + option);
        EXPECT_NE(output.find(file + std::string(":2: error: there is no init function \"InitKite\"")),
                  std::string::npos)
            << output;
    }

    // Where there is a screen, they stand below the log of the start.
    const std::string log = folder / "log";
    std::system(("export SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy XDG_DATA_HOME=" + folder.path +
                 "; timeout 60 " + folder / "bin/ridgeburn-dev 2> " + log +
                 " & game=$!; while kill -0 $game && ! grep -q InitKite " + log +
                 "; do sleep 0.1; done; kill $game")
                    .c_str());
    const std::string said = Files::Read(log).value_or("");
    EXPECT_NE(said.find("InitKite", said.rfind("start-up:")), std::string::npos) << said;
}

// An absolute link would lead the editor in a copy of the project to the original's levels.
TEST_F(Programs, TheDataIsFoundFromTheBuildFolderOn) {
    EXPECT_TRUE(std::filesystem::read_symlink(programs + "../data").is_relative());
}

TEST_F(Programs, ADrawingAndARoadCanBeLookedAt) {
    for (const char* viewer : {"preview player_body ", "roadview 1 "}) {
        const std::string picture = folder / "picture.png";
        ASSERT_EQ(std::system((programs + viewer + picture).c_str()), 0) << viewer;
        const Bitmap shown = Bitmap::LoadPng(picture);
        EXPECT_GT(std::set(shown.pixels.begin(), shown.pixels.end()).size(), 100u)
            << viewer << "shows no colours";
        Files::Remove(picture);
    }
}
