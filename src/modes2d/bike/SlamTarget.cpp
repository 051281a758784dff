#include "modes2d/bike/SlamTarget.h"

#include <cmath>

#include "modes2d/bike/SidePlayer.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"

void SlamTarget::UpdateSlamTarget(const GameObj& owner) {
    constexpr double reach = 250, leastHeight = 100;
    const SidePlayer* player = SidePlayer::Find();
    isSlamTarget = player && player->canSlam && std::abs(player->go->xpos - owner.xpos) <= reach &&
                   player->go->ypos <= owner.ypos - leastHeight;
}

void SlamTarget::RenderSlamTarget(const GameObj& owner) const {
    if (isSlamTarget)
        owner.RenderDispObjAt(owner.xpos, owner.ypos, GraphicObjects::GetDisplayObjByName("SlamTarget"), 0);
}
