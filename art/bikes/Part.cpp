/*
 * Gathers parts into one vector, so a reference that Add returns may dangle after the next
 * addition.
 */
#include "art/bikes/Part.h"

Part& Model::Add(Skin skin, Livery livery, int figure) {
    return parts.emplace_back(Part{.skin = std::move(skin), .livery = std::move(livery), .figure = figure});
}

Part& Model::Add(Skin skin, Dye dye, int figure) {
    return Add(
        std::move(skin), [dye](const Spot&) { return dye; }, figure);
}

void Model::AddPair(Skin skin, Dye dye, int figure) {
    Skin twin = skin;
    twin.Move([](Vector3 p) { return Vector3{-p.x, p.y, p.z}; });
    // Mirroring the rest places as well keeps the twin's own left side in what a livery reads.
    twin.rest = twin.points;
    Add(std::move(skin), dye, figure);
    Add(std::move(twin), dye, figure);
}

void Model::Add(const Model& other) {
    parts.insert(parts.end(), other.parts.begin(), other.parts.end());
}
