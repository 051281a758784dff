// The parameters of a node: four that it stores as texts, and twelve that mirror its fields for the editor.
#include <algorithm>
#include <variant>

#include "UIPackage/UIX.h"
#include "core/ObjectParameters.h"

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

}  // namespace

void UIX::InitParameters() {
    const auto addNumber = [](const char* name, double defaultNumber, double step) {
        ObjectParameters::AddParamNumber(name, defaultNumber, false, false, 0, 0, step);
    };
    ObjectParameters::AddParam("uix_instancename", "", "");
    ObjectParameters::AddParam("uix_text", "", "");
    addNumber("uix_textscale", 1, 0.1);
    ObjectParameters::AddParam("uix_textalign", "list", "centre", "centre,left,right");
    for (const char* name : {"uix_x", "uix_y", "uix_z"}) addNumber(name, 0, 1);
    for (const char* name : {"uix_scale_x", "uix_scale_y"}) addNumber(name, 0, 0.1);
    addNumber("uix_rot", 0, 1);
    ObjectParameters::AddParamNumber("uix_alpha", 1, true, true, 0, 1, 0.05);
    ObjectParameters::AddParamColor("uix_color", "255.255.255");
    ObjectParameters::AddParam("uix_editorlayer", "editorlayer", "0", "0");
    addNumber("uix_transon_delay", 0, 1);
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

ParameterOwner::Field UIX_Instance::GetField(std::string_view name) {
    const auto bound = std::ranges::find(boundParameters, name, &BoundParameter::fieldName);
    if (bound == std::end(boundParameters)) return {};
    return std::visit([this](auto member) { return Field(&(this->*member)); }, bound->field);
}

ObjParameters UIX_Instance::GetParametersWithFields() {
    ObjParameters parameters = objParameters;
    parameters.CopyParamsToOriginalObject(*this);
    return parameters;
}

bool UIX_Instance::SetParameter(std::string_view name, std::string_view value) {
    const ObjParameter* own = objParameters.GetParamInstance(name);
    if (!own || (!own->temporary && value.find_first_of(",=") != std::string_view::npos)) return false;
    ObjParameter edited = *own;
    edited.value = value;
    objParameters.ParameterChanged(edited, *this);
    return true;
}
