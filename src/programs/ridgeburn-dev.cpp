// The game with the editor, the debug keys and a log of what it does.
#include "core/Defs.h"
#include "core/Utils.h"
#include "shell/Game.h"
#include "shell/GameWindow.h"

int main() {
    Game::usedebug = true;
    Game::load_vars_data = true;
    Utils::printsMessages = true;
    return GameWindow::Run(Defs::editor_area_w, Defs::displayarea_h);
}
