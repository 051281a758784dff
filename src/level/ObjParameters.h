// The ordered settings of an editable thing: a placed object, a line, a road block, a layout node.
//
// They travel as parameter text: name=value pairs joined by commas, nothing escaped. Names are compared
// exactly; lookups take the first of a name, setters change all of them.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "level/ObjParameter.h"

class ObjParameters {
public:
    // Appends a setting; without a value it takes the default that is registered for its name.
    void Add(std::string_view name, std::optional<std::string> value = {}, bool temporary = false,
             std::string_view ownerField = "", std::string_view fieldType = "number");
    void AddBool(std::string_view name, bool value, bool temporary = false, std::string_view ownerField = "",
                 std::string_view fieldType = "bool");
    // Changes the first of that name, or appends one.
    void AddOrSet(std::string_view name, std::optional<std::string> value = {});
    // Merges the settings of another selected thing into these: values that differ show as "----".
    void AddMultiParameters(const ObjParameters* other);
    void ClearAll() { list.clear(); }

    bool Exists(std::string_view name) const { return GetParamInstance(name) != nullptr; }
    const ObjParameter* GetParamInstance(std::string_view name) const;
    ObjParameter* GetParamInstance(std::string_view name);

    // The fallback serves for a name that isn't there; a setting without a value reads as empty.
    std::string GetValueString(std::string_view name, std::string_view fallback = "") const;
    double GetValueNumber(std::string_view name) const;
    int GetValueInt(std::string_view name, int fallback = 0) const;
    bool GetValueBoolean(std::string_view name) const;  // "true" alone

    void SetParam(std::string_view name, std::string_view value);
    void SetValueString(std::string_view name, std::string_view value) { SetParam(name, value); }
    // Numbers come into the setting's range.
    void SetValueNumber(std::string_view name, double value);
    void SetValueInt(std::string_view name, int value) { SetValueNumber(name, value); }
    void SetAllDefaults();  // as they are registered now

    // Settings without a value are left out, so that they take their default when read again.
    std::string ToString() const;  // without the temporary ones: the stored form
    std::string ToStringAll() const;

    // Takes over the values of the names that are here already; a bare name means true.
    void ValuesFromString(std::string_view text);
    // Makes the whole set anew; a bare name takes its registered default.
    void CreateAllFromString(std::string_view text);

    // Gives the settings that mirror a field of the owner the field's value. A number that an edit has led
    // out of its range comes back into it, there as well.
    void CopyParamsToOriginalObject(ParameterOwner& owner);

    // Takes over an edited setting, if there is one of its name, and writes the field that it mirrors.
    void ParameterChanged(ObjParameter& edited, ParameterOwner& owner);

    std::vector<ObjParameter> list;

private:
    std::string Join(bool withTemporary) const;

public:
    // Dormant: nothing in the game calls these.
    bool HasParam(std::string_view name) const { return Exists(name); }
    std::string GetParam(std::string_view name) const { return GetValueString(name); }
    ObjParameter& GetByIndex(int index) { return list.at(size_t(index)); }
    const ObjParameter& GetByIndex(int index) const { return list.at(size_t(index)); }
    void SetValueBoolean(std::string_view name, bool value);
};
