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
    };

    static void InitRace();                                    // a new run
    static const RaceMapNode* FindPathsShapeByNode(int node);  // none from 10 on, and before any run
    // Goes on to the next node, unless the current level isn't the node that the run has come to: a stage
    // that is tried again counts once.
    static void Race_LevelComplete(bool direction, double distance);
    static void Race_GetLevelIndex();  // makes the current node the current level

    inline static std::vector<RacePathItem> race_player_path;
    inline static int map_currentNode = 0;
};
