/*
 * Makes an object at another's position and gives it a sprite, found by name.
 */
#include "road_racing/effects/Effects.h"

#include "objects/GameObjects.h"
#include "render/TexturePackage/GraphicObjects.h"

GameObj& AddEffectAt(const GameObj& source) {
    return GameObjects::AddObj(source.xpos, source.ypos, source.zpos);
}

void ShowSprite(GameObj& effect, std::string_view spriteName) {
    effect.is3DObject = true;
    effect.dobj = GraphicObjects::GetDisplayObjByName(spriteName);
    effect.frame = 0;
}

void ShowRandomFrameOf(GameObj& effect, std::string_view spriteName) {
    ShowSprite(effect, spriteName);
    // ShowSprite must have run first, as it sets dobj; when that is null, frame stays 0.
    if (effect.dobj) effect.frame = effect.dobj->GetRandomFrame();
}
