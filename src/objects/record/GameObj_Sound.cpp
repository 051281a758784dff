#include <cmath>

#include "AudioPackage/Audio.h"
#include "core/Utils.h"
#include "objects/Camera.h"
#include "objects/GameObj_Base.h"
#include "shell/Game.h"

void GameObj_Base::SFX_OneShot(std::string_view sound, double volume) const {
    constexpr double earshot = 1000;  // from the edge of the screen
    const double x = xpos - Game::camera.x, y = ypos - Game::camera.y;
    const double beyond = std::hypot(x - Utils::LimitNumber(0, Defs::displayarea_w, x),
                                     y - Utils::LimitNumber(0, Defs::displayarea_h, y));
    if (beyond >= earshot) return;
    const double pan = Utils::ScaleToPreLimit(-1, 1, 0, Defs::displayarea_w, x);
    Audio::OneShot(sound, pan, volume * (1 - beyond / earshot));
}
