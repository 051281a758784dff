/*
 * Fills a shared list of named depths from the data and answers name lookups by scanning it, so
 * InitOnce has to run first; running it again invalidates pointers from GetByName.
 */
#include "level/GameLayers.h"

#include <algorithm>
#include <cmath>

#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"

namespace {

constexpr double spacing = 5;  // all layers lie at multiples of it
constexpr double depthStep = 0.01;

}  // namespace

void GameLayers::InitOnce() {
    layers.clear();
    for (const XmlElement& element : ExternalData::GameLayersXML.Root().Children("gamelayer"))
        layers.push_back({XmlHelper::GetAttrString(element.Attribute("name")),
                          XmlHelper::GetAttrNumber(element.Attribute("zpos"))});
    if (!layers.empty())
        ObjectParameters::AddParam("game_layer", "list", std::nullopt, Utils::JoinNames(layers));
}

double GameLayers::GetZPosByName(std::string_view name) {
    const GameLayer* layer = GetByName(name);
    return layer ? layer->zpos : 0;
}

const GameLayer* GameLayers::GetByName(std::string_view name) {
    const auto found = std::ranges::find(layers, name, &GameLayer::name);
    return found == layers.end() ? nullptr : &*found;
}

double GameLayers::GetSetback(size_t place) {
    // Place 3 gives 0.03. From place 499 on the result stays at 4.99, one step short of the
    // distance between layers.
    return std::min(double(place) * depthStep, spacing - depthStep);
}

// Depths 10 and 14.99 both fall into band 2, while 15 starts band 3. Flooring, unlike truncation,
// also keeps -1 apart from 1.
bool GameLayers::IsSame(double zpos, double otherZpos) {
    return std::floor(zpos / spacing) == std::floor(otherZpos / spacing);
}
