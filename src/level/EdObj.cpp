/*
 * Gives a placed object its link to a definition, found by type name, and the ways to copy, move,
 * turn and mirror it. Turn, scale and mirroring also go out as parameters, each with the name of
 * its field. GetField finds the field again by that name.
 */
#include "level/EdObj.h"

#include "core/Utils.h"
#include "objects/PhysObjs.h"

const PhysObj* EdObj::GetDefinition() const {
    return PhysObjs::objectDefs.FindByName(typeName);
}

std::string EdObj::GetParameterListForExport() const {
    const PhysObj* definition = GetDefinition();
    return definition ? JoinParameters(definition->instanceParams) : "";
}

std::shared_ptr<EdObj> EdObj::Clone() const {
    auto copy = std::make_shared<EdObj>();
    copy->id = id;
    copy->objParameters = objParameters;
    copy->instanceName = instanceName;
    copy->typeName = typeName;
    copy->x = x;
    copy->y = y;
    copy->z = z;
    // Copies the whole Stance part at once, so a field added there comes along.
    static_cast<Stance&>(*copy) = *this;
    copy->roadObj = roadObj;
    copy->columnID = columnID;
    return copy;
}

std::optional<ObjParameters> EdObj::GetStandardParameters() const {
    ObjParameters parameters;
    parameters.Add("obj_rot", NumberToText(rot), true, "rot");
    parameters.Add("obj_scale", NumberToText(scale), true, "scale");
    parameters.AddBool("obj_xflip", isXFlipped, true, "isXFlipped");
    return parameters;
}

ParameterOwner::Field EdObj::GetField(std::string_view field) {
    // These names must match the last arguments in GetStandardParameters; another name gives an
    // empty Field.
    if (field == "rot") return &rot;
    if (field == "scale") return &scale;
    if (field == "isXFlipped") return &isXFlipped;
    return {};
}

void EdObj::MoveBy(double dx, double dy) {
    x += dx;
    y += dy;
}

void EdObj::RotateBy(double cx, double cy, double radians) {
    // The object turns by as much as its place goes round the centre. TurnBy is given degrees,
    // Turned radians.
    TurnBy(Utils::RadToDeg(radians));
    const Point place = Turned({x, y}, {cx, cy}, radians);
    x = place.x;
    y = place.y;
}

void EdObj::XFlip(double w) {
    x = w - x;
    // A mirror image turns the other way. The picture itself is mirrored by SelfXFlip, not here.
    rot = -rot;
}
