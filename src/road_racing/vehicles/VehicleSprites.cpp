// The pictures of a vehicle, one on top of the other: its shadow, what has its own colours, what takes the
// paint, and the wheel.
#include <algorithm>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "road_racing/GameObj_Road.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

constexpr int layer_Shadow = 0, layer_Base = 1, layer_Body = 2, layer_Wheel = 3;

std::vector<DisplayObj*> FindLayers(std::initializer_list<std::string_view> names) {
    std::vector<DisplayObj*> layers;
    for (std::string_view name : names) layers.push_back(GraphicObjects::GetDisplayObjByName(name));
    return layers;
}

}  // namespace

void GameObj_Road::SetupPlayerCarFrames_SportBike() {
    car_dobj_layers = FindLayers({"shadow", "player_base", "player_body", "wheel", "wheel2"});
    frame = 7;
}

// Leans the picture step by step toward what the bike does: 7 is upright, 0 all the way to the right.
void GameObj_Road::BikePlayer_PreRenderCallback() {
    constexpr double steps = 7;
    const double most = std::max(CarData::maxTurnVel, 0.001);
    const double wanted = std::floor(Utils::ScaleToPreLimit(-steps, steps, -most, most, xvel) + 0.5);
    xx = Utils::MoveNumberAtoB(xx, wanted, 1);
    frame = steps - xx;
}

void GameObj_Road::SetupCarFrames_SportBike() {
    car_dobj_layers = FindLayers({"shadow", "base", "body"});
    road_preRenderCallback = [this](RoadObj&, const RoadDrawSegNew&) { Bike_PreRenderCallback(); };
    roadRenderFunction = [this](RoadObj&, const RoadDrawSegNew& record, RoadRender& renderer) {
        RenderRoadPlayer(record, renderer);
    };
}

// A rival leans with the bend, and shows more of its side the further it is to the left or right of the
// camera. The pictures have its left side; the other one is the mirrored left.
void GameObj_Road::Bike_PreRenderCallback() {
    constexpr double fullLeanBend = 0.1, leanSteps = 4, viewSteps = 7;
    constexpr int framesPerView = 9, firstMiddle = 19;
    const double bend = GameRoad::road.GetRoadChangeX(zpos);
    const double wanted =
        std::round(Utils::ScaleToPreLimit(leanSteps, -leanSteps, -fullLeanBend, fullLeanBend, bend));
    xx = std::exchange(preRenderCallBackFirstTime, false) ? wanted : Utils::MoveNumberAtoB(xx, wanted, 0.2);

    const double aside = xpos - Game::camera.x, ahead = std::max(zpos - Game::camera.z, 0.0);
    const double view = aside / (ahead + 1) * Vars::GetVarAsNumber("airender_xoffset_mul_bike");
    const int step = ToInt(std::clamp(view, -1.0, 1.0) * viewSteps);
    xflip = step < 0;
    frame = firstMiddle + framesPerView * std::abs(step) + std::round(xflip ? -xx : xx);
}

// The place of a rival who is near, blinking over its head. Close to the camera it stops growing, or it would
// hide the road.
void GameObj_Road::RenderPlace(const RoadDrawSegNew& record, RoadRender& renderer) {
    constexpr double near = 50, fullSizeDepth = 10, overHead = 126;
    constexpr int blink = 50;
    const GameObj* player = GameVars::playerGO;
    if (colFlag_isPlayer || !player || zpos >= player->zpos + near ||
        GameVars::raceTimer % blink >= blink / 2)
        return;
    const double size = std::clamp((zpos - Game::camera.z) / fullSizeDepth, 0.0, 1.0);
    renderer.RenderBlockColorTransformNew(
        record, GraphicObjects::GetDisplayObjByName("Popup_PlayerPositions"), racePosition, xpos, ypos, zpos,
        {.scale = scale * size, .yoff = -overHead * scale * (1 - size)});
}

void GameObj_Road::RenderRoadPlayer(const RoadDrawSegNew& record, RoadRender& renderer) {
    if (!visible) return;
    if (road_preRenderCallback) road_preRenderCallback(roadObj, record);
    const int shown = ToInt(frame);
    const auto draw = [&](int layer, double y, const ColorTransform* paint = nullptr) {
        renderer.RenderBlockColorTransformNew(record, car_dobj_layers[size_t(layer)], shown, xpos, y, zpos,
                                              {.scale = scale, .xflip = xflip, .colour = paint});
    };
    // Beside the road the bike rattles.
    const double y = colFlag_isPlayer && IsOffEdge() ? ypos - Utils::RandBetweenFloat(0, zvel) : ypos;
    draw(layer_Shadow, GameRoad::road.GetRoadAbsHeight(zpos));
    draw(layer_Base, y);
    draw(layer_Body, y, &carCT);
    if (const int turn = ToInt(zpos) % 3; colFlag_isPlayer && turn != 0) draw(layer_Wheel + turn - 1, y);

    if (isGainingTurboFromKnees) {
        DisplayObj* spark = GraphicObjects::GetDisplayObjByName("fx_spark");
        if (spark)
            renderer.RenderBlockColorTransformNew(
                record, spark, spark->GetRandomFrame(), xpos, ypos, zpos,
                {.scale = Utils::RandBetweenFloat(1, 1.1), .xoff = xvel < 0 ? -250.0 : 250.0, .yoff = -90});
    }
    RenderPlace(record, renderer);
    renderer.GetScreenPosition(record, xpos, ypos, zpos, screenPosOutput);
}
