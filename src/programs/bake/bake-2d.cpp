// The art build of the side-view game.
#include "art/Library.h"
#include "core/Config.h"
#include "programs/bake/Baking.h"

int main(int argc, char** argv) {
    Config::isRoadGame = false;
    Library::UseSideView();
    return Bake(argc, argv);
}
