// What lies over the whole picture of a level: rain, and the bars of a wide screen.
#include "core/Defs.h"
#include "core/Utils.h"
#include "objects/InitFunctions.h"
#include "render/TexturePackage/DisplayObj.h"

namespace {

void RenderRain(GameObj& go) {
    constexpr int drops = 20;
    if (!go.dobj) return;
    for (int i = 0; i < drops; ++i) {
        const double x = Utils::RandBetweenFloat(0, Defs::displayarea_w);
        const double y = Utils::RandBetweenFloat(0, Defs::displayarea_h);
        go.frame = go.dobj->GetRandomFrame();
        go.RenderDispObjAt(x, y, go.dobj, ToInt(go.frame), {.useCamera = false});
    }
}

// It rains all over the level, wherever the object was put.
void InitRain(GameObj& go) {
    go.NeverClip();
    go.renderFunction = [&go] { RenderRain(go); };
}

enum WidescreenState { Growing, Holding, Shrinking, Done };
constexpr double barHeight = 100, movingTicks = 30, holdingTicks = 7 * Defs::fps;

// `ypos` is the height of the bars.
void UpdateWidescreen(GameObj& go) {
    if (go.state == Done) return;
    go.timer += go.state == Growing ? 1 : -1;
    if (go.state != Holding) go.ypos = barHeight * std::pow(go.timer / go.timerMax, 2);

    if (go.state == Growing && go.timer >= go.timerMax) {
        go.state = Holding;
        go.timer = holdingTicks;
    } else if (go.state == Holding && go.timer <= 0) {
        go.state = Shrinking;
        go.timer = go.timerMax;
    } else if (go.state == Shrinking && go.timer <= 0) {
        go.state = Done;
    }
}

void InitWidescreen(GameObj& go) {
    go.state = Growing;
    go.timerMax = movingTicks;
    go.updateFunction = [&go] { UpdateWidescreen(go); };
    go.renderFunction = [] {};  // it only keeps the time
}

}  // namespace

const InitFunctions screenEffectFunctions{{"InitRain", InitRain}, {"InitWidescreen", InitWidescreen}};
