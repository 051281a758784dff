#include "game/flow/LevelPages.h"

#include <algorithm>
#include <set>
#include <string_view>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "game/GameVars.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePages.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

using Textures = std::set<const gpuTex*>;

// Of these a level shows only what its road or its backdrop names.
constexpr std::string_view spritesOfPlaces[] = {
    "roller_bg", "roadtex", "sidetex", "backdrops", "objects_city", "objects_desert", "objects_grassland"};

bool MayShowInAnyLevel(std::string_view sprite) {
    if (sprite.starts_with("Component_Hud_")) return true;
    if (sprite == "overlay_drafting") return false;  // no stage has slipstreams
    const bool isOfMenus = sprite.starts_with("Component_") || sprite.starts_with("Menu_") || sprite == "bg";
    return !isOfMenus && std::ranges::count(spritesOfPlaces, sprite) == 0;
}

void AddAllFrames(const DisplayObj* sprite, Textures& textures) {
    if (!sprite) return;
    for (const DisplayObjFrame& frame : sprite->frames) textures.insert(frame.gpuTexture);
}

void AddRoad(const Road& road, Textures& textures) {
    if (const DisplayObj* horizons = GraphicObjects::GetDisplayObjByName("roller_bg"))
        textures.insert(horizons->GetTexture(GameVars::currentBackgroundFrame - 1));

    std::set<const DisplayObj*> billboards;
    for (const RoadSeg& segment : road.roadSegs) {
        if (const RoadSurfaceDef* surface = RoadData::GetRoadSurfaceDefByIndex(segment.surfaceIndex))
            textures.insert(surface->GetGpuTexture());
        for (const int side : {segment.edgeIndexL, segment.edgeIndexR})
            if (const RoadEdgeDef* edge = RoadData::GetEdgeDefByIndex(side))
                textures.insert(edge->GetGpuTexture());
        for (const RoadObj& obj : segment.objs)
            if (obj.billboard) billboards.insert(obj.billboard->dobj);
    }
    for (const DisplayObj* sprite : billboards) AddAllFrames(sprite, textures);
}

}  // namespace

void LevelPages::MakeReady() {
    Textures textures;
    for (const auto& sprite : GraphicObjects::displayObjs)
        if (sprite && MayShowInAnyLevel(sprite->origName)) AddAllFrames(sprite.get(), textures);
    if (Game::isRoadGame)
        AddRoad(GameRoad::road, textures);
    else if (Game::backDOF)
        textures.insert(Game::backDOF->gpuTexture);
    TexturePages::KeepOnly(textures);
}
