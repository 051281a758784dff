// Either game with the editor, the debug keys and a log of what it does. It reads data/ at each start, so
// what the editor saves there is played without a build, and it tells what the build would find wrong there.
//   ridgeburn-dev [--2d] [--walkthrough]
#include <cstdio>
#include <span>
#include <string_view>
#include <utility>

#include "EditorPackage/shell/PhysEditor.h"
#include "LicPackage/LicDef.h"
#include "core/DataFiles.h"
#include "core/Defs.h"
#include "core/Utils.h"
#include "platform/Files.h"
#include "platform/Program.h"
#include "shell/Game.h"
#include "shell/GameWindow.h"
#include "shell/StartUp.h"

namespace {

// The game itself passes over a name that it doesn't know. It starts whatever is found: the editor may be
// needed to mend it.
void TellMistakesInData() {
    static bool told = false;
    if (std::exchange(told, true)) return;
    const std::string check = Files::ProgramFolder() + "check_data";
    if (!RunProgram({check, DataFiles::GetFolder(), Game::isRoadGame ? "" : "--2d"}))
        Utils::print("the data stays unchecked without ", check);
}

}  // namespace

int main(int argc, char** argv) {
    for (const std::string_view option : std::span(argv + 1, argv + argc)) {
        if (option == "--2d") {
            Game::UseSideView();
        } else if (option == "--walkthrough") {
            Game::UseWalkthrough();
        } else {
            std::fprintf(stderr, "usage: ridgeburn-dev [--2d] [--walkthrough]\n");
            return 2;
        }
    }
    Game::usedebug = true;
    Game::load_vars_data = true;
    Utils::printsMessages = true;
    PhysEditor::Install();
    startUpEnded.Add(TellMistakesInData);  // below its log, where they are seen
    DataFiles::ReadFromDisk();
    Files::SetHomeFolder(Files::HomeFolder() + (Game::isRoadGame ? "/dev" : "/dev-2d"));
    LicDef::licensor = LicDef::LICENSOR_MOBILE;
    GameWindow::title = Game::isRoadGame ? "Ridgeburn Editor" : "Ridgeburn Side View Editor";
    GameWindow::icon = "editor.png";
    constexpr double largestZoom = 4;
    const int status = GameWindow::Run(Defs::editor_area_w, Defs::displayarea_h, largestZoom);
    if (status != 0) TellMistakesInData();  // one of them may be why it didn't start
    return status;
}
