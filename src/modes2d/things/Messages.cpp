#include "modes2d/things/Messages.h"

#include <algorithm>

#include "modes2d/things/Things.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "shell/Game.h"

namespace {

void UpdateTextMessage(GameObj& go) {
    go.yvel -= 0.02;
    go.ypos += go.yvel;
    if (Things::CountDown(go.timer)) go.RemoveObject();
}

// Its size swings about 1, ever more slowly.
struct ScoreOverlay {
    double scaleVel = 0.1, scaleAcc = 0.01, scaleMax = 0.1;
};

void UpdateScoreOverlay(GameObj& go, ScoreOverlay& swing) {
    go.yvel -= 0.002;
    go.ypos += go.yvel;
    go.scale += swing.scaleVel;
    if (go.scale > 1) swing.scaleVel -= swing.scaleAcc;
    if (go.scale < 1) swing.scaleVel += swing.scaleAcc;
    swing.scaleVel = std::clamp(swing.scaleVel, -swing.scaleMax, swing.scaleMax);
    swing.scaleMax *= 0.95;
    if (swing.scaleMax <= 0.01) go.RemoveObject();
}

void RenderScoreOverlay(const GameObj& go) {
    go.RenderDispObjNormally();
}

void UpdateMessage(GameObj& go) {
    constexpr Point onScreen{320, 100};
    go.xpos = Game::camera.x + onScreen.x;
    go.ypos = Game::camera.y + onScreen.y;
    if (Things::CountDown(go.timer)) go.RemoveObject();
}

}  // namespace

void InitTextMessage(GameObj& go, const std::string& text) {
    go.kind.Add(TextMessage{text});
    go.updateFunction = [&go] { UpdateTextMessage(go); };
    go.renderFunction = [] {};
    go.timer = 50;
    go.zpos = -1000;
    go.zvel = 0.1;
}

void InitScoreOverlay(GameObj& go, int frame) {
    Things::SetSprite(go, "ScoreText");
    go.frame = frame;
    go.ypos -= 50;
    go.scale = 0;
    go.updateFunction = [&go, swing = ScoreOverlay{}]() mutable { UpdateScoreOverlay(go, swing); };
    go.renderFunction = [&go] { RenderScoreOverlay(go); };
}

void InitMessage(GameObj& go, int frame) {
    Things::SetSprite(go, "StartRaceText");
    go.frame = frame;
    go.timer = 48;
    go.updateFunction = [&go] { UpdateMessage(go); };
}

void ShowHealthBar(GameObj& go) {
    go.healthBarTimer = int(Defs::fps);
}

void SetMarkerPos(GameObj& marker, double x, double y) {
    if (!marker.visible) {
        marker.xpos = x;
        marker.ypos = y;
    }
    marker.toPosX = x;
    marker.toPosY = y;
    marker.visible = true;
}
