/*
 * Fills the lists of paints and picture offsets from XML and answers questions about them. cols
 * and colLocks run in parallel, one lock for each paint, and LoadColorsFromXML rebuilds both
 * together. Offsets are kept as one entry per exported item and gathered by clip and frame on
 * request.
 */
#include "game/state/VehicleLooks.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Config.h"
#include "core/ExternalData.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"

void VehicleLooks::InitCaskellOnce() {
    numColorsUnlocked = 1;
    numLevelColorPickups = numColorPickups = 0;
}

void VehicleLooks::LoadColorsFromXML() {
    if (!Config::isRoadGame) return;
    cols.clear();
    for (const XmlElement& element : RoadData::GetXML().Children("color"))
        cols.push_back(Utils::UintColorToRGBArray(XmlHelper::GetAttrColorUint(element.Attribute("col"))));
    // Locks every paint anew. It must come before the unlocking, whose at() would throw on a list
    // that is too short.
    colLocks.assign(cols.size(), true);
    if (!cols.empty()) UnlockColorByIndex(0);
}

int VehicleLooks::GetNumColorsUnlocked() {
    return int(std::count(colLocks.begin(), colLocks.end(), false));
}

void VehicleLooks::InitExternalObjects() {
    externalOffsetData.clear();
    for (const XmlElement& item : ExternalData::xml_ExportedBitmapsData.Root().Children("item"))
        externalOffsetData.push_back(ExternalOffsetData::FromXml(item));
}

// Several entries may match; their points are joined in load order, and no match gives an empty
// list.
std::vector<Point> VehicleLooks::GetExternalOffsetsByName(std::string_view clipName, int frame) {
    std::vector<Point> points;
    for (const ExternalOffsetData& data : externalOffsetData)
        if (data.clipName == clipName && data.clipFrame == frame)
            points.insert(points.end(), data.offsets.begin(), data.offsets.end());
    return points;
}
