// Small sprites are packed on pages that many share; large ones have a page for each frame. Any level may
// show all that is packed, except for what is placed in it. Of that and of the large sprites it gets only
// what it uses.
#include "game/flow/LevelPages.h"

#include <algorithm>
#include <functional>
#include <map>
#include <ranges>
#include <set>
#include <string_view>
#include <utility>
#include <vector>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpuTex.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"

namespace {

using Sprites = std::set<const DisplayObj*>;
using Textures = std::set<const gpuTex*>;
using Areas = std::map<const gpuTex*, double>;  // of what is placed in a level, as large as it is there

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

Sprites GetPlaceableSprites() {
    Sprites sprites;
    for (int i = 0; const BillboardDef* billboard = RoadData::GetBillboardByIndex(i); ++i)
        AddSpritesOf(*billboard, sprites);
    if (Game::isRoadGame) return sprites;  // its other objects come and go
    for (const auto& definition : PhysObjs::objectDefs.list)
        for (const PhysObj_Graphic& graphic : definition->graphics)
            sprites.insert(GraphicObjects::GetDisplayObjByName(graphic.graphicName));
    return sprites;
}

Sprites GetSpritesOfAllLevels() {
    const Sprites placeable = GetPlaceableSprites();
    Sprites sprites;
    for (const auto& sprite : GraphicObjects::displayObjs)
        if (sprite && IsPacked(*sprite) && !placeable.contains(sprite.get())) sprites.insert(sprite.get());
    for (const std::string_view name : largeSpritesOfAllLevels)
        sprites.insert(GraphicObjects::GetDisplayObjByName(name));
    return sprites;
}

void AddArea(const DisplayObjFrame& picture, double scale, Areas& areas) {
    const double shown = scale * picture.modifierOneOverScale;
    areas[picture.gpuTexture] += picture.sourceRect.width * picture.sourceRect.height * shown * shown;
}

void AddGround(Textures& textures) {
    textures.insert(Game::backDOF->gpuTexture);
    for (const char* ground : {"Fill", "SurfaceTextures"})
        if (const DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(ground))
            textures.insert(sprite->GetTexture(Game::currentBackground));
}

void AddObjects(Sprites& sprites, Textures& ground, Areas& areas) {
    const DisplayObj* fill = GraphicObjects::GetDisplayObjByName("Fill");
    for (const auto* objects : {&GameObjects::objs, &GameObjects::staticObjs})
        for (const auto& go : *objects) {
            if (!go->active) continue;  // left over from another level
            for (const DisplayObj* sprite : {go->dobj, go->dobj1, go->dobj2, go->dobj3})
                sprites.insert(sprite);
            const DisplayObjFrame* picture = go->dobj ? go->dobj->GetFrame(ToInt(go->frame)) : nullptr;
            if (!picture) continue;
            if (go->dobj == fill)
                ground.insert(picture->gpuTexture);
            else
                AddArea(*picture, go->scale, areas);
        }
}

void AddRoad(const Road& road, Sprites& sprites, Textures& ground, Areas& areas) {
    if (const DisplayObj* horizons = GraphicObjects::GetDisplayObjByName("roller_bg"))
        ground.insert(horizons->GetTexture(GameVars::currentBackgroundFrame - 1));

    for (const RoadSeg& segment : road.roadSegs) {
        if (const RoadSurfaceDef* surface = RoadData::GetRoadSurfaceDefByIndex(segment.surfaceIndex))
            ground.insert(surface->GetGpuTexture());
        for (const int side : {segment.edgeIndexL, segment.edgeIndexR})
            if (const RoadEdgeDef* edge = RoadData::GetEdgeDefByIndex(side))
                ground.insert(edge->GetGpuTexture());
        for (const RoadObj& obj : segment.objs) {
            const BillboardDef* billboard = obj.billboard;
            if (!billboard) continue;
            AddSpritesOf(*billboard, sprites);
            if (const auto* picture = billboard->dobj ? billboard->dobj->GetFrame(billboard->frame) : nullptr)
                AddArea(*picture, obj.scale * billboard->origScale, areas);
        }
    }
}

// The pages with most of what is placed in the level, as far as the memory goes that they may take.
void AddMainPages(const Areas& areas, Textures& pages) {
    std::vector<std::pair<double, const gpuTex*>> largestFirst;
    for (const auto& [page, area] : areas)
        if (page && !page->isBackground) largestFirst.emplace_back(area, page);
    std::ranges::sort(largestFirst, std::greater(), &std::pair<double, const gpuTex*>::first);

    int texelsLeft = 2048 * 2048;
    for (const auto& [area, page] : largestFirst) {
        if (area < largestFirst.front().first / 8) break;  // not worth its memory
        const int texels = page->width * page->height;
        if (texels > texelsLeft) continue;
        texelsLeft -= texels;
        pages.insert(page);
    }
}

// It lies still over a race, which has the memory already that it would take without compression.
void KeepPauseBackgroundPacked() {
    if (const DisplayObj* background = GraphicObjects::GetDisplayObjByName("bg"))
        if (gpuTex* texture = background->GetTexture(0)) texture->isBackground = false;
}

}  // namespace

void LevelPages::MakeReady() {
    KeepPauseBackgroundPacked();
    Sprites sprites = GetSpritesOfAllLevels();  // with all their frames
    Textures textures;
    Areas areas;
    if (Game::isRoadGame) {
        AddRoad(GameRoad::road, sprites, textures, areas);
    } else {
        AddGround(textures);
        AddObjects(sprites, textures, areas);
    }

    Textures coverMuch = textures;
    AddMainPages(areas, coverMuch);
    for (const char* display : {"Component_Hud_Places", "Component_Hud_TouchButtons"})
        if (const DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(display))
            coverMuch.insert(sprite->GetTexture(0));

    sprites.erase(nullptr);  // each game has only its own art
    for (const DisplayObj* sprite : sprites)
        for (const DisplayObjFrame& frame : sprite->frames) textures.insert(frame.gpuTexture);
    TexturePages::KeepOnly(textures, coverMuch);
}
