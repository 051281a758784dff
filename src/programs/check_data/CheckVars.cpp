#include "core/Utils.h"
#include "core/rules/Ranges.h"
#include "programs/check_data/Checks.h"

void CheckVars(const DataSet& data) {
    DataSet::Names known;
    for (const auto& [name, range] : Ranges::OfVariables()) known.insert(name);
    for (const std::string& name : Utils::Split(Ranges::unreadVariables, ' ')) known.insert(name);
    data.NeedNames("variable");
    for (const XmlElement& row : data.Rows("variable")) {
        if (const std::string name = data.NeedText(row, "name"); !known.contains(name))
            data.Complain(row,
                          "there is no tuning variable \"" + name + "\" in src/core/rules/TuningRanges.cpp");
        data.NeedOneOf(row, "type", {"number", "int", "list", "text"}, "type");
    }
}
