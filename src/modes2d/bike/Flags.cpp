// The flags at both ends of a track. Each lays a line on the floor and sets a post beside the track.
#include "game/GameVars.h"
#include "objects/InitFunctions.h"
#include "shell/Game.h"

namespace {

constexpr double postInward = 130, postRaise = 4;
constexpr double lineDepth = 75, postDepth = 100;

void AddPiece(const char* definitionName, double x, double y, double z) {
    if (GameObj* piece = Game::AddGameObjectAt(definitionName, x, y, 0, 1)) piece->zpos = z;
}

void InitStartFlag(GameObj& go) {
    AddPiece("startline_floorline", go.xpos, go.ypos, lineDepth);
    AddPiece("startline_post", go.xpos + postInward, go.ypos - postRaise, postDepth);
}

void InitEndFlag(GameObj& go) {
    GameVars::endFlagGO = &go;
    GameVars::endX = GameVars::endpost_xpos = go.xpos;
    AddPiece("endline_floorline", go.xpos, go.ypos, lineDepth);
    AddPiece("finishline_post", go.xpos - postInward, go.ypos - postRaise, postDepth);
}

}  // namespace

const InitFunctions flagFunctions{{"InitStartFlag", InitStartFlag}, {"InitEndFlag", InitEndFlag}};
