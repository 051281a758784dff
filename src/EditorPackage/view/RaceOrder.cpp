/*
 * Puts objects and lines into one list, nearest first. Each gets a Rank that is compared member by
 * member; static objects first pass through JoinBatch, which gives them the depth of the batch
 * they join. Sort writes the layer positions into the objects and lines as it goes, so it changes
 * what it is given.
 */
#include "EditorPackage/view/RaceOrder.h"

#include <algorithm>
#include <limits>

#include "core/Numbers.h"
#include "level/GameLayers.h"
#include "level/PolyMaterials.h"
#include "objects/PhysObj.h"
#include "objects/aids/HelpTexts.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// The order of these values decides between things of the same depth.
enum class Kind { Object, Line, Batch };

// The nearer, the smaller. Of a depth only the whole part counts.
struct Rank {
    // The members are compared in this order, so moving one changes what lies in front.
    int depth;
    Kind kind;
    // For a batched object, batch is the list number of the batch's first object; otherwise it is
    // 0.
    size_t batch, number;
    auto operator<=>(const Rank&) const = default;
};

// Static objects of one layer whose pictures share a page lie where the first of them lies.
struct Batch {
    // Compared uncut, unlike the depth: static objects at 3.2 and 3.7 share depth 3 but not a
    // batch.
    double layer;
    const gpuTex* page;
    Rank first;
};

double GetDepth(const EdObj& obj, const PhysObj& definition, size_t number) {
    if (definition.initFunctionName.starts_with("GameObj_InitHelp")) return helpDepth;
    // Objects without bodies are set back by an amount that depends on their number in the list.
    return obj.sort_zpos + (definition.bodies.empty() ? GameLayers::GetSetback(number) : 0);
}

bool IsStatic(const EdObj& obj, const PhysObj& definition) {
    return definition.staticGameObj &&
           (definition.bodies.empty() || obj.objParameters.GetValueBoolean("fixed"));
}

// Paths, switches and the like are shown by their edges alone, which nothing hides.
int GetDepth(EdLine& line) {
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    if (material && (material->edType == "path" || material->edType == "outline"))
        return std::numeric_limits<int>::min();
    // Must come before sort_zpos is read, which it brings up to date.
    line.SetSortPosFromGameLayer();
    return ToInt(line.sort_zpos);
}

// The first picture speaks for the whole object. Objects without a page give null, and so can
// share a batch with each other.
const gpuTex* GetPage(const PhysObj& definition) {
    if (definition.graphics.empty()) return nullptr;
    const PhysObj_Graphic& graphic = definition.graphics.front();
    const DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(graphic.graphicName);
    return sprite ? sprite->GetTexture(graphic.frame) : nullptr;
}

// If objects 2 and 7 share layer and page at depth 5, they get {5, Batch, 2, 2} and {5, Batch, 2,
// 7}. Object 4 on another page gets {5, Batch, 4, 4} and so comes after both, although 4 is less
// than 7.
Rank JoinBatch(std::vector<Batch>& batches, const Batch& own) {
    const auto found = std::ranges::find_if(
        batches, [&own](const Batch& batch) { return batch.layer == own.layer && batch.page == own.page; });
    const Batch& joined = found == batches.end() ? batches.emplace_back(own) : *found;
    return {joined.first.depth, Kind::Batch, joined.first.number, own.first.number};
}

}  // namespace

EntityList RaceOrder::Sort(const EdObjList& objects, const EdLineList& lines) {
    std::vector<std::pair<Rank, EntityPtr>> sorted;
    std::vector<Batch> batches;
    for (size_t number = 0; number < objects.size(); ++number) {
        EdObj& obj = *objects[number];
        const PhysObj* definition = obj.GetDefinition();
        if (!definition) continue;
        obj.SetSortPosFromGameLayer();
        Rank rank{ToInt(GetDepth(obj, *definition, number)), Kind::Object, 0, number};
        // The batch takes the layer without the setback, which is counted just in the rank of the
        // object that opens it.
        if (IsStatic(obj, *definition))
            rank = JoinBatch(batches, {obj.sort_zpos, GetPage(*definition), rank});
        sorted.emplace_back(rank, objects[number]);
    }
    for (size_t number = 0; number < lines.size(); ++number)
        sorted.push_back({{GetDepth(*lines[number]), Kind::Line, 0, number}, lines[number]});
    // No two ranks are equal, since kind and number together differ, so the result doesn't depend
    // on how the sort treats ties.
    std::ranges::sort(sorted, {}, &std::pair<Rank, EntityPtr>::first);

    EntityList entities;
    for (const auto& [rank, entity] : sorted) entities.push_back(entity);
    return entities;
}
