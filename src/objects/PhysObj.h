// The definition of one kind of object: its picture, where it is touched, and the function that gives it
// life.
#pragma once
#include <string>
#include <vector>

#include "core/Point.h"
#include "objects/SimpleCollision.h"

class XmlElement;

struct PhysObj_Graphic {
    std::string graphicName;  // the sprite
    int frame = 0;            // from 0; data files count from 1
    Point offset;
    double rot = 0;  // degrees
    double scale = 1;
};

class PhysObj {
public:
    void FromXml(const XmlElement& element);

    // The parameters that each placed object of this kind carries, with their defaults, as parameter text.
    std::string GetInstanceParamsAsString() const;
    std::string GetInstanceParamDefault(std::string_view parameter) const;

    std::string name;                       // by which levels, roads and code refer to it
    std::vector<PhysObj_Graphic> graphics;  // the game shows the first, the editor all
    std::vector<SimpleCollision> simpleCollisions;
    std::string initFunctionName;        // see GameObj; empty for an object without behaviour
    std::string initFunctionParameters;  // a text for that function
    bool alwaysActive = false;           // acts from the start of a level, not when the rider comes near
    bool staticGameObj = false;          // is only drawn
    bool displayInLibrary = false;       // the editor offers it, ...
    std::string libraryClass;            // ... in this group

    std::vector<std::string> instanceParams, instanceParamsDefaults;

private:
    void AddInstanceParam(const std::string& parameter, const std::string& defaultValue);
};
