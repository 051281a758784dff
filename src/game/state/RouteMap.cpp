/*
 * Builds the map of a run and finds the player's current node on it. A new run lays out the map
 * and empties the path; each finished stage adds a choice, and the node is then worked out again
 * from the whole path. Race_GetLevelIndex copies that node to the current level. It has to come
 * after Race_LevelComplete, which reads the current level as the stage that has just ended.
 */
#include "game/state/RouteMap.h"

#include <algorithm>

#include "game/GameVars.h"
#include "level/Levels.h"

namespace {

std::vector<RouteMap::RaceMapNode> race_map_paths;

void AddPathsShape(int node, std::string_view pathA, int pathANode, std::string_view pathB, int pathBNode) {
    race_map_paths.push_back({node, pathA, pathANode, pathB, pathBNode});
}

// Neighbouring nodes share a target, so different routes can meet: node 1 by its right branch and
// node 2 by its left one both lead to 4. Nodes 6 to 9 lead to a single end each, whichever side is
// taken. The old rows are cleared first, or each new run would add them again.
void LayOutTheMap() {
    race_map_paths.clear();
    AddPathsShape(0, "blob_A1,blob_A2,blob_A3,blob_A4,blob_A5,blob_A6", 1,
                  "blob_A1,blob_A2,blob_A3,blob_A7,blob_A8,blob_A9", 2);
    AddPathsShape(1, "blob_B1,blob_B2,blob_B3,blob_B4,blob_B5,blob_B6", 3,
                  "blob_B1,blob_B2,blob_B3,blob_B7,blob_B8,blob_B9", 4);
    AddPathsShape(2, "blob_B10,blob_B11,blob_B12,blob_B13,blob_B8,blob_B9", 4,
                  "blob_B10,blob_B11,blob_B12,blob_B14,blob_B15,blob_B16", 5);
    AddPathsShape(3, "blob_C1,blob_C2,blob_C3,blob_C4,blob_C5,blob_C6", 6,
                  "blob_C1,blob_C2,blob_C3,blob_C7,blob_C8,blob_C9", 7);
    AddPathsShape(4, "blob_C10,blob_C11,blob_C12,blob_C13,blob_C8,blob_C9", 7,
                  "blob_C10,blob_C11,blob_C12,blob_C14,blob_C15,blob_C16", 8);
    AddPathsShape(5, "blob_C18,blob_C19,blob_C20,blob_C17,blob_C15,blob_C16", 8,
                  "blob_C18,blob_C19,blob_C20,blob_C21,blob_C22,blob_C23", 9);
    AddPathsShape(6, "blob_D1,blob_D2,blob_D3,blob_D4,blob_D5,blob_D6", 10,
                  "blob_D1,blob_D2,blob_D3,blob_D4,blob_D5,blob_D6", 10);
    AddPathsShape(7, "blob_D7,blob_D8,blob_D9,blob_D10,blob_D11,blob_D12", 11,
                  "blob_D7,blob_D8,blob_D9,blob_D10,blob_D11,blob_D12", 11);
    AddPathsShape(8, "blob_D13,blob_D14,blob_D15,blob_D16,blob_D17,blob_D18", 12,
                  "blob_D13,blob_D14,blob_D15,blob_D16,blob_D17,blob_D18", 12);
    AddPathsShape(9, "blob_D19,blob_D20,blob_D21,blob_D22,blob_D23,blob_D24", 13,
                  "blob_D19,blob_D20,blob_D21,blob_D22,blob_D23,blob_D24", 13);
}

// Whoever tries a stage again chooses the way again.
void AddPathItem(bool direction, double distance) {
    std::vector<RouteMap::RacePathItem>& path = RouteMap::race_player_path;
    const int stage = Levels::currentIndex;
    // Looks at the last item alone. An earlier visit to the same stage, with another one since,
    // stays in the path.
    if (!path.empty() && path.back().stage == stage) path.pop_back();
    path.push_back({direction, distance, stage});
}

}  // namespace

void RouteMap::InitRace() {
    GameVars::currentScore = GameVars::timeRemainingAfterStage = 0;
    GameVars::raceScore = 0;
    map_currentNode = 0;
    race_player_path.clear();
    LayOutTheMap();
}

const RouteMap::RaceMapNode* RouteMap::FindPathsShapeByNode(int node) {
    // The pointer leads into race_map_paths and holds until the next InitRace, which rebuilds the
    // rows.
    const auto found = std::ranges::find(race_map_paths, node, &RaceMapNode::node);
    return found == race_map_paths.end() ? nullptr : &*found;
}

void RouteMap::Race_LevelComplete(bool direction, double distance) {
    AddPathItem(direction, distance);
    // The walk starts from node 0 each time, because the last choice may have been replaced and
    // not added. Left then right leads 0, 1, 4; if the second stage is ridden again and ends on
    // the left, the walk gives 0, 1, 3.
    map_currentNode = 0;
    for (const RacePathItem& item : race_player_path)
        if (const RaceMapNode* node = FindPathsShapeByNode(map_currentNode))
            map_currentNode = item.direction ? node->pathBNode : node->pathANode;
}

void RouteMap::Race_GetLevelIndex() {
    Levels::currentIndex = map_currentNode;
}
