#include "EditorPackage/RoadEditor/RoadSeg.h"

#include "EditorPackage/RoadEditor/RoadData.h"

double RoadSeg::GetRenderHalfWidth() const {
    return width / 2 * RoadData::roadWidthMultiplier;
}

RoadObj& RoadSeg::AddObj(const RoadObj& obj) {
    return objs.emplace_back(obj);
}

void RoadSeg::RemoveObj(const RoadObj* obj) {
    for (auto at = objs.begin(); at != objs.end(); ++at) {
        if (&*at != obj) continue;
        objs.erase(at);
        return;
    }
}

void RoadSeg::AddGeneratorObj(const EdObj* obj) {
    generatorObjs.push_back({obj});
}
