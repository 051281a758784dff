// The route of a run: four stages, one of each column.
#include <algorithm>
#include <array>

#include "game/GameVars.h"
#include "level/Levels.h"

namespace {

// Each row holds a stage and the two it can lead to: from 4 the run goes on to 7 or 8. Nodes from
// 10 on have no row, which ends the run after four stages.
constexpr std::array<GameVars::RaceMapNode, 10> race_map_paths{{
    {0, 1, 2},
    {1, 3, 4},
    {2, 4, 5},
    {3, 6, 7},
    {4, 7, 8},
    {5, 8, 9},
    {6, 10, 10},
    {7, 11, 11},
    {8, 12, 12},
    {9, 13, 13},
}};

}  // namespace

void GameVars::InitRace() {
    currentScore = 0;
    raceScore = 0;
    map_currentNode = 0;
    race_player_path.clear();
}

const GameVars::RaceMapNode* GameVars::FindPathsShapeByNode(int node) {
    const auto found = std::ranges::find(race_map_paths, node, &RaceMapNode::node);
    return found == race_map_paths.end() ? nullptr : &*found;
}

void GameVars::Race_LevelComplete(bool direction, double distance) {
    const RaceMapNode* stage = FindPathsShapeByNode(map_currentNode);
    // Levels ridden outside the route don't move it. Since the node moves on below, a second call
    // for the same stage changes nothing either.
    if (!stage || Levels::currentIndex != map_currentNode) return;
    race_player_path.push_back({direction, distance});
    map_currentNode = direction ? stage->pathBNode : stage->pathANode;
}

void GameVars::Race_GetLevelIndex() {
    Levels::currentIndex = map_currentNode;
}
