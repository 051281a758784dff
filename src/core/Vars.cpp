#include "core/Vars.h"

#include <map>

#include "core/Config.h"
#include "core/DataFiles.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "core/rules/DataRules.h"
#include "platform/Xml.h"

namespace {

constexpr const char* fileName = "VarsData.xml";

std::map<std::string, Var, std::less<>> variables;
std::map<std::string, std::string> overrides;

Var MakeVar(const std::string& name, const std::string& type, const std::string& value) {
    return {name, type, value, TextToInt(value), TextToNumber(value), !value.empty(), Utils::Split(value)};
}

void Decode(const XmlDocument& document) {
    variables.clear();
    for (const XmlElement& element : document.Root().Children("variable")) {
        const std::string name = XmlHelper::GetAttrString(element.Attribute("name"));
        variables[name] = MakeVar(name, XmlHelper::GetAttrString(element.Attribute("type")),
                                  XmlHelper::GetAttrString(element.Attribute("value")));
    }
    for (const auto& [name, value] : overrides)
        variables[name] = MakeVar(name, "", DataRules::LimitVariable(name, value));
}

// The variable, or an empty one when there is none of the name.
const Var& Find(std::string_view name) {
    static const Var missing = MakeVar("", "", "");
    if (const Var* var = Vars::GetVar(name)) return *var;
    Utils::traceerror("there is no tuning variable ", name);
    return missing;
}

}  // namespace

void Vars::InitOnce(const std::function<void()>& callback) {
    Decode(DataFiles::GetXML(fileName));
    if (Config::load_vars_data)
        ReloadXML(callback);
    else
        callback();
}

void Vars::ReloadXML(const std::function<void()>& callback) {
    if (!Config::load_vars_data) return;
    if (const auto document = DataFiles::ReadAgain(fileName)) Decode(*document);
    callback();
}

const std::string& Vars::GetVarAsString(std::string_view name) {
    return Find(name).valueString;
}

double Vars::GetVarAsNumber(std::string_view name) {
    return Find(name).valueNumber;
}

int32_t Vars::GetVarAsInt(std::string_view name) {
    return Find(name).valueInt;
}

const std::vector<std::string>& Vars::GetVarAsArray(std::string_view name) {
    return Find(name).valueArray;
}

double Vars::GetVarAsNumberAt(std::string_view name, int index) {
    const std::vector<std::string>& values = GetVarAsArray(name);
    return index >= 0 && index < int(values.size()) ? TextToNumber(values[size_t(index)]) : 0;
}

const Var* Vars::GetVar(std::string_view name) {
    const auto var = variables.find(name);
    return var == variables.end() ? nullptr : &var->second;
}

void Vars::TraceAll() {
    for (const auto& [name, var] : variables) Utils::print(name, " = ", var.valueString);
}

void Vars::Override(const std::string& name, const std::string& value) {
    overrides[name] = value;
}
