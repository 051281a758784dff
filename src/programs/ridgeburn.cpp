// The game as players get it.
#include "core/Defs.h"
#include "shell/GameWindow.h"

int main() {
    return GameWindow::Run(Defs::displayarea_w, Defs::displayarea_h);
}
