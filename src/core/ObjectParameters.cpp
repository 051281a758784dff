#include "core/ObjectParameters.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "core/Numbers.h"
#include "core/XmlHelper.h"

void ObjectParameters::InitOnce() {
    objparamList.clear();
    for (const XmlElement& element : ExternalData::ObjectParamsXML.Root().Children("objparam"))
        AddParam(XmlHelper::GetAttrString(element.Attribute("name")),
                 XmlHelper::GetAttrString(element.Attribute("type")),
                 XmlHelper::GetAttrString(element.Attribute("def")),
                 XmlHelper::GetAttrString(element.Attribute("values")));
}

ObjParam& ObjectParameters::AddParam(std::string_view name, std::string_view type,
                                     const std::optional<std::string>& defaultText, std::string_view values) {
    if (ObjParam* known = GetObjectParamByName(name)) return *known;
    ObjParam& param = objparamList.emplace_back();
    param.name = name;
    param.type = type;
    param.defaultValue = defaultText ? *defaultText : std::string(values.substr(0, values.find(',')));
    param.AddValuesString(values);
    return param;
}

ObjParam& ObjectParameters::AddParamBool(std::string_view name, bool defaultValue) {
    return AddParam(name, "bool", defaultValue ? "true" : "false");
}

ObjParam& ObjectParameters::AddParamAngle(std::string_view name, double defaultAngle) {
    return AddParam(name, "angle", NumberToText(defaultAngle));
}

ObjParam& ObjectParameters::AddParamString(std::string_view name, const std::string& defaultText) {
    return AddParam(name, "", defaultText);
}

ObjParam& ObjectParameters::AddParamColor(std::string_view name, const std::string& defaultText) {
    return AddParam(name, "color", defaultText);
}

ObjParam& ObjectParameters::AddParamNumber(std::string_view name, double defaultNumber, bool useMin,
                                           bool useMax, double min, double max, double step) {
    ObjParam& param = AddParam(name, "number", NumberToText(defaultNumber));
    param.number_useRangeMin = useMin;
    param.number_useRangeMax = useMax;
    param.number_min = min;
    param.number_max = max;
    param.number_step = step;
    return param;
}

ObjParam* ObjectParameters::GetObjectParamByName(std::string_view name) {
    const auto found = std::ranges::find(objparamList, name, &ObjParam::name);
    return found == objparamList.end() ? nullptr : &*found;
}

std::optional<std::string> ObjectParameters::GetDefault(std::string_view name) {
    const ObjParam* param = GetObjectParamByName(name);
    return param ? std::optional(param->defaultValue) : std::nullopt;
}

bool ObjectParameters::IsLink(std::string_view name) {
    const ObjParam* param = GetObjectParamByName(name);
    return name == "switch_name" || (param && (param->type == "linelink" || param->type == "objlink"));
}

std::string ObjectParameters::GetObjParamString(const std::vector<std::string>& names,
                                                const std::vector<std::string>& values) {
    std::string text;
    for (size_t i = 0; i < std::min(names.size(), values.size()); ++i) {
        const std::string value = values[i].empty() ? GetDefault(names[i]).value_or("") : values[i];
        text += (i ? "," : "") + names[i] + "=" + value;
    }
    return text;
}
