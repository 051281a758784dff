// The route of a run: four stages, each of which leads to one of two others, by the side of the road on which
// it ended. A part of GameVars; it isn't saved.
#pragma once
#include <string_view>
#include <vector>

class RouteMap {
public:
    // Branch A is the left one. A path lists the six markers of the level select along it, with commas
    // between.
    struct RaceMapNode {
        int node;  // the stage's index
        std::string_view pathA;
        int pathANode;  // 10 and above end the run
        std::string_view pathB;
        int pathBNode;
    };
    struct RacePathItem {
        bool direction;   // true: the right branch
        double distance;  // how much of the stage was ridden, 1 when it was finished
        int stage = 0;    // its index, which is not the node's when the player has picked another one
    };

    static void InitRace();                                    // a new run
    static const RaceMapNode* FindPathsShapeByNode(int node);  // none from 10 on, and before any run
    // The end of the current level leads the run on from its node, whichever stage that was. When the stage
    // that ended last ends again, its new side takes the place of the old one.
    static void Race_LevelComplete(bool direction, double distance);
    static void Race_GetLevelIndex();  // makes the current node the current level

    inline static std::vector<RacePathItem> race_player_path;
    inline static int map_currentNode = 0;
};
