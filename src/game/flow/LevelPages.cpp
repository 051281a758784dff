// Small sprites are packed on pages that many share; large ones have a page for each frame. Any level may
// show all that is packed, except for scenery. Of scenery and of the large sprites it gets only what it uses.
#include "game/flow/LevelPages.h"

#include <algorithm>
#include <map>
#include <ranges>
#include <set>
#include <string_view>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "game/GameVars.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePages.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

using Sprites = std::set<const DisplayObj*>;
using Textures = std::set<const gpuTex*>;

// The bike and its nitro; the side view's ground, ropes and hint.
constexpr std::string_view largeSpritesOfAllLevels[] = {
    "player_base", "player_body",     "wheel",     "wheel2",        "overlay_turbo",
    "Fill",        "SurfaceTextures", "whiteRect", "TutorialPopup",
};

bool IsPacked(const DisplayObj& sprite) {
    for (const auto& [name, rule] : PreparingData::modifyList | std::views::reverse)
        if (name == sprite.origName) return !rule->IsSeparateTexture();
    return true;
}

void AddSpritesOf(const BillboardDef& billboard, Sprites& sprites) {
    sprites.insert(billboard.dobj);
    for (const BillboardPart& part : billboard.parts) sprites.insert(part.dobj);
}

Sprites GetSpritesOfAllLevels() {
    Sprites scenery, sprites;
    for (int i = 0; const BillboardDef* billboard = RoadData::GetBillboardByIndex(i); ++i)
        AddSpritesOf(*billboard, scenery);
    for (const auto& sprite : GraphicObjects::displayObjs)
        if (sprite && IsPacked(*sprite) && !scenery.contains(sprite.get())) sprites.insert(sprite.get());
    for (const std::string_view name : largeSpritesOfAllLevels)
        sprites.insert(GraphicObjects::GetDisplayObjByName(name));
    return sprites;
}

void AddGround(Textures& textures) {
    textures.insert(Game::backDOF->gpuTexture);
    for (const char* ground : {"Fill", "SurfaceTextures"})
        if (const DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(ground))
            textures.insert(sprite->GetTexture(Game::currentBackground));
}

void AddRoad(const Road& road, Sprites& sprites, Textures& textures) {
    if (const DisplayObj* horizons = GraphicObjects::GetDisplayObjByName("roller_bg"))
        textures.insert(horizons->GetTexture(GameVars::currentBackgroundFrame - 1));

    for (const RoadSeg& segment : road.roadSegs) {
        if (const RoadSurfaceDef* surface = RoadData::GetRoadSurfaceDefByIndex(segment.surfaceIndex))
            textures.insert(surface->GetGpuTexture());
        for (const int side : {segment.edgeIndexL, segment.edgeIndexR})
            if (const RoadEdgeDef* edge = RoadData::GetEdgeDefByIndex(side))
                textures.insert(edge->GetGpuTexture());
        for (const RoadObj& obj : segment.objs)
            if (obj.billboard) AddSpritesOf(*obj.billboard, sprites);
    }
}

// The page with most of what stands beside the road, as large as it stands there.
const gpuTex* FindMainPage(const Road& road) {
    std::map<const gpuTex*, double> areas;
    for (const RoadSeg& segment : road.roadSegs)
        for (const RoadObj& obj : segment.objs) {
            const BillboardDef* billboard = obj.billboard;
            const DisplayObjFrame* picture =
                billboard && billboard->dobj ? billboard->dobj->GetFrame(billboard->frame) : nullptr;
            if (!picture) continue;
            const double scale = obj.scale * billboard->origScale * picture->modifierOneOverScale;
            areas[picture->gpuTexture] +=
                picture->sourceRect.width * picture->sourceRect.height * scale * scale;
        }
    const auto main = std::ranges::max_element(areas, {}, [](const auto& entry) { return entry.second; });
    return main == areas.end() ? nullptr : main->first;
}

}  // namespace

void LevelPages::MakeReady() {
    Sprites sprites = GetSpritesOfAllLevels();  // with all their frames
    Textures textures;
    if (Game::isRoadGame)
        AddRoad(GameRoad::road, sprites, textures);
    else
        AddGround(textures);

    Textures coverMuch = textures;
    if (Game::isRoadGame) coverMuch.insert(FindMainPage(GameRoad::road));
    if (const DisplayObj* display = GraphicObjects::GetDisplayObjByName("Component_Hud_Places"))
        coverMuch.insert(display->GetTexture(0));

    sprites.erase(nullptr);  // each game has only its own art
    for (const DisplayObj* sprite : sprites)
        for (const DisplayObjFrame& frame : sprite->frames) textures.insert(frame.gpuTexture);
    TexturePages::KeepOnly(textures, coverMuch);
}
