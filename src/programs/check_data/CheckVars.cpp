#include "core/Utils.h"
#include "programs/check_data/Checks.h"
#include "programs/check_data/VarNames.h"

namespace {

DataSet::Names ReadNames(std::string_view words) {
    DataSet::Names names;
    for (const std::string& line : Utils::Split(words, '\n'))
        for (const std::string& word : Utils::Split(line, ' '))
            if (!word.empty()) names.insert(word);
    return names;
}

}  // namespace

void CheckVars(const DataSet& data) {
    const DataSet::Names known = ReadNames(varNames), there = data.NeedNames("variable");
    for (const XmlElement& row : data.Rows("variable")) {
        data.NeedOneOf(row, "name", known, "tuning variable");
        const std::string type = data.NeedText(row, "type"), value = data.NeedText(row, "value");
        if (type == "number" || type == "int")
            data.NeedNumber(row, "value");
        else if (type == "list")
            data.NeedNumbers(row, "value", Utils::Split(value).size());
        else if (type != "text")
            data.Complain(row, "there is no type \"" + type + "\"");
    }
    for (const std::string& name : known)
        if (!there.contains(name)) data.Complain("the tuning variable \"" + name + "\" is missing");
}
