// How parameters that mirror a field of their owner read and write it.
#include <limits>

#include "core/Utils.h"
#include "core/V3.h"
#include "level/ObjParameters.h"
#include "level/ParameterOwner.h"

namespace {

struct FieldReader {
    using Text = std::optional<std::string>;

    Text operator()(std::monostate) const { return std::nullopt; }
    Text operator()(const double* field) const { return NumberToText(*field); }
    Text operator()(const int* field) const { return NumberToText(*field); }
    Text operator()(const bool* field) const { return *field ? "true" : "false"; }
    Text operator()(const std::string* field) const { return *field; }
    Text operator()(const V3* field) const {
        return NumberToText(field->x) + "." + NumberToText(field->y) + "." + NumberToText(field->z);
    }
};

struct FieldWriter {
    const std::string& text;

    void operator()(std::monostate) const {}
    void operator()(double* field) const { *field = TextToNumber(text); }
    void operator()(int* field) const { *field = TextToInt(text); }
    void operator()(std::string* field) const { *field = text; }
    void operator()(bool* field) const {
        if (text == "true" || text == "false") *field = text == "true";
    }
    void operator()(V3* field) const {
        const std::vector<std::string> pieces = Utils::Split(text, '.');
        const auto piece = [&](size_t i) { return i < pieces.size() ? TextToNumber(pieces[i]) : V3::unset; };
        field->FromXYZ(piece(0), piece(1), piece(2));
    }
};

void WriteField(const ObjParameter& parameter, ParameterOwner& owner) {
    std::string text = parameter.value.value_or("");
    if (parameter.origVariableType == "int") text = NumberToText(TextToInt(text));
    std::visit(FieldWriter{text}, owner.GetField(parameter.origVariableName));
}

}  // namespace

void ObjParameter::SetOriginalValue(ParameterOwner& owner) const {
    if (origVariableType != "vector3") WriteField(*this, owner);
}

void ObjParameters::CopyParamsToOriginalObject(ParameterOwner& owner) {
    for (ObjParameter& parameter : list)
        if (auto text = std::visit(FieldReader{}, owner.GetField(parameter.origVariableName)))
            parameter.value = std::move(text);
}

void ObjParameters::ParameterChanged(ObjParameter& edited, ParameterOwner& owner) {
    if (!Exists(edited.name)) return;
    SetParam(edited.name, edited.value.value_or(""));
    edited.multipleValues = false;
    WriteField(edited, owner);
}
