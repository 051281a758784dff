// One award: what it is called, what it takes and what it brings.
#pragma once
#include <string>
#include <vector>

#include "core/Utils.h"

class XmlElement;

// One of AchievementTestFunctions' tests, with its parameter text.
struct AchievementTest {
    void PreCalc();  // takes the text apart, once

    std::string functionName, functionParams;
    Utils::ParamDictionary precalcedParamDictionary;
};

struct Achievement {
    void FromXML(const XmlElement& element);

    int index = 0;
    std::string name = "undefined", description = "undefined", toUnlockText = "undefined";
    bool complete = false;

    static constexpr int anyLevel = -1;
    int specificLevel = anyLevel;  // the index of the only level in which it can be earned
    // As the data has them. Of three specifics the first names the level, but doesn't tie the award to it.
    std::string specificLevelName, specificsString;
    std::vector<std::string> specificsList;

    std::vector<AchievementTest> testList;                 // all must pass
    std::string completeFunction, completeFunctionParams;  // the action that follows then
};
