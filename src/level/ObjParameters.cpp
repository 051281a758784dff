/*
 * Keeps an ordered list of text settings and converts it to and from parameter text. The typed
 * getters and setters go through that text, so a number is formatted on writing and parsed on each
 * reading. Both parsing methods hand their text to Utils::GetParams and then fetch the result from
 * Utils; that result is shared, so nothing may parse another text in between.
 */
#include "level/ObjParameters.h"

#include <algorithm>

#include "core/Numbers.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"
#include "core/rules/DataRules.h"

// Doesn't look for an existing setting of that name; a second one would be hidden from lookups.
void ObjParameters::Add(std::string_view name, std::optional<std::string> value, bool temporary,
                        std::string_view ownerField, std::string_view fieldType) {
    ObjParameter parameter;
    parameter.name = name;
    parameter.value = value ? std::move(value) : ObjectParameters::GetDefault(name);
    parameter.temporary = temporary;
    parameter.origVariableName = ownerField;
    parameter.origVariableType = fieldType;
    list.push_back(std::move(parameter));
}

void ObjParameters::AddBool(std::string_view name, bool value, bool temporary, std::string_view ownerField,
                            std::string_view fieldType) {
    Add(name, value ? "true" : "false", temporary, ownerField, fieldType);
}

void ObjParameters::AddOrSet(std::string_view name, std::optional<std::string> value) {
    const auto found = std::ranges::find(list, name, &ObjParameter::name);
    if (found == list.end()) {
        Add(name, std::move(value));
        return;
    }
    found->value = value ? std::move(value) : ObjectParameters::GetDefault(name);
}

void ObjParameters::AddMultiParameters(const ObjParameters* other) {
    if (!other) return;
    for (const ObjParameter& theirs : other->list) {
        // A setting that only the other thing has is taken with its value and isn't marked as
        // differing.
        if (!Exists(theirs.name)) {
            Add(theirs.name, theirs.value, false, theirs.origVariableName, theirs.origVariableType);
            continue;
        }
        // Values 1 and 2 turn into "----" with the mark set. If a third thing has 1 again, that
        // differs from "----" too, so the mark stays.
        for (ObjParameter& ours : list) {
            if (ours.name != theirs.name || ours.value == theirs.value) continue;
            ours.value = "----";
            ours.multipleValues = true;
        }
    }
}

const ObjParameter* ObjParameters::GetParamInstance(std::string_view name) const {
    const auto found = std::ranges::find(list, name, &ObjParameter::name);
    return found == list.end() ? nullptr : &*found;
}

ObjParameter* ObjParameters::GetParamInstance(std::string_view name) {
    const auto found = std::ranges::find(list, name, &ObjParameter::name);
    return found == list.end() ? nullptr : &*found;
}

std::string ObjParameters::GetValueString(std::string_view name, std::string_view fallback) const {
    const ObjParameter* parameter = GetParamInstance(name);
    return parameter ? parameter->value.value_or("") : std::string(fallback);
}

double ObjParameters::GetValueNumber(std::string_view name) const {
    return TextToNumber(GetValueString(name));
}

int ObjParameters::GetValueInt(std::string_view name, int fallback) const {
    // Exists decides, not the text: a setting without a value has its empty text converted and
    // doesn't give the fallback.
    return Exists(name) ? TextToInt(GetValueString(name)) : fallback;
}

bool ObjParameters::GetValueBoolean(std::string_view name) const {
    return GetValueString(name) == "true";
}

void ObjParameters::SetParam(std::string_view name, std::string_view value) {
    for (ObjParameter& parameter : list)
        if (parameter.name == name) parameter.value = value;
}

void ObjParameters::SetValueNumber(std::string_view name, double value) {
    // The limit needs the number, so it comes before the conversion. SetParam checks no range, and
    // text set directly through it is stored as given.
    SetParam(name, NumberToText(DataRules::LimitSetting(name, value)));
}

void ObjParameters::SetValueBoolean(std::string_view name, bool value) {
    SetParam(name, value ? "true" : "false");
}

void ObjParameters::SetAllDefaults() {
    // A name without a registered default loses its value here, and Join then leaves it out.
    for (ObjParameter& parameter : list) parameter.value = ObjectParameters::GetDefault(parameter.name);
}

std::string ObjParameters::Join(bool withTemporary) const {
    std::string text;
    for (const ObjParameter& parameter : list) {
        if (!parameter.value || (parameter.temporary && !withTemporary)) continue;
        // Depends on the text so far and not on the position, so skipped settings at the start
        // leave no leading comma.
        if (!text.empty()) text += ',';
        text += parameter.name + '=' + *parameter.value;
    }
    return text;
}

std::string ObjParameters::ToString() const {
    return Join(false);
}
std::string ObjParameters::ToStringAll() const {
    return Join(true);
}

void ObjParameters::ValuesFromString(std::string_view text) {
    Utils::GetParams(text);
    // Names that the list lacks are ignored, and settings that the text doesn't mention keep their
    // values.
    for (ObjParameter& parameter : list)
        if (Utils::GetParamExists(parameter.name)) parameter.value = Utils::GetParam(parameter.name);
}

void ObjParameters::CreateAllFromString(std::string_view text) {
    Utils::GetParams(text);
    list.clear();
    // AddOrSet keeps the names unique: "a=1,b=2,a=3" gives a=3 and b=2, with a still first.
    for (size_t i = 0; i < Utils::paramNames.size(); ++i)
        AddOrSet(Utils::paramNames[i], Utils::paramValues[i]);
}
