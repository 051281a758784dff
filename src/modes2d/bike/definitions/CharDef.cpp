#include "modes2d/bike/definitions/CharDef.h"

#include <limits>

#include "core/Numbers.h"
#include "core/Vars.h"
#include "game/progression/Skills.h"
#include "game/state/Unlocks.h"

void CharDef::Setup(CharDef values) {
    values.index = index;
    *this = std::move(values);
}

std::string CharDef::Export() const {
    std::string text = "\t\t\tcharList[" + std::to_string(index) + "].Setup(";
    for (const std::string& word : {name, clipName, displayName}) text += "\"" + word + "\",";
    text += std::to_string(hierarchyID) + ",";
    for (int skill : skills) text += std::to_string(skill) + ",";
    return text + "\"" + description + "\");";
}

double CharDef::GetCharSkill(int skill) const {
    if (Unlocks::useFeature5) return bestSkill;
    if (skill < 0 || skill >= numSkills) return std::numeric_limits<double>::quiet_NaN();
    return skills[size_t(skill)];
}

int CharDef::GetSkillValue(int skill) const {
    const double ofRider = Vars::GetVarAsNumber("stats_character_percent") / 100;
    const double ofUpgrade = Vars::GetVarAsNumber("stats_upgrade_percent") / 100;
    return ToInt(GetCharSkill(skill) * ofRider + Skills::GetPercentByIndex(skill) * ofUpgrade);
}
