/*
 * Builds a vehicle's list of layers and draws them from the bottom up. The set-up functions fill
 * car_dobj_layers in a fixed order, and DrawAs stores the functions that choose the frame and draw
 * it. At drawing time the frame is chosen first, because the layers share the frame and xflip
 * found there. A racePosition of noPlace marks whoever isn't racing, which decides both how a
 * vehicle is drawn and whether its place is shown.
 */
#include "road_racing/vehicles/VehicleSprites.h"

#include "EditorPackage/RoadEditor/RoadRender.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "road_racing/AICarPackage/AICarType.h"

namespace {

// Positions in car_dobj_layers, which the lists of names below have to follow. A second wheel
// picture, where there is one, comes right after layer_Wheel.
constexpr size_t layer_Shadow = 0, layer_Base = 1, layer_Body = 2, layer_Wheel = 3;
constexpr int noPlace = -1;  // of whoever isn't in the race

void SetLayers(GameObj& vehicle, std::initializer_list<std::string_view> names, size_t markedLayer) {
    vehicle.car_dobj_layers.clear();
    // An empty name still takes up a slot, so the layers after it keep their positions.
    for (std::string_view name : names)
        vehicle.car_dobj_layers.push_back(name.empty() ? nullptr : GraphicObjects::GetDisplayObjByName(name));
    // The marked layer only tells how many frames need markers; it must be one of the names given.
    // A layer without a sprite yields empty lists.
    vehicle.dust_markers = GetCarDustMarkers(vehicle.car_dobj_layers[markedLayer]);
    vehicle.exhaust_markers = GetCarExhaustMarkers(vehicle.car_dobj_layers[markedLayer]);
}

// One vehicle in one picture.
struct Drawing {
    void Layer(size_t layer, double y, const ColorTransform* paint = nullptr) const {
        // Sets differ in length: traffic has three layers and so no wheel.
        if (layer >= vehicle.car_dobj_layers.size()) return;
        Sprite(vehicle.car_dobj_layers[layer], ToInt(vehicle.frame), y,
               {.scale = vehicle.scale, .xflip = vehicle.xflip, .colour = paint, .letsBikeThrough = isBulky});
    }

    void Sprite(DisplayObj* sprite, int frame, double y, const RoadRender::SpriteStyle& style) const {
        renderer.RenderBlockColorTransformNew(record, sprite, frame, vehicle.xpos, y, vehicle.zpos, style);
    }

    const GameObj& vehicle;
    const RoadDrawSegNew& record;
    RoadRender& renderer;
    bool isBulky = false;  // just overtaken, it would fill the picture
};

void RenderBody(const Drawing& draw, double y) {
    // The shadow stays on the ground while the rest is drawn at y, so the two part in a jump. Only
    // the body takes the paint.
    draw.Layer(layer_Shadow, draw.vehicle.GetGroundY());
    draw.Layer(layer_Base, y);
    draw.Layer(layer_Body, y, &draw.vehicle.carCT);
}

void RenderKneeSparks(const Drawing& draw) {
    constexpr double kneeX = 250, kneeY = -90;
    DisplayObj* spark = GraphicObjects::GetDisplayObjByName("fx_spark");
    if (!spark) return;
    const GameObj& bike = draw.vehicle;
    const int frame = spark->GetRandomFrame();
    draw.Sprite(spark, frame, bike.ypos,
                {.scale = bike.scale * Utils::RandBetweenFloat(1, 1.1),
                 .xoff = bike.xvel < 0 ? -kneeX : kneeX,
                 .yoff = kneeY});
}

// Its wheel turns, and on the ground beside the road it rattles.
void RenderPlayersBike(const Drawing& draw) {
    const GameObj& bike = draw.vehicle;
    const bool rattles = bike.IsOffEdge(bike.zpos) && !bike.isInAir;
    // One random height serves all the layers but the shadow, so that they shake together. The
    // faster the bike, the further it can be thrown up.
    const double y = bike.ypos - (rattles ? Utils::RandBetweenFloat(0, bike.zvel) : 0);
    RenderBody(draw, y);
    // The wheel goes through three looks as the bike advances: at 300 no wheel layer is drawn, at
    // 301 the first and at 302 the second.
    if (const int turn = ToInt(bike.zpos) % 3; turn > 0) draw.Layer(layer_Wheel + size_t(turn - 1), y);
    if (bike.isGainingTurboFromKnees) RenderKneeSparks(draw);
}

// The place of a rival who is near, blinking over its head.
void RenderPlace(const Drawing& draw) {
    constexpr double near = 50;
    constexpr int blink = 50;
    const GameObj& rival = draw.vehicle;
    const GameObj* player = GameVars::playerGO;
    // Near means less than 50 ahead of the player, or anywhere behind.
    if (!player || rival.racePosition == noPlace || rival.zpos >= player->zpos + near) return;
    // Shown in ticks 0 to 24 of every 50, and hidden in 25 to 49.
    if (GameVars::raceTimer % blink >= blink / 2) return;
    // The place is used as the frame of the sprite. Once the player has finished, the final places
    // are shown.
    const int place = GameVars::playerFinishedRace ? rival.finalRacePosition : rival.racePosition;
    draw.Sprite(GraphicObjects::GetDisplayObjByName("Popup_PlayerPositions"), place, rival.ypos,
                {.scale = rival.scale});
}

}  // namespace

