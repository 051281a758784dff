#include "modes2d/bike/definitions/BikeDef.h"

#include <cmath>
#include <variant>
#include <vector>

#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

struct Attribute {
    const char* name;
    std::variant<std::string BikeDef::*, int BikeDef::*, double BikeDef::*> field;
};

// Line by line, as the file has them.
const std::vector<Attribute> fileLines[] = {
    {{"index", &BikeDef::index},
     {"name", &BikeDef::name},
     {"displayName", &BikeDef::displayName},
     {"frameIndex", &BikeDef::frameIndex},
     {"specialStunt", &BikeDef::specialStunt},
     {"frame_depth", &BikeDef::frame_depth}},
    {{"inputTorqueAccel", &BikeDef::inputTorqueAccel},
     {"maxInputTorqueVel", &BikeDef::maxInputTorqueVel},
     {"accel", &BikeDef::accel},
     {"maxVel", &BikeDef::maxVel},
     {"maxRotVel", &BikeDef::maxRotVel}},
    {{"wheel0_x", &BikeDef::wheel0_x},
     {"wheel0_y", &BikeDef::wheel0_y},
     {"wheel0_index", &BikeDef::wheel0_index},
     {"wheel0_depth", &BikeDef::wheel0_depth},
     {"wheel0_scale", &BikeDef::wheel0_scale}},
    {{"wheel1_x", &BikeDef::wheel1_x},
     {"wheel1_y", &BikeDef::wheel1_y},
     {"wheel1_index", &BikeDef::wheel1_index},
     {"wheel1_depth", &BikeDef::wheel1_depth},
     {"wheel1_scale", &BikeDef::wheel1_scale}},
    {{"susp0_len", &BikeDef::susp0_len},
     {"susp0_ang", &BikeDef::susp0_ang},
     {"susp0_freq", &BikeDef::susp0_freq}},
    {{"susp1_len", &BikeDef::susp1_len},
     {"susp1_ang", &BikeDef::susp1_ang},
     {"susp1_freq", &BikeDef::susp1_freq}},
};

void Read(const XmlHelper::Attribute& attribute, std::string& text) {
    text = XmlHelper::GetAttrString(attribute);
}

void Read(const XmlHelper::Attribute& attribute, int& number) {
    number = XmlHelper::GetAttrInt(attribute);
}

void Read(const XmlHelper::Attribute& attribute, double& number) {
    number = XmlHelper::GetAttrNumber(attribute);
    if (!std::isfinite(number)) number = 0;
}

}  // namespace

void BikeDef::InitFromXML(const XmlElement& element) {
    BikeDef read;
    for (const auto& line : fileLines)
        for (const Attribute& attribute : line)
            std::visit([&](auto field) { Read(element.Attribute(attribute.name), read.*field); },
                       attribute.field);
    Setup(std::move(read));
}

std::string BikeDef::ExportXML() const {
    std::string text;
    for (const auto& line : fileLines) {
        text += text.empty() ? "<bikedef " : "\n\t";
        for (const Attribute& attribute : line)
            std::visit(
                [&](auto field) { text += XmlHelper::Attr(attribute.name, this->*field, false) + " "; },
                attribute.field);
    }
    return text + " />\n\n";
}

void BikeDef::Setup(BikeDef values) {
    values.index = index;
    *this = std::move(values);
}

std::string BikeDef::Export() const {
    std::string text =
        "\t\t\tlist[" + std::to_string(index) + "].Setup(\"" + name + "\",\"" + displayName + "\"";
    const auto append = [&text](auto... numbers) { ((text += "," + NumberToText(numbers)), ...); };
    append(frameIndex, specialStunt, inputTorqueAccel, maxInputTorqueVel, accel, maxVel, maxRotVel);
    append(wheel0_x, wheel0_y, wheel0_index, wheel0_depth, wheel0_scale);
    append(wheel1_x, wheel1_y, wheel1_index, wheel1_depth, wheel1_scale);
    append(frame_depth, susp0_len, susp0_ang, susp0_freq, susp1_len, susp1_ang, susp1_freq);
    return text + ");";
}

BikeDef::Wheel BikeDef::GetWheel(int wheelIndex) {
    if (wheelIndex == 0)
        return {wheel0_x,     wheel0_y,  wheel0_index, wheel0_depth,
                wheel0_scale, susp0_len, susp0_ang,    susp0_freq};
    return {wheel1_x, wheel1_y, wheel1_index, wheel1_depth, wheel1_scale, susp1_len, susp1_ang, susp1_freq};
}
