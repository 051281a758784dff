/*
 * Animates and draws two short-lived popups, and passes points on to the game's score. The Init
 * functions set up an object and hang update and render functions on it, which then run it until
 * it removes itself. The seconds popup moves in screen coordinates, while the score plate stands
 * in the level and has its texts placed through the camera.
 */
#include "modes2d/things/pickups/ScorePopups.h"

#include <algorithm>

#include "core/Utils.h"
#include "game/GameVars.h"
#include "modes2d/things/Things.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "render/TextPackage/TextRenderer.h"
#include "shell/Game.h"

namespace {

enum State { Shrinking, Rising };

void UpdatePlusSeconds(GameObj& go) {
    if (go.state == Shrinking) {
        go.scale -= 0.1;
        if (go.scale <= 1) go.state = Rising;
        return;
    }
    // The speed grows from -2 by -0.1 an update, so it leaves ever faster. The limit of -10 lies a
    // little above the top of the screen.
    go.ypos += go.yvel;
    go.yvel += go.yacc;
    if (go.ypos < -10) go.RemoveObject();
}

void RenderPlusSeconds(const GameObj& go) {
    go.RenderDispObjNormally(false);
}

void UpdateScoreText(GameObj& go) {
    if (go.PlayAnimation()) go.RemoveObject();
}

void RenderScoreText(const GameObj& go, const ScoreText& texts) {
    constexpr double halfLine = 12, textScale = 0.6;
    go.RenderDispObjNormally();
    const auto [x, y] = Game::camera.ToScreen(go.xpos, go.ypos);
    TextRenderer::RenderAt(0, x, y - halfLine, texts.text1, 0, textScale);
    TextRenderer::RenderAt(0, x, y + halfLine, texts.text2, 0, textScale);
}

}  // namespace

void InitPlusSeconds(GameObj& go, int seconds) {
    go.renderFunction = [&go] { RenderPlusSeconds(go); };
    go.updateFunction = [&go] { UpdatePlusSeconds(go); };
    go.NeverClip();
    Things::SetSprite(go, "PlusSeconds");
    // Frames count from 0: 1 second gives frame 0, 3 or more give frame 2. There is no lower
    // limit, so `seconds` must be at least 1.
    go.frame = std::min(seconds - 1, 2);
    go.state = Shrinking;
    go.scale = 2;
    go.yvel = -2;
    go.yacc = -0.1;
    go.dir = Utils::RandBetweenFloat(-0.2, 0.2);
}

void InitScoreText(GameObj& go, const std::string& text, int points) {
    // The object keeps the texts, and the render function holds a reference to them, so they must
    // stay in place as long as it does.
    const ScoreText& texts = go.kind.Add(ScoreText{text, std::to_string(points) + " PTS"});
    Things::SetSprite(go, "scoreText");
    go.updateFunction = [&go] { UpdateScoreText(go); };
    go.renderFunction = [&go, &texts] { RenderScoreText(go, texts); };
}

void AddScore(int points) {
    GameVars::AddScore(points);
}
