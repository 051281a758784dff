// The pools of all objects that act in a level.
#pragma once
#include <memory>
#include <vector>

#include "objects/GameObj.h"

class GameObjects {
public:
    inline static std::vector<std::unique_ptr<GameObj>> objs;
};
