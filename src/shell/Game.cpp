#include "shell/Game.h"

#include "platform/Canvas.h"
#include "render/TexturePackage/DisplayObjFrame.h"

namespace {

DisplayObjFrame noBackdrop;

}  // namespace

DisplayObjFrame* Game::backDOF = &noBackdrop;
DisplayObjFrame* Game::backDOF2 = &noBackdrop;
Canvas Game::fillScreenClip;
Canvas Game::fillScreenClip1;
