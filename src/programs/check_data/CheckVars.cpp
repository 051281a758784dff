#include <filesystem>
#include <regex>

#include "core/Utils.h"
#include "core/Vars.h"
#include "platform/Files.h"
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

void CheckVarsInCode(const std::string& sourceFolder) {
    const DataSet::Names names = DataSet("VarsData.xml").GetNames("variable");

    // A name that goes on with a number, "nitropos" + 3, needs at least one variable that begins so.
    const std::regex reading(R"re(Vars::GetVar\w*\(\s*"(\w+)"\s*(\+?))re");
    for (const auto& file : std::filesystem::recursive_directory_iterator(sourceFolder)) {
        if (file.path().extension() != ".cpp" && file.path().extension() != ".h") continue;
        const std::string code = Files::Read(file.path()).value_or("");
        for (std::sregex_iterator found(code.begin(), code.end(), reading), end; found != end; ++found) {
            const std::string name = (*found)[1];
            const auto candidate = names.lower_bound(name);
            const bool goesOn = (*found)[2].length() > 0;
            if (candidate != names.end() && (goesOn ? candidate->starts_with(name) : *candidate == name))
                continue;
            const auto line = 1 + std::count(code.begin(), code.begin() + found->position(), '\n');
            DataSet::Complain(file.path(), int(line), "VarsData.xml has no tuning variable \"" + name + "\"");
        }
    }
}
