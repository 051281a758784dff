#include <cmath>

#include "AchievementPackage/AchievementTestFunctions.h"
#include "core/Utils.h"
#include "game/Stats.h"
#include "programs/check_data/Checks.h"

const DataSet::Names achievementSettings{"stat", "value", "variable", "flag", "number", "cash"};

namespace {

bool IsStatistic(const std::string& name) {
    for (int i = 0; i < Stats::GetCount(); ++i)
        if (Stats::GetNameString(i) == name) return true;
    return false;
}

void CheckTest(const DataSet& data, const XmlElement& test) {
    const std::string function = data.NeedText(test, "func");
    if (!AchievementTestFunctions::HasTest(function))
        data.Complain(test, "there is no test \"" + function + "\"");

    Utils::GetParams(test.Attribute("params").value_or(""));
    for (const std::string& name : Utils::paramNames)
        if (!achievementSettings.contains(name))
            data.Complain(test, "no test has a setting \"" + name + "\"");
    if (Utils::GetParamExists("stat") && !IsStatistic(Utils::GetParamString("stat")))
        data.Complain(test, "there is no statistic \"" + Utils::GetParamString("stat") + "\"");
    if (Utils::GetParamExists("value") && std::isnan(Utils::GetParamNumber("value")))
        data.Complain(test, "\"" + Utils::GetParam("value") + "\" is no number");
    for (const char* key : {"variable", "flag"})
        if (Utils::GetParamExists(key) && !AchievementTestFunctions().GetField(Utils::GetParamString(key)))
            data.Complain(test, "a race has no count or flag \"" + Utils::GetParamString(key) + "\"");
}

}  // namespace

void CheckAchievements(const DataSet& data) {
    Stats::InitOnce();
    data.NeedNames("achievement");
    for (const XmlElement& row : data.Rows("achievement")) {
        for (const XmlElement& test : row.Children("test")) CheckTest(data, test);
        for (const XmlElement& pass : row.Children("pass"))
            if (const std::string action = data.NeedText(pass, "func");
                !AchievementTestFunctions::HasAction(action))
                data.Complain(pass, "there is no action \"" + action + "\"");
    }
}
