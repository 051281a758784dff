// How parameters that mirror a field of their owner read and write it.
#include <algorithm>
#include <cmath>

#include "core/Utils.h"
#include "core/rules/DataRules.h"
#include "level/ObjParameters.h"
#include "level/ParameterOwner.h"

namespace {

// Visitor that turns the field handed out by GetField into text. The monostate gives nullopt,
// which CopyParamsToOriginalObject takes as a sign to leave the parameter's value alone. A type
// added to ParameterOwner::Field needs a branch here and in FieldWriter.
struct FieldReader {
    using Text = std::optional<std::string>;

    Text operator()(std::monostate) const { return std::nullopt; }
    Text operator()(const double* field) const { return NumberToText(*field); }
    Text operator()(const int* field) const { return NumberToText(*field); }
    Text operator()(const bool* field) const { return *field ? "true" : "false"; }
    Text operator()(const std::string* field) const { return *field; }
    Text operator()(const ParameterOwner::Triple* field) const {
        return ParameterOwner::TripleToText(*field);
    }
};

// Holds only a reference, so the text has to outlive the visit; WriteField keeps it in a local for
// that.
struct FieldWriter {
    const std::string& text;

    void operator()(std::monostate) const {}
    void operator()(double* field) const { *field = TextToNumber(text); }
    void operator()(int* field) const { *field = TextToInt(text); }
    void operator()(std::string* field) const { *field = text; }
    void operator()(bool* field) const {
        // Text other than these two words leaves the flag as it was, so an empty value doesn't
        // switch it off.
        if (text == "true" || text == "false") *field = text == "true";
    }
    void operator()(ParameterOwner::Triple* field) const { *field = ParameterOwner::TripleFromText(text); }
};

void WriteField(const ObjParameter& parameter, ParameterOwner& owner) {
    std::string text = parameter.value.value_or("");
    // The declared type counts here, not the field's own: a string or double field behind an "int"
    // parameter gets a whole number too.
    if (parameter.origVariableType == "int") text = NumberToText(TextToInt(text));
    std::visit(FieldWriter{text}, owner.GetField(parameter.origVariableName));
}

}  // namespace

void ObjParameter::SetOriginalValue(ParameterOwner& owner) const {
    // A vector3 isn't written on this path, while ParameterChanged calls WriteField directly and
    // so does write one.
    if (origVariableType != "vector3") WriteField(*this, owner);
}

// Values flow from the owner's fields into the parameters. Parameters without a bound field keep
// the value they have.
void ObjParameters::CopyParamsToOriginalObject(ParameterOwner& owner) {
    for (ObjParameter& parameter : list) {
        const ParameterOwner::Field field = owner.GetField(parameter.origVariableName);
        // The limited number goes back into the owner first, so that the text read below agrees
        // with it. The limit is chosen by the parameter's name, the field by origVariableName.
        if (auto* const* number = std::get_if<double*>(&field))
            **number = DataRules::LimitSetting(parameter.name, **number);
        if (auto text = std::visit(FieldReader{}, field)) parameter.value = std::move(text);
    }
}

void ObjParameters::ParameterChanged(ObjParameter& edited, ParameterOwner& owner) {
    // A name that isn't in this list changes neither the list nor the owner.
    if (!Exists(edited.name)) return;
    SetParam(edited.name, edited.value.value_or(""));
    edited.multipleValues = false;
    WriteField(edited, owner);
}

std::string ParameterOwner::TripleToText(const Triple& numbers) {
    // {1, 2, 3} gives 1.2.3, but {1.5, 2, 3} gives 1.5,2,3: with full stops it would read back as
    // four parts.
    const bool whole = std::ranges::all_of(numbers, [](double part) { return part == std::floor(part); });
    const char* separator = whole ? "." : ",";
    return NumberToText(numbers[0]) + separator + NumberToText(numbers[1]) + separator +
           NumberToText(numbers[2]);
}

ParameterOwner::Triple ParameterOwner::TripleFromText(std::string_view text, const Triple& otherwise) {
    // One comma anywhere makes commas the separator, which leaves full stops free to be decimal
    // points.
    const auto parts = Utils::Split(text, text.find(',') == std::string_view::npos ? '.' : ',');
    Triple numbers;
    if (parts.size() != numbers.size()) return otherwise;
    std::ranges::transform(parts, numbers.begin(), TextToNumber);
    // A single part that isn't finite discards all three numbers, so no half-read triple gets out.
    return std::ranges::all_of(numbers, [](double number) { return std::isfinite(number); }) ? numbers
                                                                                             : otherwise;
}
