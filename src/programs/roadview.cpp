// Looks along a level's road without riding it: for whoever lays out roads.
//   roadview LEVEL OUT.png [FROM [TO [STEP]]]     level numbers count from 1, distances are the bike's, in
//   segments
// Several pictures are put side by side, four in a row.
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <string_view>
#include <vector>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/ColorTransform.h"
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

// The pitch of the chase camera, which lags behind the road's slope.
double GetPitch(double z) {
    constexpr double memory = 400, ahead = 3, segmentsAFrame = 5;
    const double behind = Vars::GetVarAsNumber("normal_camera_zoffset");
    const double share = Vars::GetVarAsNumber("camera_angle_catchup");
    double pitch = 0;
    for (double at = z - memory; at <= z; at += segmentsAFrame) {
        const double fall = GameRoad::road.GetRoadAbsHeight(at - behind + ahead) -
                            GameRoad::road.GetRoadAbsHeight(at - behind);
        pitch += (std::atan2(fall, ahead * RoadData::realZStep) - pitch) * share;
    }
    return pitch;
}

// The bike in the middle of the road, leaning into the bend.
void DrawBike(RoadRender& renderer, double z) {
    constexpr int upright = 7;
    constexpr double bendOfFullLean = 0.4;
    const double lean = std::clamp(GameRoad::road.GetRoadChangeX(z) / bendOfFullLean, -1.0, 1.0);
    const int frame = int(std::lround(upright - lean * upright));
    const ColorTransform paint{.redMultiplier = 0.23, .greenMultiplier = 0.69};
    for (const RoadDrawSegNew& record : renderer.GetDrawSegs()) {
        if (record.rs != &GameRoad::road.GetRoadSeg(z)) continue;
        for (const char* layer : {"shadow", "player_base", "player_body"})
            renderer.RenderBlockColorTransformNew(
                record, GraphicObjects::GetDisplayObjByName(layer), frame, 0,
                GameRoad::road.GetRoadAbsHeight(z), z,
                {.scale = Vars::GetVarAsNumber("vehicle_global_scale"),
                 .colour = std::string_view(layer) == "player_body" ? &paint : nullptr});
    }
}

Bitmap LookAtBike(double z) {
    const double y = GameRoad::road.GetRoadAbsHeight(z) + Vars::GetVarAsNumber("normal_camera_yoffset");
    const double distance = Vars::GetVarAsNumber("normal_camera_zoffset"), pitch = GetPitch(z);
    RoadRender& renderer = *GameRoad::road.GetRenderer();
    gpu::StartRender();
    renderer.SetCameraPos(0, y - distance * std::sin(pitch) * RoadData::realZStep,
                          z - distance * std::cos(pitch));
    renderer.SetTargetPos(0, y, z);
    renderer.SetupRender();
    renderer.Render();
    DrawBike(renderer, z);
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
    for (int i = 0; i < count; ++i) Copy(LookAtBike(from + i * step), sheet, i);
    const bool saved = sheet.SavePng(argv[2]);
    Stage::Close();
    return saved ? 0 : 1;
}
