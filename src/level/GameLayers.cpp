#include "level/GameLayers.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "core/XmlHelper.h"

void GameLayers::InitOnce() {
    layers.clear();
    std::string names;
    for (const XmlElement& element : ExternalData::GameLayersXML.Root().Children("gamelayer")) {
        layers.push_back({XmlHelper::GetAttrString(element.Attribute("name")),
                          XmlHelper::GetAttrNumber(element.Attribute("zpos"))});
        names += (names.empty() ? "" : ",") + layers.back().name;
    }
    if (!layers.empty()) ObjectParameters::AddParam("game_layer", "list", std::nullopt, names);
}

double GameLayers::GetZPosByName(std::string_view name) {
    const auto found = std::ranges::find(layers, name, &GameLayer::name);
    return found == layers.end() ? 0 : found->zpos;
}
