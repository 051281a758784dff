// The parameters of a node: four that it stores as texts, and twelve that mirror its fields for the editor.
#include <algorithm>
#include <cmath>
#include <variant>

#include "UIPackage/UIX.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"

namespace {

using Node = UIX_Instance;

constexpr struct BoundParameter {
    const char *name, *firstText, *fieldName;
    std::variant<double Node::*, int Node::*, std::string Node::*, Node::Colour Node::*> field;
} boundParameters[] = {
    {"uix_x", "0", "x", &Node::x},
    {"uix_y", "0", "y", &Node::y},
    {"uix_z", "0", "z", &Node::z},
    {"uix_scale_x", "0", "scaleX", &Node::scaleX},
    {"uix_scale_y", "0", "scaleY", &Node::scaleY},
    {"uix_rot", "0", "rot", &Node::rot},
    {"uix_alpha", "1", "alpha", &Node::alpha},
    {"uix_color", "1.1.1", "colorMultiply", &Node::colorMultiply},
    {"uix_editorlayer", "1", "editorLayer", &Node::editorLayer},
    {"uix_transon_delay", "0", "transonDelay", &Node::transonDelay},
    {"uix_transon_type", "none", "transonType", &Node::transonType},
    {"uix_transon_func", "InitAppear", "transonFunc", &Node::transonFunc},
};

std::string ToText(double number) {
    return NumberToText(number);
}
std::string ToText(const std::string& text) {
    return text;
}
std::string ToText(const Node::Colour& colour) {
    return Node::ColourToText(colour);
}

void FromText(std::string_view text, double& number) {
    number = TextToNumber(text);
}
void FromText(std::string_view text, int& number) {
    number = TextToInt(text);
}
void FromText(std::string_view text, std::string& field) {
    field = text;
}
void FromText(std::string_view text, Node::Colour& colour) {
    colour = Node::ColourFromText(text);
}

}  // namespace

void UIX::InitParameters() {
    const auto addNumber = [](const char* name, double defaultNumber) {
        ObjectParameters::AddParamNumber(name, defaultNumber, false, false, 0, 0, 0);
    };
    ObjectParameters::AddParam("uix_instancename", "", "");
    ObjectParameters::AddParam("uix_text", "", "");
    addNumber("uix_textscale", 1);
    ObjectParameters::AddParam("uix_textalign", "list", "centre", "centre,left,right");
    for (const char* name : {"uix_x", "uix_y", "uix_z", "uix_scale_x", "uix_scale_y", "uix_rot"})
        addNumber(name, 0);
    ObjectParameters::AddParamNumber("uix_alpha", 1, true, true, 0, 1, 0.05);
    ObjectParameters::AddParamColor("uix_color", "255.255.255");
    ObjectParameters::AddParam("uix_editorlayer", "editorlayer", "0", "0");
    addNumber("uix_transon_delay", 0);
    ObjectParameters::AddParam("uix_transon_type", "list", "none", "none,inplace,top,right,bottom,left");
    ObjectParameters::AddParam("uix_transon_func", "list", "InitAppear", "InitAppear,InitTeletype");
}

UIX_Instance::UIX_Instance() {
    objParameters.Add("uix_instancename", "");
    objParameters.Add("uix_text", "");
    objParameters.Add("uix_textscale", "1");
    objParameters.Add("uix_textalign", "centre");
    for (const auto& [name, firstText, fieldName, field] : boundParameters) {
        const bool isColour = std::holds_alternative<Colour Node::*>(field);
        objParameters.Add(name, firstText, true, fieldName, isColour ? "vector3" : "number");
    }
}

ObjParameters UIX_Instance::GetParametersWithFields() const {
    ObjParameters parameters = objParameters;
    for (const BoundParameter& bound : boundParameters)
        parameters.SetParam(bound.name,
                            std::visit([&](auto field) { return ToText(this->*field); }, bound.field));
    return parameters;
}

bool UIX_Instance::SetParameter(std::string_view name, std::string_view value) {
    const auto bound = std::ranges::find(boundParameters, name, &BoundParameter::name);
    if (bound != std::end(boundParameters))
        std::visit([&](auto field) { FromText(value, this->*field); }, bound->field);
    else if (value.find_first_of(",=") != std::string_view::npos)
        return false;
    objParameters.SetParam(name, value);
    return true;
}

// Whole multipliers are joined by full stops: 1.1.1. Others would not read back so, and take commas.
std::string UIX_Instance::ColourToText(const Colour& colour) {
    const bool whole = std::ranges::all_of(colour, [](double part) { return part == std::floor(part); });
    const char* separator = whole ? "." : ",";
    return NumberToText(colour[0]) + separator + NumberToText(colour[1]) + separator +
           NumberToText(colour[2]);
}

UIX_Instance::Colour UIX_Instance::ColourFromText(std::string_view text) {
    const auto parts = Utils::Split(text, text.find(',') == std::string_view::npos ? '.' : ',');
    if (parts.size() != 3) return {1, 1, 1};
    return {TextToNumber(parts[0]), TextToNumber(parts[1]), TextToNumber(parts[2])};
}
