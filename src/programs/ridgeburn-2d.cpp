// The side-view game as players get it: bike tracks, puzzles and parking.
#include "LicPackage/LicDef.h"
#include "core/Defs.h"
#include "platform/Files.h"
#include "shell/Game.h"
#include "shell/GameWindow.h"

int main() {
    Game::UseSideView();
    Files::SetHomeFolder(Files::HomeFolder() + "/2d");
    LicDef::licensor = LicDef::LICENSOR_MOBILE;
    GameWindow::title = "Ridgeburn Side View";
    GameWindow::icon = "side.png";
    return GameWindow::Run(Defs::displayarea_w, Defs::displayarea_h);
}