void SetupPlayerCarFrames_SportBike(GameObj& vehicle) {
    SetLayers(vehicle, {"shadow", "player_base", "player_body", "wheel", "wheel2"}, layer_Shadow);
}

void SetupCarFrames_SportBike(GameObj& vehicle) {
    SetLayers(vehicle, {"shadow", "base", "body", "wheel", "wheel2"}, layer_Shadow);
}

void SetupAICarFrames(GameObj& vehicle) {
    const std::string& name = vehicle.aiCarType->clipBaseName;
    // The joined names live until this call is over, which is long enough because SetLayers only
    // looks the sprites up and keeps no name.
    SetLayers(vehicle, {name + "_shadow", name + "_base", name + "_body"}, layer_Shadow);
}

void SetupCarFrames(GameObj& vehicle) {
    SetLayers(vehicle, {"shadow", "player_base", "player_body", "wheel", "wheel2"}, layer_Base);
}

void SetupAICarFrames_NoSpecular(GameObj& vehicle) {
    // The same picture lies in two layers, so the painted one is drawn over the unpainted one.
    SetLayers(vehicle, {"", "bike", "bike", ""}, layer_Base);
}

void Paint(GameObj& vehicle, int colorIndex) {
    vehicle.carColorIndex = colorIndex;
    Utils::SetColorTransformFromIntArray(vehicle.carCT, GameVars::GetColorRGBArrayByIndex(colorIndex));
}

void RenderRoadPlayer(GameObj& vehicle, const RoadDrawSegNew& record, RoadRender& renderer) {
    if (!vehicle.visible) return;
    // Has to come before the drawing, since it sets the frame and the mirroring that the layers
    // use.
    if (vehicle.road_preRenderCallback) vehicle.road_preRenderCallback(vehicle.roadObj, record);
    const bool isCar = !vehicle.colFlag_isPlayer && vehicle.racePosition == noPlace;
    const Drawing draw{.vehicle = vehicle, .record = record, .renderer = renderer, .isBulky = isCar};
    if (vehicle.colFlag_isPlayer) {
        if (!vehicle.carUseSpinFrames) RenderPlayersBike(draw);
    } else {
        if (!vehicle.carUseSpinFrames) RenderBody(draw, vehicle.ypos);
        // The place is drawn also when spin frames keep the body from being drawn.
        RenderPlace(draw);
    }
    // Kept for sounds that are panned to where the vehicle is seen. An invisible vehicle returns
    // early and keeps its old position.
    renderer.GetScreenPosition(record, vehicle.xpos, vehicle.ypos, vehicle.zpos, vehicle.screenPosOutput);
}

// Draws whatever carUseSpinFrames says, and notes no position on the screen.
void RenderRoadPlayer_Traffic(GameObj& vehicle, const RoadDrawSegNew& record, RoadRender& renderer) {
    if (!vehicle.visible) return;
    if (vehicle.road_preRenderCallback) vehicle.road_preRenderCallback(vehicle.roadObj, record);
    RenderBody({.vehicle = vehicle, .record = record, .renderer = renderer, .isBulky = true}, vehicle.ypos);
}

void DrawAs(GameObj& vehicle, void (*render)(GameObj&, const RoadDrawSegNew&, RoadRender&),
            void (*chooseFrame)(GameObj&)) {
    // Both functions hold the vehicle by reference, so it must stay at its address as long as they
    // can be called.
    vehicle.roadRenderFunction = [&vehicle, render](RoadObj&, const RoadDrawSegNew& record,
                                                    RoadRender& renderer) {
        render(vehicle, record, renderer);
    };
    // Without a chooser, a callback that was set earlier stays in place.
    if (chooseFrame)
        vehicle.road_preRenderCallback = [&vehicle, chooseFrame](RoadObj&, const RoadDrawSegNew&) {
            chooseFrame(vehicle);
        };
    // Whoever takes part in the race must be given a place after this call, not before.
    vehicle.racePosition = noPlace;
}

void InitGhostPlayer(GameObj& ghost) {
    ghost.is3DObject = true;
    SetupCarFrames(ghost);
    // With no chooser the ghost's frame isn't changed by drawing. Without a place it is treated as
    // a car, unless it is flagged as the player.
    DrawAs(ghost, RenderRoadPlayer, nullptr);
}
