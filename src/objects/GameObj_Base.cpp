#include "objects/GameObj_Base.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <utility>

#include "core/Defs.h"
#include "objects/InitFunctions.h"

void GameObj_Base::Init(int newType) {
    static_cast<GameObj_Slots&>(*this) = {};
    static_cast<GameObj_Fields&>(*this) = {};
    ClearColFlags();
    type = newType;
}

void GameObj_Base::ClearColFlags() {
    static_cast<GameObj_ColFlags&>(*this) = {};
}

bool GameObj_Base::Switch_IsInContactList(const GameObj* other) const {
    return std::ranges::find(switchContactList, other) != switchContactList.end();
}

void GameObj_Base::Switch_RemoveFromContactList(const GameObj* other) {
    const auto found = std::ranges::find(switchContactList, other);
    if (found != switchContactList.end()) switchContactList.erase(found);
}

bool GameObj_Base::GetFlagByName(std::string_view fieldName) const {
    using Go = GameObj_Base;
    static const std::map<std::string_view, bool Go::*> flags{
        {"colFlag_isPlayer", &Go::colFlag_isPlayer},
        {"colFlag_canHitPlayer", &Go::colFlag_canHitPlayer},
        {"colFlag_isPhysObj", &Go::colFlag_isPhysObj},
        {"colFlag_isGoPhysObj", &Go::colFlag_isGoPhysObj},
        {"colFlag_isBall", &Go::colFlag_isBall},
        {"colFlag_canBePickedUp", &Go::colFlag_canBePickedUp},
        {"colFlag_isSwitch", &Go::colFlag_isSwitch},
        {"colFlag_isEnemy", &Go::colFlag_isEnemy},
        {"colFlag_jumpon", &Go::colFlag_jumpon},
        {"colFlag_playercanbekilled", &Go::colFlag_playercanbekilled},
        {"colFlag_killPlayer", &Go::colFlag_killPlayer},
        {"colFlag_dontDamagePlayer", &Go::colFlag_dontDamagePlayer},
        {"colFlag_canBeShot", &Go::colFlag_canBeShot},
        {"colFlag_isBullet", &Go::colFlag_isBullet},
        {"colFlag_isEnemyBullet", &Go::colFlag_isEnemyBullet},
        {"colFlag_isPlatform", &Go::colFlag_isPlatform},
        {"colFlag_isPowerup", &Go::colFlag_isPowerup},
        {"colFlag_isBouncyPad", &Go::colFlag_isBouncyPad},
        {"colFlag_isCheckpoint", &Go::colFlag_isCheckpoint},
        {"colFlag_isShop", &Go::colFlag_isShop},
        {"colFlag_isHose", &Go::colFlag_isHose},
        {"colFlag_isRemovable", &Go::colFlag_isRemovable},
        {"active", &Go::active},
        {"killed", &Go::killed},
        {"visible", &Go::visible},
        {"xflip", &Go::xflip},
        {"isAwake", &Go::isAwake},
        {"isRacer", &Go::isRacer},
        {"isPhysObj", &Go::isPhysObj},
        {"isPolyObject", &Go::isPolyObject},
        {"isJointObj", &Go::isJointObj},
        {"isInAir", &Go::isInAir},
        {"is3DObject", &Go::is3DObject},
        {"touchedPlayer", &Go::touchedPlayer},
        {"switchFlag", &Go::switchFlag},
        {"updateInWalkthrough", &Go::updateInWalkthrough},
        {"sortByY", &Go::sortByY},
    };
    const auto found = flags.find(fieldName);
    return found != flags.end() && this->*found->second;
}

void GameObj_Base::Update() {
    if (keepAwakeFunction) keepAwakeFunction();
    if (updateFunction) updateFunction();
}

void GameObj_Base::RemoveObject(Slot onRemove) {
    if (onRemove) removeFunction = std::move(onRemove);
    killed = true;
}

Placement GameObj_Base::GetPlacement() const {
    Placement placement{{xpos, ypos}, dir, scale, xflip};
    placement.origin = placement.Apply(-pivot);
    return placement;
}

double GameObj_Base::GetFacing() const {
    return xflip ? dir + std::numbers::pi : dir;
}

void GameObj_Base::SetFacing(double direction) {
    dir = xflip ? direction - std::numbers::pi : direction;
}

bool GameObj_Base::IsInWorld(double margin) const {
    return xpos >= -margin && ypos >= -margin && xpos <= Defs::displayarea_w + margin &&
           ypos <= Defs::displayarea_h + margin;
}

double GameObj_Base::GetDirBetween(double x0, double y0, double x1, double y1) {
    return std::atan2(y1 - y0, x1 - x0);
}

void GameObj_Base::GetVelFromDir(double speed) {
    xvel = std::cos(dir) * speed;
    yvel = std::sin(dir) * speed;
}

void GameObj_Base::GameObj_InitInvisible() {
    visible = false;
}

void GameObj_Base::GameObj_InitCycleAnim() {
    frameVel = 1;
    updateFunction = [this] { GameObj_UpdateCycleAnim(); };
}

void GameObj_Base::InitSortByY() {
    sortByY = true;
}

const InitFunctions commonFunctions{
    {"GameObj_InitCycleAnim", &GameObj::GameObj_InitCycleAnim},
    {"GameObj_InitInvisible", &GameObj::GameObj_InitInvisible},
    {"InitSortByY", &GameObj::InitSortByY},
};
