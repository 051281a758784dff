#include "core/ObjParam.h"

#include <algorithm>

#include "core/Utils.h"

void ObjParam::AddValuesString(std::string_view values) {
    if (!values.empty()) valueList = Utils::Split(values);
}

int ObjParam::GetValueListStringIndex(std::string_view text) const {
    const auto found = std::ranges::find(valueList, text);
    return found == valueList.end() ? 0 : int(found - valueList.begin());
}

std::optional<std::string> ObjParam::GetValueListStringFromIndex(int index) const {
    if (index < 0 || size_t(index) >= valueList.size()) return std::nullopt;
    return valueList[size_t(index)];
}
