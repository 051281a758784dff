// Looks along a level's road without riding it: for whoever lays out roads.
//   roadview LEVEL OUT.png [FROM [TO [STEP]]]     level numbers count from 1, distances are in segments
// Several pictures are put side by side, four in a row.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <vector>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Defs.h"
#include "core/ExternalData.h"
#include "core/Vars.h"
#include "level/Levels.h"
#include "platform/Stage.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpu.h"
#include "road_racing/GameRoad.h"
#include "shell/ScreenSize.h"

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
    RoadData::horizonY = Vars::GetVarAsNumber("normal_horizon");
    GameRoad::InitOnce();
    ExternalData::Load(Levels::LoadAll);
}

Bitmap LookFrom(double z) {
    const double y = GameRoad::road.GetRoadAbsHeight(z) + Vars::GetVarAsNumber("normal_camera_yoffset");
    const double ahead = z + Vars::GetVarAsNumber("normal_camera_zoffset");
    RoadRender& renderer = *GameRoad::road.GetRenderer();
    gpu::StartRender();
    renderer.SetCameraPos(0, y, z);
    renderer.SetTargetPos(
        0, GameRoad::road.GetRoadAbsHeight(ahead) + Vars::GetVarAsNumber("normal_camera_yoffset"), ahead);
    renderer.SetupRender();
    renderer.Render();
    gpu::EndRender();
    return gpu::gpuContext->ReadBack();
}

void Copy(const Bitmap& picture, Bitmap& sheet, int number) {
    const int x = number % columns * width, y = number / columns * height;
    for (int row = 0; row < height; ++row) std::copy_n(picture.At(0, row), width * 4, sheet.At(x, y + row));
}

}  // namespace

int main(int argc, char** argv) {
    if (argc < 3) return std::fprintf(stderr, "roadview LEVEL OUT.png [FROM [TO [STEP]]]\n"), 1;
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    if (!Stage::Open("roadview", width, height))
        return std::fprintf(stderr, "%s\n", Stage::Problem().c_str()), 1;
    StartUp();
    Levels::currentIndex = std::atoi(argv[1]) - 1;
    if (!Levels::GetCurrent()) return std::fprintf(stderr, "there is no level %s\n", argv[1]), 1;
    GameRoad::road.InitForLevel();

    const int from = argc > 3 ? std::atoi(argv[3]) : 100, to = argc > 4 ? std::atoi(argv[4]) : from;
    const int step = std::max(argc > 5 ? std::atoi(argv[5]) : 300, 1),
              count = std::max((to - from) / step + 1, 1);
    Bitmap sheet(width * std::min(count, columns), height * ((count + columns - 1) / columns));
    for (int i = 0; i < count; ++i) Copy(LookFrom(from + i * step), sheet, i);
    const bool saved = sheet.SavePng(argv[2]);
    Stage::Close();
    return saved ? 0 : 1;
}
