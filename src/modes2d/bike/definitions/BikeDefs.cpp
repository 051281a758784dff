#include "modes2d/bike/definitions/BikeDefs.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "game/state/SideViewRider.h"

namespace {

constexpr int numBells = 10;

template <class Entry>
Entry& GetNearest(std::vector<Entry>& table, int index) {
    return table.at(size_t(std::max(std::min(index, int(table.size()) - 1), 0)));
}

}  // namespace

void BikeDefs::ResetEverything() {
    bellList.clear();
    for (int i = 0; i < numBells; ++i) {
        const std::string number = std::to_string(i + 1), name = "bell_" + number;
        bellList.push_back({name, "Bell " + number, "sfx_" + name, i});
    }

    charList = CharDef::GetBuiltInRiders();
    for (size_t i = 0; i < charList.size(); ++i) charList[i].index = int(i);

    list.clear();
    for (const XmlElement& element : ExternalData::VehiclesXML.Root().Children("bikedef")) {
        BikeDef& bike = list.emplace_back();
        bike.InitFromXML(element);
        bike.index = int(list.size()) - 1;
        bike.name = "bike_" + std::to_string(bike.index);
    }
}

BikeDef* BikeDefs::GetByIndex(int index) {
    return list.empty() ? nullptr : &GetNearest(list, index);
}

BikeDef* BikeDefs::GetPlayerBike() {
    return GetByIndex(SideViewRider::playerBikeDefIndex);
}

CharDef& BikeDefs::GetCharByIndex(int index) {
    return GetNearest(charList, index);
}

CharDef* BikeDefs::GetCharByName(std::string_view name) {
    const auto found = std::ranges::find(charList, name, &CharDef::name);
    return found == charList.end() ? nullptr : &*found;
}

BellDef& BikeDefs::GetBellByIndex(int index) {
    return GetNearest(bellList, index);
}
