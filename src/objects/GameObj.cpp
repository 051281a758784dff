#include "objects/GameObj.h"

#include <map>

#include "core/Utils.h"

namespace {

using InitFunction = void (GameObj::*)();

// Everything that a definition can name.
const std::map<std::string_view, InitFunction> initFunctions{
    {"GameObj_InitCycleAnim", &GameObj::GameObj_InitCycleAnim},
    {"GameObj_InitInvisible", &GameObj::GameObj_InitInvisible},
    {"InitRoadObject_Checkpoint_End", &GameObj::InitRoadObject_Checkpoint_End},
    {"InitRoadObject_Checkpoint_Start", &GameObj::InitRoadObject_Checkpoint_Start},
    {"InitRoadObject_Checkpoint_Time", &GameObj::InitRoadObject_Checkpoint_Time},
    {"InitRoadObject_InRoadBarrier", &GameObj::InitRoadObject_InRoadBarrier},
};

}  // namespace

void GameObj::CallInitFunction(std::string_view functionName) {
    if (functionName.empty()) return;
    const auto found = initFunctions.find(functionName);
    if (found == initFunctions.end())
        Utils::print("init function doesn't exist: ", functionName);
    else
        (this->*found->second)();
}

bool GameObj::HasInitFunction(std::string_view functionName) {
    return initFunctions.contains(functionName);
}
