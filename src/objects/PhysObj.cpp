/*
 * Reads object definitions from XML, writes them back and looks up their parts by name. FromXml
 * resets the definition, then fills the plain fields, the child elements and last the instance
 * parameters, one of which depends on the bodies read before. Those parameters live in two lists,
 * names and defaults, which belong together by position. ToXML writes what FromXml reads, so the
 * joints and takeSurfaceAngle don't survive a round trip. The lookups take the first match in list
 * order.
 */
#include "objects/PhysObj.h"

#include <algorithm>

#include "core/XmlHelper.h"
#include "level/EdJoint.h"
#include "objects/PointText.h"
#include "platform/Xml.h"

namespace {

PhysObj_Graphic ReadGraphic(const XmlElement& element) {
    return {.graphicName = XmlHelper::GetAttrString(element.Attribute("clip")),
            .frame = XmlHelper::GetAttrInt(element.Attribute("frame")) - 1,
            .offset = TextToPoint(element.Attribute("pos").value_or("")),
            .rot = XmlHelper::GetAttrNumber(element.Attribute("rot")),
            .scale = XmlHelper::GetAttrNumber(element.Attribute("scale"), 1)};
}

}  // namespace

std::string PhysObj_Graphic::ToXML() const {
    return "\t<graphic" + XmlHelper::Attr("clip", graphicName) + XmlHelper::Attr("frame", frame + 1.0) +
           XmlHelper::Attr("pos", PointToText(offset)) + XmlHelper::Attr("scale", scale) +
           XmlHelper::Attr("rot", rot) + " />\n";
}

void PhysObj::FromXml(const XmlElement& element) {
    // Everything but objParameters returns to its default, so reading into a used definition
    // doesn't append to its old graphics, bodies or parameters. This also drops the joints and
    // resets takeSurfaceAngle, which nothing below fills. objParameters has to be moved into the
    // blank first, or the assignment would replace it with that of a new definition.
    PhysObj blank;
    blank.objParameters = std::move(objParameters);
    *this = std::move(blank);

    name = XmlHelper::GetAttrString(element.Attribute("name"));
    // Just the exact text "true" sets this flag and the similar ones below; a missing attribute,
    // "True" or "1" leaves them false.
    displayInLibrary = element.Attribute("inlibrary") == "true";
    initFunctionName = XmlHelper::GetAttrString(element.Attribute("initfunction"));
    initFunctionParameters = XmlHelper::GetAttrString(element.Attribute("initparams"));
    secondaryInitFunctionName = XmlHelper::GetAttrString(element.Attribute("initfunction2"));
    // Stays optional, so a missing attribute differs from an empty one. ToXML writes a missing one
    // as "null", which is then read back as that text.
    editorRenderFunctionName = element.Attribute("editorrender");
    libraryClass = XmlHelper::GetAttrString(element.Attribute("libclass"));
    // The one flag that is on when its attribute is missing. Any text other than "true" turns it
    // off.
    hasPhysics = element.Attribute("hasphysics").value_or("true") == "true";
    alwaysActive = element.Attribute("alwaysactive") == "true";
    staticGameObj = element.Attribute("staticobj") == "true";
    snapToFloor = element.Attribute("snaptofloor") == "true";
    wakeFunctionName = XmlHelper::GetAttrString(element.Attribute("wakefunction"));

    markers.FromXML(element);
    for (const XmlElement& graphic : element.Children("graphic")) graphics.push_back(ReadGraphic(graphic));
    for (const XmlElement& collision : element.Children("collision"))
        simpleCollisions.emplace_back().FromXML(collision);
    for (const XmlElement& body : element.Children("body")) bodies.emplace_back().FromXml(body);

    for (const XmlElement& parameter : element.Children("parameter"))
        AddInstanceParam(XmlHelper::GetAttrString(parameter.Attribute("name")),
                         XmlHelper::GetAttrString(parameter.Attribute("def")));
    // These come after the file's own parameters because AddInstanceParam skips names that it
    // already has: a file that gives game_layer the default "false" keeps it.
    AddInstanceParam("editor_layer", "1");
    AddInstanceParam("game_layer", "true");
    // Needs the bodies to have been read. The first one decides for the whole object, and a
    // definition without bodies doesn't get the parameter from here.
    if (!bodies.empty()) AddInstanceParam("fixed", bodies[0].fixed ? "true" : "false");
}

