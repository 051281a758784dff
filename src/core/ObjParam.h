// What is known of a parameter that entities of a level can carry: its type, default and allowed values.
//
// Types are texts that the editor turns into controls: number, int, angle, bool, text, string, list, color,
// materiallist, billboardlist, linelink, objlink and editorlayer.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct ObjParam {
    std::string name, type, defaultValue;
    std::vector<std::string> valueList;

    // How a number is edited.
    bool number_useRangeMin = false, number_useRangeMax = false;
    double number_min = 0, number_max = 0, number_step = 1;

    // Replaces the allowed values by those of a comma list; an empty text changes nothing.
    void AddValuesString(std::string_view values);

    // 0 for a text that isn't allowed, as for the first one.
    int GetValueListStringIndex(std::string_view text) const;

    // Dormant: nothing in the game calls these.
    //
    // The text at that place of the allowed values; none beyond their end.
    std::optional<std::string> GetValueListStringFromIndex(int index) const;
};
