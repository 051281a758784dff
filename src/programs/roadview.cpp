// Looks along a level's road without riding it: for whoever lays out roads.
//   roadview LEVEL OUT.png [FROM [TO [STEP]]]     level numbers count from 1, distances are the bike's, in
//   segments
// Several pictures are put side by side, four in a row.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <vector>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "MissionPackage/Missions.h"
#include "core/Defs.h"
#include "core/ExternalData.h"
#include "core/ScreenSize.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "platform/Stage.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpu.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

constexpr int width = Defs::displayarea_w, height = Defs::displayarea_h, columns = 4;

void StartUp() {
    Vars::InitOnce([] {});
    ScreenSize::Calculate(Stage::Width(), Stage::Height());
    TexturePages::InitOnce();
    GraphicObjects::InitOnce();
    gpu::InitOnce([] {});
    TexturePages::Create();
    TexturePages::LoadGraphicObjectsForPreparing();
    RoadData::LoadXMLOnce();
    RoadData::InitOnce();
    GameRoad::InitOnce();
    ExternalData::Load([] { PhysObjs::objectDefs.InitFromXml(ExternalData::xml); });
    ExternalData::Load(Levels::LoadAll);
    Missions::InitOnce();
    GameVars::InitColors();
    CarData::ResetEverything();
    constexpr int riders = 8;
    GameObjects::InitOnce(riders);
}

// The bike stands on the road, with the lines of start and finish and no rivals.
void StartLevel(int number) {
    Levels::currentIndex = number - 1;
    GameVars::isPractice = true;
    Game::BuildLevel();
}

// Puts the bike in the middle of the road, leaning into the bend.
void RideTo(double z) {
    GameObj& player = *GameVars::playerGO;
    player.zpos = z;
    player.xpos = 0;
    player.ypos = GameRoad::road.GetRoadAbsHeight(z);
    player.xvel = player.GetCarRoadPush_Player(CarData::maxSpeed);
    player.UpdatePlayerNormalCamera();
    player.PlayerUpdateCameraAfterCollision();
}

Bitmap LookAtBike(double z) {
    // The camera follows the slope with a delay; outside of a frame nothing is drawn.
    constexpr double settling = 200, segmentsAFrame = 5;
    for (double before = z - settling; before < z; before += segmentsAFrame) {
        RideTo(std::max(before, segmentsAFrame));
        GameRoad::Render();
    }
    gpu::StartRender();
    RideTo(z);
    GameRoad::Render();
    gpu::EndRender();
    return gpu::gpuContext->ReadBack();
}

void Copy(const Bitmap& picture, Bitmap& sheet, int number) {
    const int x = number % columns * width, y = number / columns * height;
    for (int row = 0; row < height; ++row) std::copy_n(picture.At(0, row), width * 4, sheet.At(x, y + row));
}

int GiveUp(const std::string& why) {
    std::fprintf(stderr, "%s\n", why.c_str());
    return 1;
}

}  // namespace

int main(int argc, char** argv) {
    if (argc < 3) return GiveUp("roadview LEVEL OUT.png [FROM [TO [STEP]]]");
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    if (!Stage::Open("roadview", width, height)) return GiveUp(Stage::Problem());
    StartUp();
    StartLevel(std::atoi(argv[1]));
    if (!Levels::GetCurrent()) return GiveUp(std::string("there is no level ") + argv[1]);

    const int from = argc > 3 ? std::atoi(argv[3]) : 100, to = argc > 4 ? std::atoi(argv[4]) : from;
    const int step = std::max(argc > 5 ? std::atoi(argv[5]) : 300, 1),
              count = std::max((to - from) / step + 1, 1);
    Bitmap sheet(width * std::min(count, columns), height * ((count + columns - 1) / columns));
    for (int i = 0; i < count; ++i) Copy(LookAtBike(from + i * step), sheet, i);
    const bool saved = sheet.SavePng(argv[2]);
    Stage::Close();
    return saved ? 0 : 1;
}
