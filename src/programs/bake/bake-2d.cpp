// The art build of the side-view game.
#include "art/Library.h"
#include "core/Config.h"
#include "programs/bake/Baking.h"
#include "render/TexturePackage/PreparingData.h"

int main(int argc, char** argv) {
    Config::isRoadGame = false;
    Library::UseSideView();
    for (const ClipTable& table : Library::AllTables()) {
        if (table.use != ClipTable::Use::Side) continue;
        for (const Clip& clip : table.clips()) PreparingData::sideViewList.emplace_back(clip.name);
    }
    return Bake(argc, argv);
}
