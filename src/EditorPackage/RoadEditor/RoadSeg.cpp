#include "EditorPackage/RoadEditor/RoadSeg.h"

#include "EditorPackage/RoadEditor/RoadData.h"

double RoadSeg::GetRenderHalfWidth() const {
    return width / 2 * RoadData::roadWidthMultiplier;
}

RoadObj& RoadSeg::AddObj(const RoadObj& obj) {
    return objs.emplace_back(obj);
}

void RoadSeg::AddGeneratorObj(const EdObj* obj) {
    generatorObjs.push_back({obj});
}
