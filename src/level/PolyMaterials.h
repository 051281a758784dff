// What the lines and polygons of a level are made of, as data/PolyMaterials_Data.xml lists it.
#pragma once
#include <string>
#include <string_view>
#include <vector>

class XmlElement;

struct PolyMaterial {
    void FromXML(const XmlElement& element);

    // Ground, ceilings and paths end at their last point. All others go on from there to the first.
    bool IsOpen() const { return initType == "surface" || initType == "ceiling" || IsPath(); }

    // Things ride along it; in circles also from its last point to its first.
    bool IsPath() const { return initType == "path"; }

    // The rest is only seen, or followed.
    bool HasBody() const { return initType != "nophysics" && !IsPath(); }

    std::string name;
    std::string graphicName;                            // the sprite that fills it
    int fillFrame = 0, fillFrame1 = 0, fillFrame2 = 0;  // from 0
    std::string fillName;                               // the frames as the file names them
    std::string materialName;                           // how its body feels
    bool fixed = true;                                  // the body doesn't move
    std::string initType, edType;                       // how its body is built, how the editor draws it
    int collisionCategory = 0, collisionMask = 0;
    int sensorCategory = 0, sensorMask = 0;
    int fluidCategory = 0, fluidMask = 0;
    std::string initFunctionName;          // see GameObj
    std::string editorRenderFunctionName;  // empty for none
    std::string defaultGameLayer;
    bool takeSnap = false;  // solid, fixed ground: objects that the editor places on it can take its slope
    std::vector<std::string> instanceParams, instanceParamsDefaults;
};

class PolyMaterials {
public:
    static void InitOnce();

    // The first of that name; none when there isn't one.
    static const PolyMaterial* GetByName(std::string_view name);

    // All names, joined by commas. The first one is the material of new lines.
    static std::string GetMaterialNameList();

    inline static std::vector<PolyMaterial> list;

    // Dormant: nothing in the game calls these.
    static const std::string& GetNameByIndex(int index) { return list.at(size_t(index)).name; }
};
