#include "core/ExternalData.h"

#include "core/DataFiles.h"
#include "core/Utils.h"

namespace {

XmlDocument Parse(const char* name) {
    XmlDocument document(DataFiles::GetText(name));
    if (!document.Problem().empty()) Utils::traceerror(name, ": ", document.Problem());
    return document;
}

}  // namespace

void ExternalData::Load(const std::function<void()>& callback) {
    xml_ExportedBitmapsData = Parse("ExportedBitmapsData.xml");
    xml = Parse("Objects_Data.xml");
    PolyMaterialsXML = Parse("PolyMaterials_Data.xml");
    GameLayersXML = Parse("GameLayers_Data.xml");
    MaterialsXML = Parse("Materials_Data.xml");
    ObjectParamsXML = Parse("ObjectParams_Data.xml");
    LayoutTemplatesXML = Parse(templatesSaveName);
    VehiclesXML = Parse("Vehicle_Data.xml");
    levelsXml = Parse(levelsSaveName);
    callback();
}

void ExternalData::RemoveXML() {
    for (XmlDocument* document : {&xml, &PolyMaterialsXML, &GameLayersXML, &MaterialsXML, &ObjectParamsXML,
                                  &LayoutTemplatesXML, &VehiclesXML})
        *document = XmlDocument();
}
