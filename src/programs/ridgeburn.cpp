// The game as players get it.
#include "LicPackage/LicDef.h"
#include "core/Defs.h"
#include "shell/GameWindow.h"

int main() {
    LicDef::licensor = LicDef::LICENSOR_MOBILE;
    return GameWindow::Run(Defs::displayarea_w, Defs::displayarea_h);
}
