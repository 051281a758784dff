#include "core/ExternalData.h"

#include "core/DataFiles.h"

void ExternalData::Load(const std::function<void()>& callback) {
    xml_ExportedBitmapsData = DataFiles::GetXML("ExportedBitmapsData.xml");
    xml = DataFiles::GetXML("Objects_Data.xml");
    PolyMaterialsXML = DataFiles::GetXML("PolyMaterials_Data.xml");
    GameLayersXML = DataFiles::GetXML("GameLayers_Data.xml");
    MaterialsXML = DataFiles::GetXML("Materials_Data.xml");
    ObjectParamsXML = DataFiles::GetXML("ObjectParams_Data.xml");
    LayoutTemplatesXML = DataFiles::GetXML(templatesSaveName);
    VehiclesXML = DataFiles::GetXML("Vehicle_Data.xml");
    levelsXml = DataFiles::GetXML(levelsSaveName);
    callback();
}

void ExternalData::RemoveXML() {
    for (XmlDocument* document : {&xml, &PolyMaterialsXML, &GameLayersXML, &MaterialsXML, &ObjectParamsXML,
                                  &LayoutTemplatesXML, &VehiclesXML})
        *document = XmlDocument();
}
