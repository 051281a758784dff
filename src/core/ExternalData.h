// The data sets that several parts of the game read while it starts, as parsed documents.
//
// Each reader copies what it needs. At the end of start-up all are released but the levels, which are read
// again whenever one is ridden, and the offsets of the exported bitmaps.
#pragma once
#include <functional>
#include <string_view>

#include "platform/Xml.h"

class ExternalData {
public:
    // Parses every set and then calls back.
    static void Load(const std::function<void()>& callback);

    // Releases the sets that nobody reads after start-up.
    static void RemoveXML();

    // Where the editor and the walkthrough recorder hand over what they export. Nothing listens.
    static void OutputString(std::string_view) {}

    inline static XmlDocument xml_ExportedBitmapsData;
    inline static XmlDocument xml;  // the object definitions
    inline static XmlDocument PolyMaterialsXML, GameLayersXML, MaterialsXML, ObjectParamsXML;
    inline static XmlDocument LayoutTemplatesXML, VehiclesXML;
    inline static XmlDocument levelsXml;

    // The names under which the editor offers to save.
    static constexpr const char* levelsSaveName = "Levels_Data.xml";
    static constexpr const char* templatesSaveName = "Templates_Data.xml";
};
