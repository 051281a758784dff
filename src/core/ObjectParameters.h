// The registry of all parameters that entities of a level can carry.
//
// It begins with data/ObjectParams_Data.xml; then whoever owns parameters adds them. The first definition of
// a name stays: adding it again returns that one.
#pragma once
#include <deque>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/ObjParam.h"

class ObjectParameters {
public:
    // Begins anew with the data file's definitions.
    static void InitOnce();

    // Without a default text, the first of the comma list `values` is the default.
    static ObjParam& AddParam(std::string_view name, std::string_view type,
                              const std::optional<std::string>& defaultText, std::string_view values = "");
    static ObjParam& AddParamBool(std::string_view name, bool defaultValue);
    static ObjParam& AddParamAngle(std::string_view name, double defaultAngle);
    static ObjParam& AddParamColor(std::string_view name, const std::string& defaultText);

    // The range and the step are those of the last call, also for a name that was there before.
    static ObjParam& AddParamNumber(std::string_view name, double defaultNumber, bool useMin = false,
                                    bool useMax = false, double min = 0, double max = 0, double step = 1);

    // Both give none for a name that nobody defined.
    static ObjParam* GetObjectParamByName(std::string_view name);
    static std::optional<std::string> GetDefault(std::string_view name);

    // Whether its value is the id of something in the same level. That of a switch is typed like any text.
    static bool IsLink(std::string_view name);

    inline static std::deque<ObjParam> objparamList;  // definitions never move

    // Dormant: nothing in the game calls these.
    static ObjParam& AddParamString(std::string_view name, const std::string& defaultText);

    // name=value,name=value … with the default where a value is empty.
    static std::string GetObjParamString(const std::vector<std::string>& names,
                                         const std::vector<std::string>& values);
};
