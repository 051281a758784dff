// The definition of one kind of object: its picture, where it is touched, its body, and the function that
// gives it life.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/Point.h"
#include "level/EdObjMarkers.h"
#include "level/ObjParameters.h"
#include "objects/PhysObj_Body.h"
#include "objects/SimpleCollision.h"

class EdJoint;
class XmlElement;

struct PhysObj_Graphic {
    std::string ToXML() const;

    std::string graphicName;  // the sprite
    int frame = 0;            // from 0; data files count from 1
    Point offset;
    double rot = 0;  // degrees
    double scale = 1;
};

class PhysObj {
public:
    PhysObj();

    // From and to a `physobj` element. Reading leaves objParameters as they are.
    void FromXml(const XmlElement& element);
    std::string ToXML() const;

    // The parameters that each placed object of this kind carries, with their defaults, as parameter text.
    std::string GetInstanceParamsAsString() const;
    std::string GetInstanceParamDefault(std::string_view parameter) const;

    // Makes objParameters anew from the fields, and writes them back into the fields.
    void SetObjParameters();
    void SetFromObjParameters();

    std::string name;                       // by which levels, roads and code refer to it
    std::vector<PhysObj_Graphic> graphics;  // the game shows the first, the editor all
    std::vector<SimpleCollision> simpleCollisions;
    std::vector<PhysObj_Body> bodies;              // those of the road have none
    std::vector<std::shared_ptr<EdJoint>> joints;  // between them; the file holds none
    std::vector<std::string> instanceParams, instanceParamsDefaults;

    // Functions by name, see GameObj; empty for none.
    std::string initFunctionName;
    std::string secondaryInitFunctionName;  // when it is made as another's second object
    std::string wakeFunctionName;           // keeps its body awake
    std::string initFunctionParameters;     // a text for the init function
    bool alwaysActive = false;              // acts from the start of a level, not when the rider comes near
    bool staticGameObj = false;             // is only drawn

    // For the editor.
    bool displayInLibrary = false;
    std::string libraryClass;
    std::optional<std::string> editorRenderFunctionName;  // "null" and an empty name mean none, too
    bool hasPhysics = true;
    bool snapToFloor = false;       // only stored
    bool takeSurfaceAngle = false;  // a new one is turned to the nearest line; not saved
    EdObjMarkers markers;
    ObjParameters objParameters;  // the fields that the library's panel shows

private:
    void AddInstanceParam(const std::string& parameter, const std::string& defaultValue);

public:
    // Dormant: nothing in the game calls these.
    int BodyIndexFromName(std::string_view bodyName) const;  // 0 when there is none
    const PhysObj_Body* BodyFromName(std::string_view bodyName) const;
    int JointIndexFromName(std::string_view jointName) const;  // 0 when there is none
};
