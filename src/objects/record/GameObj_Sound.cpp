#include "AudioPackage/Audio.h"
#include "core/Utils.h"
#include "objects/Camera.h"
#include "objects/GameObj_Base.h"
#include "shell/Game.h"

void GameObj_Base::SFX_OneShot(std::string_view sound, double volume) const {
    const double pan = Utils::ScaleToPreLimit(-1, 1, 0, Defs::displayarea_w, xpos - Game::camera.x);
    Audio::OneShot(sound, pan, volume);
}