std::string PhysObj::ToXML() const {
    const std::string nameValue = XmlHelper::Attr("", name, false);
    std::string text = "<physobj name " + nameValue + XmlHelper::Attr("inlibrary", displayInLibrary) +
                       XmlHelper::Attr("initfunction", initFunctionName) +
                       XmlHelper::Attr("initparams", initFunctionParameters) +
                       XmlHelper::Attr("initfunction2", secondaryInitFunctionName) +
                       XmlHelper::Attr("editorrender", editorRenderFunctionName.value_or("null")) +
                       XmlHelper::Attr("libclass", libraryClass) + XmlHelper::Attr("hasphysics", hasPhysics) +
                       XmlHelper::Attr("alwaysactive", alwaysActive) +
                       XmlHelper::Attr("staticobj", staticGameObj) +
                       XmlHelper::Attr("snaptofloor", snapToFloor) +
                       XmlHelper::Attr("wakefunction", wakeFunctionName) + " >\n";
    text += markers.ToXml();
    // Writes the parameters that FromXml added by itself, too. When the text is read again they
    // count as the file's own, so the default of "fixed" then comes from there and not from the
    // first body.
    for (size_t i = 0; i < instanceParams.size(); ++i)
        text += "\t<parameter" + XmlHelper::Attr("name", instanceParams[i]) +
                XmlHelper::Attr("def", instanceParamsDefaults[i]) + " />\n";
    for (const PhysObj_Graphic& graphic : graphics) text += graphic.ToXML();
    for (const SimpleCollision& collision : simpleCollisions) text += collision.ToXML();
    for (const PhysObj_Body& body : bodies) text += body.ToXML();
    return text + "</physobj>\n";
}

// The first default given for a name wins. Both lists must grow together, since the other methods
// use an index from one in the other.
void PhysObj::AddInstanceParam(const std::string& parameter, const std::string& defaultValue) {
    if (std::ranges::find(instanceParams, parameter) != instanceParams.end()) return;
    instanceParams.push_back(parameter);
    instanceParamsDefaults.push_back(defaultValue);
}

std::string PhysObj::GetInstanceParamsAsString() const {
    std::string text;
    // A definition with one body that isn't fixed and no parameters of its own gives
    // "editor_layer=1,game_layer=true,fixed=false".
    for (size_t i = 0; i < instanceParams.size(); ++i)
        text += (i ? "," : "") + instanceParams[i] + "=" + instanceParamsDefaults[i];
    return text;
}

std::string PhysObj::GetInstanceParamDefault(std::string_view parameter) const {
    const auto found = std::ranges::find(instanceParams, parameter);
    // An unknown parameter gives the same empty text as one whose default is empty.
    return found == instanceParams.end() ? ""
                                         : instanceParamsDefaults[size_t(found - instanceParams.begin())];
}

int PhysObj::BodyIndexFromName(std::string_view bodyName) const {
    const PhysObj_Body* body = BodyFromName(bodyName);
    // The bodies lie side by side in the vector, so the distance from the first is the index. 0
    // can mean the first body or none; BodyFromName tells the two apart.
    return body ? int(body - bodies.data()) : 0;
}

const PhysObj_Body* PhysObj::BodyFromName(std::string_view bodyName) const {
    const auto found = std::ranges::find(bodies, bodyName, &PhysObj_Body::name);
    return found == bodies.end() ? nullptr : &*found;
}

int PhysObj::JointIndexFromName(std::string_view jointName) const {
    // The name is read through each shared pointer, so no entry of `joints` may be null.
    const auto found = std::ranges::find(joints, jointName, &EdJoint::name);
    return found == joints.end() ? 0 : int(found - joints.begin());
}
