#include "modes2d/things/breakables/LoosePiece.h"

#include <numbers>

#include "core/Utils.h"
#include "modes2d/things/Things.h"
#include "modes2d/things/breakables/BreakablePieces.h"
#include "objects/GameObj.h"

namespace {

void UpdateBreakable_Piece(GameObj& go) {
    go.xpos += go.xvel;
    go.ypos += go.yvel;
    go.yvel += 0.3;
    go.dir += go.rotVel;
    if (Things::CountDown(go.timer)) go.RemoveObject();
    go.alpha = go.timer / go.timerMax;
}

}  // namespace

void InitBreakable_Piece(GameObj& go, const BreakablePieceDef& piece, const GameObj& whole) {
    Things::SetSprite(go, piece.objname);
    const Point place = whole.GetPlacement().Apply({piece.x, piece.y});
    go.xpos = place.x;
    go.ypos = place.y;
    go.dir = whole.dir;
    go.scale = whole.scale;
    go.xflip = whole.xflip;
}

void PostInitBreakable_Piece(GameObj& go) {
    const Vec thrown{Utils::RandBetweenFloat(-std::numbers::pi / 2, 0), Utils::RandBetweenFloat(10, 15)};
    go.xvel = thrown.X();
    go.yvel = thrown.Y();
    go.rotVel = Utils::RandBetweenFloat(0.1, 0.2);
    if (!Utils::RandBool()) go.rotVel = -go.rotVel;
    go.timer = go.timerMax = Utils::RandBetweenInt(30, 40);
    go.updateFunction = [&go] { UpdateBreakable_Piece(go); };
}
