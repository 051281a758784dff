#include "road_racing/AICarPackage/AICarType.h"

#include "core/Utils.h"

void AICarType::SetSpeedRange(double least, double most) {
    speedMin = least;
    speedMax = most;
}

int AICarType::GetRandomColorIndex() const {
    return colorList.empty() ? 0 : Utils::RandElement(colorList);
}

std::optional<std::string> AICarGroup::GetRandomTypeString() const {
    if (carList.empty()) return {};
    return Utils::RandElement(carList);
}
