// The named drawing depths of data/GameLayers_Data.xml: what is farther away is drawn first.
#pragma once
#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

struct GameLayer {
    std::string name;
    double zpos = 0;
};

class GameLayers {
public:
    // Reads the layers and offers their names as values of the parameter "game_layer".
    static void InitOnce();

    // 0 and none for a name that no layer has.
    static double GetZPosByName(std::string_view name);
    static const GameLayer* GetByName(std::string_view name);

    // Objects without a body lie one behind the other, each by its place in the level's list. How far behind
    // its layer's depth that is; never as far as the next layer.
    static double GetSetback(size_t place);
    // Whether things at these depths are on one layer.
    static bool IsSame(double zpos, double otherZpos);

    inline static std::vector<GameLayer> layers;  // in the order of the data
};
