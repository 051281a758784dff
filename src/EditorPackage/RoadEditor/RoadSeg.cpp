#include "EditorPackage/RoadEditor/RoadSeg.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadData.h"

double RoadSeg::GetRenderHalfWidth() const {
    return width / 2 * RoadData::roadWidthMultiplier;
}

RoadObj& RoadSeg::AddObj(const RoadObj& obj) {
    return objs.emplace_back(obj);
}

void RoadSeg::RemoveObj(const RoadObj& obj) {
    const auto found = std::ranges::find_if(objs, [&obj](const RoadObj& each) { return &each == &obj; });
    if (found != objs.end()) objs.erase(found);
}

void RoadSeg::AddGeneratorObj(const EdObj* obj) {
    generatorObjs.push_back({obj});
}
