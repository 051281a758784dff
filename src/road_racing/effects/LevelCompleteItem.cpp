/*
 * Moves an item from shown to fading or springing and, on each update, writes its alpha, and while
 * it springs the scale, to the clip. Both requests act only on an item that is still shown, so
 * InitLevelCompleteItem has to run before them.
 */
#include "road_racing/effects/LevelCompleteItem.h"

#include <algorithm>
#include <utility>

#include "core/Ease.h"
#include "objects/GameObj.h"
#include "platform/display/DisplayClip.h"

namespace {

constexpr int item_Shown = 0, item_Fading = 1, item_Springing = 2;

// Either takes 20 ticks.
void RenderLevelCompleteItem(GameObj& item, DisplayClip& clip) {
    constexpr double step = 0.05;
    if (item.state == item_Fading) item.alpha = std::max(item.alpha - step, 0.0);
    if (item.state == item_Springing) {
        item.timer = std::min(item.timer + step, 1.0);
        // Sets the scale outright, so whatever scale the clip had is lost.
        clip.scaleX = clip.scaleY = 1 + 0.5 * Ease::Spring_Out(item.timer);
    }
    clip.alpha = item.alpha;
}

}  // namespace

void InitLevelCompleteItem(GameObj& item, std::shared_ptr<DisplayClip> renderClip) {
    item.state = item_Shown;
    item.alpha = 1;
    item.updateFunction = [&item, clip = std::move(renderClip)] { RenderLevelCompleteItem(item, *clip); };
}

void LevelCompleteItem_InitFadeOff(GameObj& item) {
    if (item.state == item_Shown) item.state = item_Fading;
}

void LevelCompleteItem_InitFinal(GameObj& item) {
    if (item.state != item_Shown) return;
    item.state = item_Springing;
    item.timer = 0;
}
